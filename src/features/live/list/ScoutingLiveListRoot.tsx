import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { TabOrStackScreen } from '#/navigation/views/TabOrStackScreen'
import { ScoutingLiveList } from './ScoutingLiveList'

/** The games that can be watched today, as a tab or as a screen of its own. */
export const ScoutingLiveListRoot = ({ type }: { type: 'BottomTab' | 'Stack' }) => (
  <TabOrStackScreen type={type}>
    <FeatureUpdater featureId={AppFeature.Scouting}>
      <ScoutingLiveList
        onPressTeam={(id, label) => onNavigateToScoutingEntity(ScoutingEntityType.Team, { id, label })}
        onPressFixtureAction={onNavigateToScoutingFixtureAction}
      />
    </FeatureUpdater>
  </TabOrStackScreen>
)
