/*
 * Connects the search to navigation: the route's params become its props, and its callbacks become
 * moves to other screens. A pressed result opens its page, a request for games opens SearchGames
 * with the same selectionId, and going back pops the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import type { ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import type { SearchEntity } from '#/club/search/SearchContext'
import { FullTextUnifiedDataType } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingGlobalSearch } from './ScoutingGlobalSearch'

/** Clubs have no page. */
const pages: Partial<Record<FullTextUnifiedDataType, ScoutingEntityType>> = {
  [FullTextUnifiedDataType.Player]: ScoutingEntityType.Player,
  [FullTextUnifiedDataType.Team]: ScoutingEntityType.Team,
  [FullTextUnifiedDataType.Competition]: ScoutingEntityType.Competition,
  [FullTextUnifiedDataType.CompetitionV2]: ScoutingEntityType.Competition,
}

/**
 * A tab takes precedence and leads straight to that part of the player's page; SeachItem passes
 * one only for players. Without a tab the kind is looked up in pages, and a kind that has no
 * entry, such as a club, leaves the press without effect.
 */
const openEntity = ({ type, id, label }: SearchEntity, tab?: ScoutingPlayerTab) => {
  if (tab) return Navigation.onNavigate('ScoutingPlayer', { userId: id, label, initialRouteName: tab })
  const page = pages[type]
  if (page) onNavigateToScoutingEntity(page, { id, label })
}

export const ScoutingGlobalSearchRoot = () => {
  // The params may be undefined when the route was opened without any. Spreading undefined adds no
  // props, but selectionId has to be read with optional chaining.
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingGlobalSearch'>>()
  return (
    <ScreenWrapper>
      <ScoutingGlobalSearch
        {...params}
        onGoBack={() => Navigation.onPop()}
        onPressEntity={openEntity}
        onNavigateToFixtureList={({ id: entityId, type: entityType, label }, fromUser) =>
          Navigation.onNavigate('SearchGames', {
            entityId,
            entityType,
            selectionId: params?.selectionId,
            label,
            fromUser,
          })
        }
        onCreatePlayer={() => Navigation.onNavigate('ScoutingPlayerWizard')}
      />
    </ScreenWrapper>
  )
}
