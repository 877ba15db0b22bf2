/*
 * Joins three sources for the view: the game search with its games, the entity search with what
 * the user just picked, and a local store with the followed entities and the split of past and
 * future games. A pick travels from the search into the store, which asks for the games and clears
 * the pick. The outer component supplies the provider, so that the hooks run below it.
 */
import { useEffect, useEffectEvent } from 'react'
import { type SearchEntity, useSearch } from '#/club/search/SearchContext'
import { useSearchGames } from '#/club/search/SearchGamesContext'
import { SearchGamesContextsProvider } from '#/club/search/SearchGamesContextsProvider'
import { useLocalStore } from '#/store/useLocalStore'
import { type EntityGamesLinks, EntityGamesWidgetWidgetView } from './EntityGamesWidgetView'
import { configEntityGamesWidgetWidget, ENTITY_SELECTION_ID } from './entityGamesStore'

/** The last and next games of what a scout follows. */
export const EntityGamesWidget = (links: EntityGamesLinks) => (
  <SearchGamesContextsProvider>
    <EntityGamesWidgetWidgetWrapped {...links} />
  </SearchGamesContextsProvider>
)

const EntityGamesWidgetWidgetWrapped = (links: EntityGamesLinks) => {
  const { games, isSearching, hasFailed, onLazySearchAllGames } = useSearchGames((search) => ({
    games: search.games,
    isSearching: Boolean(search.loadingMap.onLazySearchAllGames),
    hasFailed: Boolean(search.errorMap.onLazySearchAllGames),
    onLazySearchAllGames: search.onLazySearchAllGames,
  }))
  const { picked, onRemoveSelectionInMap } = useSearch((search) => ({
    // The search hands over whole results here, since it offers no games.
    picked: search.selectionMap[ENTITY_SELECTION_ID] as SearchEntity | undefined,
    onRemoveSelectionInMap: search.onRemoveSelectionInMap,
  }))
  // With the search functions as props, the store's actions can start a game search and clear the
  // pick without knowing the contexts.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configEntityGamesWidgetWidget, {
    onLazySearchAllGames,
    onRemoveSelectionInMap,
  })
  // An effect event sees the current actions without being a dependency, so the effect below
  // reruns for a new pick and not for a new actions object.
  const follow = useEffectEvent((entity: SearchEntity) => actions.onAddEntity(entity))
  useEffect(() => {
    // Clearing the pick reruns the effect with undefined, which has to be ignored.
    if (picked) follow(picked)
  }, [picked])

  return (
    <EntityGamesWidgetWidgetView
      {...links}
      {...state}
      {...actions}
      games={games}
      isLoading={isSearching || Boolean(loadingMap.onGetEntityFixtures)}
      hasFailed={hasFailed || Boolean(errorMap.onGetEntityFixtures)}
    />
  )
}
