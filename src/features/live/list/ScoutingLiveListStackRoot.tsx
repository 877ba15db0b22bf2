/*
 * Shows the list of lives as a screen of a stack.
 */
import { ScoutingLiveListRoot } from './ScoutingLiveListRoot'

export const ScoutingLiveListStackRoot = () => <ScoutingLiveListRoot type="Stack" />
