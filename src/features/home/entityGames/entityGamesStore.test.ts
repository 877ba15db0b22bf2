/*
 * Drives the store without a component: it is created with mocked search functions, mounted, and
 * observed through its state and the arguments of the game search. The tests cover following,
 * following again and removing, and when each of these asks for games.
 */
import { expect, test, vi } from 'vitest'
import { FullTextUnifiedDataType } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { configEntityGamesWidgetWidget, type FollowedEntity, getCurrentEntity } from './entityGamesStore'

/**
 * The flag is left out rather than set to false, to match the entries that the store builds.
 */
const entity = (id: string, isActive?: boolean): FollowedEntity => ({
  id,
  type: FullTextUnifiedDataType.Team,
  label: id,
  ...(isActive && { isActive }),
})

const open = (stored: object | null) => {
  // Has to come before the store is created, because the initial state is read from the
  // preferences.
  userPreferences.init(stored ? { 'mobile.app.dashboard.widgets.scouting_entity_fixtures_v2': stored } : {})
  const onLazySearchAllGames = vi.fn(async () => [])
  const store = createStore(configEntityGamesWidgetWidget, {
    onLazySearchAllGames,
    onRemoveSelectionInMap: vi.fn(async () => undefined),
  })
  store.mount()
  const getState = () => store.getView().state
  return { actions: store.actions, getState, onLazySearchAllGames }
}

test('nothing is asked for until something is followed; then three games on either side', async () => {
  const { actions, getState, onLazySearchAllGames } = open(null)
  expect(onLazySearchAllGames).not.toHaveBeenCalled()
  await actions.onAddEntity(entity('reds'))
  expect(onLazySearchAllGames).toHaveBeenLastCalledWith(true, 'reds', 'team', 3, 3)
  await actions.onAddEntity(entity('blues'))
  // Adding reds again moves it to the end and makes it active instead of listing it twice.
  await actions.onAddEntity(entity('reds'))
  expect(getState().entities).toEqual([entity('blues'), entity('reds', true)])
})

test('only who loses the entity on show needs other games', async () => {
  const stored = { pastCount: 0, futureCount: 6, entities: [entity('reds'), entity('blues', true), entity('greens')] }
  const { actions, getState, onLazySearchAllGames } = open(stored)
  // Waits until the first load is done. While invalidFixtures is still true, the removal below
  // would start another search and spoil the count.
  await expect.poll(() => getState().invalidFixtures).toBe(false)
  expect(onLazySearchAllGames).toHaveBeenLastCalledWith(true, 'blues', 'team', 0, 6)
  // Greens is not on show, so the count stays at one. Removing blues then hands the display to
  // reds, the first one left, with the split of 0 and 6 unchanged.
  await actions.onRemoveEntity('greens')
  expect(onLazySearchAllGames).toHaveBeenCalledTimes(1)
  await actions.onRemoveEntity('blues')
  expect(onLazySearchAllGames).toHaveBeenLastCalledWith(true, 'reds', 'team', 0, 6)
  await actions.onRemoveEntity('reds')
  expect(getCurrentEntity(getState().entities)).toBeUndefined()
})
