/*
 * Connects the old reports to the open player: the user id comes from the player store, and shared
 * openers handle games and files.
 */
import { openReportFile, openReportGame } from '#/club/scouting-reports/openReport'
import { ScoutingOldReports } from '#/club/scouting-reports/ScoutingOldReports'
import { useScoutingPlayer } from './ScoutingPlayerContext'

export const ScoutingOldReportsPlayerRoot = () => (
  <ScoutingOldReports
    userId={useScoutingPlayer((player) => player.userId)}
    onNavigateToFixture={openReportGame}
    onNavigateToGallery={openReportFile}
  />
)
