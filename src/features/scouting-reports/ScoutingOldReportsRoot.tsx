/*
 * Puts the list of older scouting reports on a screen and hands it the functions that open a game,
 * a player or a file. The tab variant renders the same root and differs only in its type.
 */
import { openReportFile, openReportGame, openReportPlayer } from '#/club/scouting-reports/openReport'
import { ScoutingOldReports } from '#/club/scouting-reports/ScoutingOldReports'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'

/** All older reports of the account, also as a tab of the app. */
export const ScoutingOldReportsRoot = ({ type }: { type?: 'BottomTab' }) => (
  <ScreenWrapper haveNavigationBottom={type === 'BottomTab'}>
    <SafeArea>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <ScoutingOldReports
          onNavigateToFixture={openReportGame}
          onNavigateToPlayer={openReportPlayer}
          onNavigateToGallery={openReportFile}
        />
      </FeatureUpdater>
    </SafeArea>
  </ScreenWrapper>
)

/**
 * Without this type haveNavigationBottom would be false, as on a plain screen.
 */
export const ScoutingOldReportsTabRoot = () => <ScoutingOldReportsRoot type="BottomTab" />
