/*
 * Checks the store of a game's events against a test client whose requests are answered by hand,
 * together with the function that names the people of a timeline entry. Since each test decides
 * when a request in sent is answered or refused, it can let a save or a deletion overtake a reload
 * that is still waiting.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { createGame } from '#/club/games/testGames'
import { createStore } from '#/store/engine'
import { configGameEvents, type GameEventsProps } from './gameEventsStore'
import { computeUserOfTimelineDescriptor } from './gameEventUsers'

/**
 * Only goal is a point action here, so the refresh count tells whether a change was taken for one
 * that affects the score.
 */
const open = () => {
  const { dao, sent } = createTestClient()
  let refreshCount = 0
  const props: GameEventsProps = {
    dao,
    accountSubscriptionId: 'A',
    gameGenericId: 'E',
    game: createGame(),
    sportGameDescriptor: { sportId: 'football', pointActions: { goal: true }, events: [] },
    onRefreshPeriods: async () => {
      refreshCount += 1
      return undefined
    },
  }
  const store = createStore(configGameEvents, props)
  store.mount()
  return { ...store, sent, props, getState: () => store.getView().state, getRefreshCount: () => refreshCount }
}

test('a game without events has none', async () => {
  const { actions, sent, getState } = open()
  const load = actions.onGetGameEvents()
  sent[0].refuse(new NotFoundError({ status: 404 }))
  await load
  expect(getState()).toMatchObject({ eventActions: [], eventUsers: {} })
  // A 404 means no events, but another failure must reach the caller; refuse without an argument
  // gives the 503 expected below.
  const failing = actions.onGetGameEvents()
  sent[1].refuse()
  await expect(failing).rejects.toThrow('503')
})

test('what another screen saved comes last, with its players', async () => {
  const { actions, sent, getState, getRefreshCount, setProps, runWatches, props } = open()
  const load = actions.onGetGameEvents()
  const known = { id: 'ana', nickname: 'A' }
  sent[0].answer({
    actions: [
      { id: '1', type: 'goal' },
      { id: '2', type: 'card' },
    ],
    users: { ana: known },
  })
  await load
  actions.onAddOrUpdateEvent({
    id: '1',
    type: 'goal',
    userId: 'ana',
    children: [
      { id: '3', type: 'assist', userId: 'bea' },
      { id: '4', type: 'assist', userId: 'stranger' },
    ],
  })
  // The saved event 1 replaces the loaded one and moves behind 2, because the old entry is removed
  // before the new one is appended.
  expect(getState().eventActions?.map(({ id }) => id)).toEqual(['2', '1'])
  // Ana stays as the server described her, bea is looked up among the players of the game, and the
  // stranger is in neither and so is left out.
  expect(getState().eventUsers).toEqual({ ana: known, bea: expect.objectContaining({ lastName: 'bea' }) })
  expect(getRefreshCount()).toBe(1)

  const removal = actions.onDeleteGameEvent('2', 'card')
  sent[1].answer(null)
  await removal
  // A card is no point action, so the count stays at 1.
  expect([getState().eventActions?.length, getRefreshCount()]).toEqual([1, 1])

  actions.onSetTimer({ pauseSeconds: 60 })
  setProps({ ...props, gameGenericId: 'other' })
  runWatches()
  expect(getState()).toMatchObject({ eventActions: undefined, eventUsers: undefined, timer: undefined })
})

test('a goal saved and a card deleted during a slow reload stay so', async () => {
  const { actions, sent, getState } = open()
  const stored = ['1', '2'].map((id) => ({ id, type: 'card' }))
  actions.onGetGameEvents()
  sent[0].answer({ actions: stored, users: {} })
  await expect.poll(() => getState().eventActions).toHaveLength(2)
  // This reload is sent[1] and the deletion sent[2]; the deletion is answered first.
  const reload = actions.onGetGameEvents()
  const removal = actions.onDeleteGameEvent('2', 'card')
  sent[2].answer(null)
  await removal
  actions.onAddOrUpdateEvent({ id: '3', type: 'goal', userId: 'ana' })
  // Starts after both changes, so its answer is taken as it is, while the older reload still gets
  // the deletion of 2 and the goal 3 applied on top.
  const again = actions.onGetGameEvents()
  sent[1].answer({ actions: stored, users: {} })
  await reload
  expect(getState().eventActions?.map(({ id }) => id)).toEqual(['1', '3'])
  expect(getState().eventUsers).toHaveProperty('ana')
  // Somebody else has deleted the first card meanwhile.
  sent[3].answer({ actions: [{ id: '3', type: 'goal' }], users: {} })
  await again
  expect(getState().eventActions).toEqual([{ id: '3', type: 'goal' }])
})

test('an entry of the timeline names each player once', () => {
  const [ana, bea] = [{ id: 'ana' }, { id: 'bea' }]
  const children = {
    goal: [{ user: ana, label: 'Scorer' }, { label: 'Left foot' }],
    foul: [
      { user: bea, label: 'Foul' },
      { user: ana, label: 'Fouled' },
    ],
  }
  // The line without a user adds no entry and its label is dropped; the two labels of ana are
  // joined in the order of the lines.
  expect(computeUserOfTimelineDescriptor({ children })).toMatchObject([
    { id: 'ana', label: 'Scorer - Fouled' },
    { id: 'bea', label: 'Foul' },
  ])
  expect(computeUserOfTimelineDescriptor({})).toEqual([])
})
