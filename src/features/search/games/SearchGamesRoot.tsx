/*
 * Shows the games of one entity in two tabs, past and future. The provider wraps both tabs, so
 * they draw on the same search for the entity in the route. Both tabs use the same component and
 * differ only in the phase they receive, while the pick and its user are handed on unchanged. The
 * feature wrappers stand outside the provider and so enclose everything that loads games.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { SearchGamesContextsProvider } from '#/club/search/SearchGamesContextsProvider'
import { translate } from '#/i18n/toolkit'
import { AppFeature, GameLookup } from '#/model/enums'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SearchGamesListViewRoot } from './SearchGamesListViewRoot'

/**
 * The names must match those of the tabs below. Without a phase the past games open first.
 */
const defaultInitialRouteName = (phase?: GameLookup) => (phase === GameLookup.Future ? 'Future' : 'Past')

/** The official games of a player, a team or a competition around now: to look at, or to pick one. */
export const SearchGamesRoot = () => {
  // The phase of the route only chooses the first tab; each tab gets its own fixed phase through
  // its initial params.
  const { entityId, entityType, phase, selectionId, fromUser } =
    useRoute<RouteProp<RouteParams, 'SearchGames'>>().params
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId={AppFeature.Scouting}>
        <FeatureUpdater featureId={AppFeature.GameV2}>
          <SearchGamesContextsProvider entityId={entityId} entityType={entityType}>
            <NavigationTabs
              disabledOrderTab
              initialRouteName={defaultInitialRouteName(phase)}
              tabs={[
                {
                  name: 'Past',
                  title: translate('dashboard.scouting_entity_fixtures.past_games'),
                  component: SearchGamesListViewRoot,
                  initialParams: { selectionId, fromUser, phase: GameLookup.Past },
                },
                {
                  name: 'Future',
                  title: translate('dashboard.scouting_entity_fixtures.future_games'),
                  component: SearchGamesListViewRoot,
                  initialParams: { selectionId, fromUser, phase: GameLookup.Future },
                },
              ]}
            />
          </SearchGamesContextsProvider>
        </FeatureUpdater>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
