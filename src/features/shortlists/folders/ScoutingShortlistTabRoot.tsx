/*
 * Shows the top of the shortlist folders as a tab.
 */
import { ScoutingShortlistFoldersRoot } from './ScoutingShortlistFoldersRoot'

export const ScoutingShortlistTabRoot = () => <ScoutingShortlistFoldersRoot isTab />
