/*
 * Runs the store twice, as the tab and as the screen above it, joined only by what the tab
 * registers with tuktuk.
 */
import { afterEach, expect, test } from 'vitest'
import type { GameStatisticMap } from '#/club/games/gameRecords'
import { createGame } from '#/club/games/testGames'
import { createStore } from '#/store/engine'
import { tuktuk } from '../tuktuk'
import { type GameStatsProps, gameStatsConfig } from './gameStatsStore'

const open = (props: GameStatsProps) => {
  const store = createStore(gameStatsConfig, props)
  store.mount()
  return store
}
/**
 * The timer fires after the promises that are already queued, so the load started by mounting has
 * finished.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

// The registry is shared by the tests; a tab left behind would answer the second one, which
// expects an error.
afterEach(() => tuktuk.unregister('tab'))

test('the screen above borrows the statistics of the tab and has it load them anew', async () => {
  const game = createGame()
  let loadCount = 0
  const onGetUserParticipantsStats = async (): Promise<GameStatisticMap> => {
    loadCount += 1
    return { passes: { id: 'passes', label: `Load ${loadCount}`, userStats: [] } }
  }
  const tab = open({ game, onGetUserParticipantsStats })
  tuktuk.register('game-stats', 'G', 'tab', async (force) => (await tab.actions.onGetData(force)) as never)
  await settle()

  const details = open({ gameId: 'G', statId: 'passes', defaultSelectedTeamId: 'guest' })
  await settle()
  expect(details.getView().state).toMatchObject({ game, selectedTeamId: 'guest', currentStatId: 'passes' })
  // The second store got the tab's statistics without causing another load.
  expect(loadCount).toBe(1)

  await details.actions.onRefresh()
  // The forced request ran the tab's own action, so both states hold the new label.
  const labels = [details, tab].map((store) => store.getView().state.userStats?.passes?.label)
  expect(labels).toEqual(['Load 2', 'Load 2'])
})

test('without a game below there is an error to show', async () => {
  const details = open({ gameId: 'G', statId: 'passes' })
  await settle()
  expect(details.getView().errorMap.onInit).toBeTruthy()
})
