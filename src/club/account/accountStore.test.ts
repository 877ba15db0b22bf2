/*
 * Drives the account store through a test client and checks when it asks, what it keeps and when
 * it forgets. Requests pile up in `sent`, and each test answers the latest one before awaiting the
 * call that caused it. The last test needs no store: it checks the tree that is built from a flat
 * list of places.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { EMPTY_QUEST_BY_AUDIENCE_MAP } from '#/club/questionnaires/questionnaireAudiences'
import { createStore } from '#/store/engine'
import { type AccountProps, accountActions, getInitialState, options } from './accountStore'
import { buildLocationTree, type Location } from './buildLocationTree'

/**
 * Opens a mounted store for one user, account, sport and season. The flag decides whether that
 * user may manage questionnaires.
 */
const open = (manageQuestionnaire = true) => {
  const { dao, sent } = createTestClient()
  const props: AccountProps = {
    dao,
    sportId: 'football',
    locale: 'en-GB',
    accountSubscriptionId: 'a',
    featureAccess: { questionnaire: { haveQuestionnaire: true, manageQuestionnaire } },
    seasonId: 's1',
    connectedUserId: 'me',
    teamIds: ['t1'],
    acls: [],
  }
  // The actions return the whole state from their effects, which fullStateEffects tells the
  // engine.
  const store = createStore({ ...options, getInitialState, actions: accountActions, fullStateEffects: true }, props)
  store.mount()
  return { ...store, sent, props, getState: () => store.getView().state }
}

test.each([
  ['another sport', { sportId: 'rugby' }],
  ['the teams of another season', { seasonId: 's2' }],
] as const)('a list is asked for until it holds something, and anew for %s', async (_, change) => {
  const { actions, sent, getState, setProps, runWatches, props } = open()
  // The first answer is empty, so the second call asks again. The third, below, finds one
  // formation and sends nothing, which leaves two requests in all.
  for (const answer of [[], [{ id: '442', positions: [] }]]) {
    const call = actions.onLazyGetLineupDefinitons()
    sent.at(-1)?.answer(answer)
    await call
  }
  expect(await actions.onLazyGetLineupDefinitons()).toHaveLength(1)
  expect(sent).toHaveLength(2)
  expect(getState().lineupDefinitionMap['442']).toMatchObject({ id: '442' })
  // Both the sport and the season are part of the store's owner, so changing either one brings
  // back the initial state.
  setProps({ ...props, ...change })
  runWatches()
  expect(getState()).toEqual(getInitialState())
})

test('questionnaires are for those who manage them', async () => {
  const reader = open(false)
  // Even a forced call sends nothing without the right to manage; it gives the empty list already
  // held.
  expect(await reader.actions.onLazyGetQuestionnaires(true)).toEqual({ items: [] })
  expect(reader.sent).toEqual([])

  const { actions, sent, getState } = open()
  // Loading twice shows that the map is built anew. If the questionnaires were added to the
  // previous map, 'q' would appear twice under player.
  for (const _time of [1, 2]) {
    const call = actions.onLazyGetQuestionnaires(true)
    sent.at(-1)?.answer({ items: [{ id: 'q', audience: 'player' }] })
    await call
  }
  expect(sent[0].body).toEqual({ teamIds: ['t1'], enabled: true })
  expect(getState().questionnairesByAudienceMap).toEqual({
    all: [],
    coach: [],
    player: [{ id: 'q', audience: 'player' }],
  })
  // The initial state of every store shares this constant, so filling it in place would leak
  // questionnaires from one account into another.
  expect(EMPTY_QUEST_BY_AUDIENCE_MAP).toEqual({ all: [], coach: [], player: [] })
})

test('one descriptor is held; a sport without one is no failure', async () => {
  const { actions, sent } = open()
  // Gives the result together with the number of requests the call caused. When it caused none,
  // the answer goes to the previous request, which is already settled.
  const ask = async (sportId: string, answer: object | null) => {
    const count = sent.length
    const call = actions.onLazyGetSportGameDescriptor(sportId)
    if (answer) sent.at(-1)?.answer(answer)
    else sent.at(-1)?.refuse(new NotFoundError({ status: 404 }))
    return [await call, sent.length - count]
  }
  const football = { sportId: 'football', events: [] }
  expect(await ask('football', football)).toEqual([football, 1])
  expect(await ask('football', football)).toEqual([football, 0])
  // This null replaces the football descriptor. Null matches no sport, so the second question
  // about chess is sent as well.
  expect(await ask('chess', null)).toEqual([null, 1])
  expect(await ask('chess', null)).toEqual([null, 1])
})

test('places stand in their training centre, in their order', () => {
  const place = (id: string, type: Location['type'], order: number, parentId?: string): Location => ({
    id,
    type,
    order,
    parentId,
  })
  // Children come before their parents here, so the tree can't depend on the order of the list.
  // 'lost' names a parent that doesn't exist.
  const { trainingCenters, locationMap } = buildLocationTree([
    place('room', 'locker_room', 1, 'pitch2'),
    place('pitch2', 'pitch', 2, 'park'),
    place('academy', 'training_center', 2),
    place('pitch1', 'pitch', 1, 'park'),
    place('park', 'training_center', 1),
    place('lost', 'pitch', 1, 'gone'),
  ])
  expect(trainingCenters.map(({ id, children }) => [id, children.map((child) => child.id)])).toEqual([
    ['park', ['pitch1', 'pitch2']],
    ['academy', []],
  ])
  // The centre is found through all levels: room, pitch2, park. A centre has none itself, and
  // neither has a place whose parent is missing, though both stay in the map.
  expect(['room', 'park', 'lost'].map((id) => locationMap[id]?.trainingCenterId)).toEqual([
    'park',
    undefined,
    undefined,
  ])
  expect(locationMap.room?.parent?.id).toBe('pitch2')
})
