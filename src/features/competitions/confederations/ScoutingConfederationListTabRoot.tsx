/*
 * Shows the confederation list in its bottom tab form.
 */
import { ScoutingConfederationListRoot } from './ScoutingConfederationListRoot'

export const ScoutingConfederationListTabRoot = () => <ScoutingConfederationListRoot type="BottomTab" />
