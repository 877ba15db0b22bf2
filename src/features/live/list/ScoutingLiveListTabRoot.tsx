/*
 * Shows the list of lives as a tab at the bottom.
 */
import { ScoutingLiveListRoot } from './ScoutingLiveListRoot'

export const ScoutingLiveListTabRoot = () => <ScoutingLiveListRoot type="BottomTab" />
