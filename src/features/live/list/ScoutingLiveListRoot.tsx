import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'
import { ScoutingLiveList } from './ScoutingLiveList'

/** The games that can be watched today, as a tab or as a screen of its own. */
export const ScoutingLiveListRoot = ({ type = 'Stack' }: { type?: 'BottomTab' | 'Stack' }) => {
  const { background } = useTheme()
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <ViewWrapper
        disabledPadding
        style={{ backgroundColor: background.default }}
        safeAreaProps={isTab ? { safeAreaTop: true, style: { backgroundColor: background.navigation } } : undefined}
      >
        <FeatureUpdater featureId={AppFeature.Scouting}>
          <ScoutingLiveList
            onPressTeam={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label })}
            onPressFixtureAction={onNavigateToScoutingFixtureAction}
          />
        </FeatureUpdater>
      </ViewWrapper>
    </ScreenWrapper>
  )
}
