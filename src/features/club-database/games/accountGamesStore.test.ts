import { afterEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { ConflictError } from '#/api/errors'
import { createStore } from '#/store/engine'
import { type AccountGamesProps, accGameStore } from './accountGamesStore'

const settle = () => new Promise((resolve) => setTimeout(resolve))
const list = (...ids: string[]) => ({
  games: ids.map((eventId) => ({ eventId, genericEvent: {} })),
  pagination: { total: 61 },
})

const open = () => {
  const { dao, sent } = createTestClient()
  const props = {
    dao,
    accountSubscriptionId: 'acc',
    sportId: 'football',
    locale: 'en-GB',
    availableGamesContext: ['performance'],
    reloadGame: null,
    lastDeleteDate: null,
  } as unknown as AccountGamesProps
  const onRemoveEventWithUniqueId = vi.fn(async () => {
    store.setProps({ ...props, onRemoveEventWithUniqueId, lastDeleteDate: 'now' })
    store.runWatches()
  })
  const store = createStore(accGameStore, { ...props, onRemoveEventWithUniqueId })
  store.mount()
  const getIds = () => store.getView().state.games.map(({ eventId }) => eventId)
  return { ...store, sent, onRemoveEventWithUniqueId, getIds }
}

let store: ReturnType<typeof open>
afterEach(() => store.unmount())

test('pages follow each other, and a page that was asked for before a new filter comes too late', async () => {
  store = open()
  store.sent[0].answer(list('a'))
  await settle()
  store.actions.onSearchAccountGames(1)
  store.sent[1].answer(list('b'))
  await settle()
  expect(store.getIds()).toEqual(['a', 'b'])
  expect(store.getView().state).toMatchObject({ page: 1, totalPage: 3, totalEntries: 61 })

  store.actions.onSearchAccountGames(2)
  const { filters } = store.getView().state
  store.actions.onFiltersChange({ ...filters, teamIds: ['1'] })
  store.actions.onFiltersChange({ ...filters, teamIds: ['2'] })
  const [page, first, last] = store.sent.slice(2)
  expect(page.body).toMatchObject({ dateFilters: { dateRange: { pagination: { offset: 60, limit: 30 } } } })
  expect(last.body).toMatchObject({ owningTeamIds: ['2'] })
  last.answer(list('c'))
  first.answer(list('d'))
  page.answer(list('e'))
  await settle()
  expect(store.getIds()).toEqual(['c'])
})

test('a refused deletion leaves list and calendar as they are; a deleted game leaves both', async () => {
  store = open()
  store.sent[0].answer(list('a'))
  await settle()
  store.actions.onDeleteGame('game', 'performance')
  expect(store.sent[1].request).toBe('DELETE /game/account-subscriptions/acc/context/performance/games/game')
  store.sent[1].refuse(new ConflictError({ status: 422 }))
  await settle()
  expect([store.getIds(), store.sent.length]).toEqual([['a'], 2])
  expect(store.onRemoveEventWithUniqueId).not.toHaveBeenCalled()

  store.actions.onDeleteGame('game', 'performance')
  store.sent[2].answer(null)
  await settle()
  expect(store.onRemoveEventWithUniqueId).toHaveBeenCalledWith('game', 'gamev2', 'performance')
  expect(store.sent).toHaveLength(4)
  store.sent[3].answer(list())
  await settle()
  expect(store.getIds()).toEqual([])
})
