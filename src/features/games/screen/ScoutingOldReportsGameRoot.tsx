/*
 * Takes the optional fixture id from the LegacyReports tab's route and gives it to the reports
 * list, along with the two functions that open a player or a file.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { openReportFile, openReportPlayer } from '#/club/scouting-reports/openReport'
import { ScoutingOldReports } from '#/club/scouting-reports/ScoutingOldReports'

type TabParams = { LegacyReports: { fixtureId?: string } }

export const ScoutingOldReportsGameRoot = () => {
  const { params } = useRoute<RouteProp<TabParams, 'LegacyReports'>>()
  return (
    <ScoutingOldReports
      gameFixtureId={params.fixtureId}
      onNavigateToPlayer={openReportPlayer}
      onNavigateToGallery={openReportFile}
    />
  )
}
