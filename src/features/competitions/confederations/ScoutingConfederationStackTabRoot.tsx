/*
 * Shows the confederation list in its stack form.
 */
import { ScoutingConfederationListRoot } from './ScoutingConfederationListRoot'

export const ScoutingConfederationStackTabRoot = () => <ScoutingConfederationListRoot type="Stack" />
