/*
 * Drives the game store through a test client whose requests wait in sent until a test answers or
 * refuses them, so each test decides in which order answers arrive. The helper open mounts a store
 * and answers its two opening requests; answerPresent answers the fresh game and lineups asked for
 * before a save. Host callbacks and notices are written to calls and toasts, which all tests share
 * and which are emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { BadRequestError, ConflictError, NotFoundError } from '#/api/errors'
import type { GameLineup, GameParticipantsInput, GamePlayer, GameStaff, GameV2 } from '#/club/games/gameRecords'
import { createGame, createPlayer, fullPeriod } from '#/club/games/testGames'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import { optimisticActions } from '#/store/optimisticActions'
import { setGlobalConfig } from '#/store/useLocalStore'
import { config, type GameProps } from './gameStore'

vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))

const { dao, sent } = createTestClient()
const calls: string[] = []
const toasts: string[] = []
/**
 * Returns a callback that notes its name and its text arguments alone, so that a call can be
 * compared as one string such as 'remove one'. Arguments of other types are left out.
 */
const record =
  (name: string) =>
  async (...args: unknown[]) => {
    calls.push([name, ...args.filter((arg) => typeof arg === 'string')].join(' '))
    return undefined
  }
setGlobalConfig({
  defaultMiddlewares: [optimisticActions()],
  notifyError: (text) => toasts.push(text),
  notifySuccess: (text) => toasts.push(text),
})

/**
 * The context differs from that of the default game: the game is asked for under official, and its
 * lineups under performance, the context found in the answer.
 */
const props: GameProps = {
  gameId: 'G',
  context: 'official',
  accountSubscriptionId: 'A',
  dao,
  seasonId: 's24',
  season: null,
  locale: 'en-GB',
  sportId: 'football',
  pubSubId: 'me',
  reloadGame: null,
  reloadSnapshotsView: null,
  onGoBack: () => void record('leave')(),
  onSetReloadValue: record('reload'),
  onRefresh: record('calendar'),
  onRemoveEventWithEventId: record('remove'),
  onRemoveEventWithUniqueId: record('remove'),
  onGetPerfbiSnapshots: record('snapshots'),
  onRemoveSnapshotMapItemWithPartialKey: record('drop'),
  onGetUserCalendarPermissions: record('permissions') as GameProps['onGetUserCalendarPermissions'],
  onLazyGetSportGameDescriptor: async (sportId) => ({ sportId, events: [] }),
  lineupDefinitionMap: {},
}

beforeEach(() => {
  // The arrays are emptied in place because the test client and the callbacks hold on to these
  // same arrays.
  sent.length = 0
  calls.length = 0
  toasts.length = 0
})

/** Lets what follows an answer happen. */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const requests = () => sent.map(({ request }) => request.replace('/game/account-subscriptions/A/context/', ''))
/**
 * Takes the newest request, which stays in sent after it is answered. Waiting afterwards is needed
 * because a request that follows from an answer is only made once the pending promises have run.
 */
const answer = async (result: unknown) => {
  sent.at(-1)?.answer(result)
  await settle()
}
const refuse = async (reason?: unknown) => {
  sent.at(-1)?.refuse(reason)
  await settle()
}

const ownLineup = { id: 'l', teamId: 'own', lineupDefinitionId: '442', playerPositions: [] }

/** What is there by now is asked for just before a save. */
const answerPresent = async (game = createGame(), gameLineups: GameLineup[] = [ownLineup]) => {
  // Taking both requests out of sent puts the first request of the save itself at index 0. The
  // lineups may not have been asked for, the game must have been.
  const [askedGame, askedLineups] = sent.splice(0)
  askedGame.answer(game)
  askedLineups?.answer({ gameLineups })
  await settle()
}

const open = async (game: GameV2 = createGame()) => {
  const store = createStore(config, props)
  store.mount()
  // The lineups are asked for once the game is there, so the two answers can't be swapped.
  await answer(game)
  await answer({ gameLineups: [ownLineup] })
  const opened = requests()
  sent.length = 0
  return { ...store, opened, getState: () => store.getView().state }
}

test('a game opens with its lineups and what its sport records', async () => {
  const { opened, getState, getView } = await open()
  expect(opened).toEqual(['GET official/games/G?locale=en-GB', 'GET performance/lineups/game/G'])
  expect(getState()).toMatchObject({
    game: { eventId: 'E' },
    homeLineup: { id: 'l' },
    awayLineup: null,
    sportDescriptor: { sportId: 'football' },
    owningTeamSide: 'home',
  })
  expect([getView().loadingMap.onGetAllGame, calls]).toEqual([false, []])
})

test('people whose account was deleted are left out', async () => {
  const { home } = createGame().teams
  // An entry whose userInfo is null is what remains of a deleted account. It is in the opened
  // game, in the one fetched before the save and in the answer to the save, and must be gone from
  // the state after opening and after saving.
  const gone = { participant: { userInfo: null } } as unknown as GamePlayer & GameStaff
  const players = { players: [gone, createPlayer('ana', 'own')] }
  const game = createGame({ teams: { home: { ...home, players } }, staffs: { staffs: [gone] } })
  const { actions, getState } = await open(game)
  expect(getState().game).toMatchObject({ teams: { home: { players: { players: [{}] } } }, staffs: { staffs: [] } })
  actions.onUpdateScoutsAssignation([], true)
  await answerPresent(game)
  await answer({ home: { players }, away: null, staffs: null })
  expect(getState().game?.teams.home?.players?.players).toHaveLength(1)
})

test('a game that is gone says so and leaves', async () => {
  const store = createStore(config, props)
  store.mount()
  await refuse(new NotFoundError({ status: 404 }))
  expect(store.getView().errorMap).toMatchObject({ onGetAllGame: expect.any(NotFoundError) })
  const [, text, buttons] = vi.mocked(alert).mock.lastCall ?? []
  expect(text).toBe('This game is not accessible or does not exist anymore')
  buttons?.[0].onPress?.()
  expect(calls).toEqual(['leave'])
})

test('a reload for this game ends an earlier failure; one for another game does nothing', async () => {
  const { actions, setProps, runWatches, getView } = await open(createGame({ context: 'scouting' }))
  expect(calls).toEqual(['snapshots game_v2-scouting-G-assignment_link', 'permissions'])
  actions.onRefreshGame('official')
  await refuse()
  expect(getView().errorMap.onRefreshGame).toBeTruthy()

  const reload = (gameId: string) => {
    setProps({ ...props, reloadGame: { date: 'now', gameId, context: 'scouting' } })
    runWatches()
  }
  reload('other')
  expect(sent).toHaveLength(1)
  // E is the eventId of the shown game, not the gameId G of the props, and it is enough for a
  // match.
  reload('E')
  await answer(createGame({ context: 'scouting' }))
  await answer({ gameLineups: [] })
  expect(requests().slice(1)).toEqual(['GET scouting/games/G?locale=en-GB', 'GET scouting/lineups/game/G'])
  expect(getView().errorMap.onRefreshGame).toBeFalsy()
})

test('a game that cannot be loaded anew goes on being shown, and says so', async () => {
  const { actions, getView } = await open()
  // Refreshed without a context, a refused load ends in a toast and leaves no entry in errorMap;
  // the refresh as official in the test before does leave one.
  actions.onRefreshGame()
  await refuse()
  expect(getView()).toMatchObject({ errorMap: { onRefreshGame: undefined }, state: { game: { event: { id: 'G' } } } })
  expect(toasts).toEqual(['We are unable to retrieve your game data'])
})

test('a composition saves participants and lineups side by side', async () => {
  const { actions, getState } = await open()
  const saved = actions.onUpdateParticipantsAndLineups({
    homePlayers: [createPlayer('ana', 'own', { positionId: '1' })],
    awayLineupId: '433',
  })
  await answerPresent()
  // Both are under way before either is answered. The lineup with the saved id l follows as a
  // third request after these two.
  expect(requests()).toEqual(['PATCH performance/games/G/participants', 'POST performance/lineups/period/full'])
  const { home, away } = createGame().teams
  sent[0].answer({ staffs: { staffs: [] }, home: { ...home, players: { players: [] } }, away })
  await answer({ gameLineups: [] })
  expect(sent[2]).toMatchObject({ body: { teamLineups: [{ id: 'l', playerPositions: [{ userId: 'ana' }] }] } })
  await answer({ gameLineups: [{ id: 'new', teamId: 'guest', playerPositions: [] }] })
  await saved
  expect(getState()).toMatchObject({
    game: { teams: { home: { players: { players: [] } } } },
    rawGame: { teams: { home: { players: { players: [] } } } },
    homeLineup: null,
    awayLineup: { id: 'new' },
  })
  expect(calls).toEqual(['calendar 2024-06-16T13:00:00.000Z'])
})

const withPlayers = (...ids: string[]) =>
  createGame({
    teams: { home: { team: { teamId: 'own' }, players: { players: ids.map((id) => createPlayer(id, 'own')) } } },
  })

test('a colleague has taken out one player, the coach another one', async () => {
  // Opened are ana, bea and cleo. The coach's list lacks cleo, the colleague's saved game lacks
  // ana, and only bea is in both, so one save must not bring back whom the other has removed.
  const { actions } = await open(withPlayers('ana', 'bea', 'cleo'))
  actions.onUpdateParticipantsAndLineups({
    homePlayers: ['ana', 'bea'].map((id) => createPlayer(id, 'own', { collectAnswers: true })),
  })
  const scout: GameStaff = { participant: { userInfo: { id: 'lou' } }, staffRole: 'scout' }
  const playerPositions = [{ userId: 'bea', positionId: '2' }]
  await answerPresent({ ...withPlayers('bea', 'cleo'), questionnaireId: 'new', staffs: { staffs: [scout] } }, [
    { ...ownLineup, id: 'newer', playerPositions },
  ])
  // Staff, questionnaire and the lineup's positions weren't touched by the coach and must be those
  // of the newer game, not of the opened one.
  expect(sent.map(({ body }) => body)).toMatchObject([
    { players: [{ userId: 'bea' }], staffs: [{ userId: 'lou' }], questionnaireId: 'new' },
    { teamLineups: [{ id: 'newer', playerPositions }] },
  ])
})

// The opened game has scout with stadium. A change made here, to video or to removed, wins over
// the colleague's; an unchanged stadium gives way to the colleague's removal. The colleague's
// addition, lou, stays in each row that has it.
test.each([
  ['video', [], 'scout video'],
  ['video', ['scout stadium', 'lou live'], 'scout video, lou live'],
  ['removed', ['scout stadium', 'lou live'], 'lou live'],
  ['stadium', ['lou live'], 'lou live'],
])('a scout who is now "%s" while the colleague has saved %o', async (own, colleague, expected) => {
  const toStaff = (text: string): GameStaff => {
    const [id, reportType] = text.split(' ')
    return { participant: { userInfo: { id } }, staffRole: 'scout', reportType: reportType as 'live' }
  }
  const { actions } = await open(createGame({ staffs: { staffs: [toStaff('scout stadium')] } }))
  const me = { userId: 'scout', role: 'scout', reportType: own as 'video' } as const
  actions.onUpdateScoutsAssignation(own === 'removed' ? [] : [me], true)
  await answerPresent({ ...withPlayers('dora'), staffs: { staffs: colleague.map(toStaff) } })
  const { players, staffs } = sent[0].body as GameParticipantsInput
  expect(players.map(({ userId }) => userId)).toEqual(['dora'])
  expect(staffs.map(({ userId, reportType }) => `${userId} ${reportType}`).join(', ')).toBe(expected)
})

test('a composition that is saved stays on the screen when the game cannot be loaded anew', async () => {
  // This game names a questionnaire, and after the participants are saved the game is expected to
  // be asked for again. If that load is refused, the save still counts: no error is kept and the
  // game stays.
  const { actions, getState, getView } = await open(createGame({ questionnaireId: 'q', info: { periods: [] } }))
  actions.onUpdateParticipantsAndLineups({})
  await answerPresent(getState().game ?? undefined)
  await answer({ staffs: { staffs: [] }, ...createGame().teams })
  expect(requests()[1]).toBe('GET performance/games/G?locale=en-GB')
  await refuse()
  expect(getView().errorMap.onRefreshGame).toBeUndefined()
  expect(getState().game).toBeTruthy()
})

test('without a full period the participants alone are saved', async () => {
  const { actions, getState } = await open(createGame({ info: { periods: [] } }))
  const saved = actions.onUpdateParticipantsAndLineups({})
  await answerPresent(getState().game ?? undefined, [])
  await answer({ staffs: { staffs: [] }, ...createGame().teams })
  await saved
  // An empty list of periods leaves no full period to attach lineups to, so no POST is expected.
  expect([requests(), getState().homeLineup]).toEqual([['PATCH performance/games/G/participants'], null])
})

// A copy that also exists as official is shown again in that context after the deletion; with
// performance alone nothing is left to show, so the screen is left.
test.each([
  ['performance', ['remove G gamev2 performance', 'leave'], []],
  ['official', ['remove G gamev2 performance'], ['GET official/games/G?locale=en-GB']],
] as const)('a deleted copy of a %s game', async (context, followed, requested) => {
  const { actions } = await open(createGame({ info: { contexts: ['performance', context] } }))
  actions.onDeleteGame()
  await refuse(new ConflictError({ status: 409 }))
  expect(toasts).toEqual(['You cannot delete this game because an assignment is linked to this event'])
  actions.onDeleteGame()
  await answer(null)
  expect(calls).toEqual(followed)
  expect(requests().slice(2)).toEqual(requested)
})

test('an official game that somebody has copied already opens as the copy', async () => {
  const { actions, getState } = await open(createGame({ context: 'official', info: { contexts: ['official'] } }))
  const fork = actions.onFork('scouting', 'events')
  // This refusal means that a copy already exists; the store is expected to load it instead of
  // failing.
  await refuse(new BadRequestError({ status: 400 }))
  await fork
  expect(requests()).toEqual(['POST scouting/games/G/fork', 'GET scouting/games/G?locale=en-GB'])
  await answer(createGame({ context: 'scouting', info: { contexts: ['official', 'scouting'] } }))
  await answer({ gameLineups: [] })
  expect(calls).toEqual(['snapshots game_v2-scouting-G-assignment_link', 'permissions'])

  // The loaded copy lists scouting among its contexts, so a second call must change only the tab;
  // the count covers both calls.
  await actions.onFork('scouting', 'composition')
  expect(requests().filter((request) => request.includes('fork'))).toHaveLength(1)
  expect(getState().forkedTab).toBe('composition')
})

test('periods change the shown game alone', async () => {
  const empty = createStore(config, props)
  await expect(empty.actions.onRefreshPeriods()).rejects.toThrow('Game not found')

  const { actions, getState } = await open()
  actions.onDeleteGamePeriod('gone')
  await answer(null)
  expect(requests()).toEqual(['DELETE performance/games/G/periods/gone', 'GET performance/games/G/periods'])
  // The same period twice makes the new list longer than the one in rawGame, which shows that game
  // is updated and rawGame isn't.
  await answer({ periods: [fullPeriod, fullPeriod] })
  expect([getState().game, getState().rawGame].map((game) => game?.info.periods?.length)).toEqual([2, 1])
})

test('the score after the last goal holds, whichever is answered last', async () => {
  const { actions, getState } = await open()
  actions.onRefreshPeriods()
  actions.onRefreshPeriods()
  const score = (home: number) => ({ periods: [{ ...fullPeriod, score: { home, away: 0 } }] })
  await answer(score(2))
  // The first entry of sent is the older request, answered last with 1; the 2 of the newer request
  // must survive.
  sent[0].answer(score(1))
  await settle()
  expect(getState().game?.info.periods?.[0].score?.home).toBe(2)
})

test('a refused switch goes back to what it was', async () => {
  const { actions, getState } = await open(createGame({ visibleToPlayers: true }))
  const isVisible = () => [getState().game, getState().rawGame].map((game) => game?.visibleToPlayers)
  actions.onPatchGameVisibility(false)
  expect(isVisible()).toEqual([false, false])
  await refuse()
  expect(isVisible()).toEqual([true, true])
  // Here the value pressed equals the present one. Restoring by inverting it would give false, so
  // the former value itself has to come back.
  actions.onPatchGameVisibility(true)
  await refuse()
  expect(isVisible()).toEqual([true, true])
})

test('a switch holds although the game was loaded anew before it was saved', async () => {
  const { actions, getState } = await open(createGame({ visibleToPlayers: false }))
  actions.onPatchGameVisibility(true)
  actions.onGetGame()
  // This answer still carries the old false and arrives while the switch is under way; the later
  // success must lead to true again.
  await answer(createGame({ visibleToPlayers: false }))
  sent[0].answer(null)
  await settle()
  expect([getState().game, getState().rawGame].map((game) => game?.visibleToPlayers)).toEqual([true, true])
})

test('a switch that is pressed twice stays as it was pressed last, whichever answer comes first', async () => {
  const { actions, getState } = await open(createGame({ visibleToPlayers: false }))
  actions.onPatchGameVisibility(true)
  actions.onPatchGameVisibility(false)
  // A copy is reversed, which leaves sent in order; the newer request, false, is answered first,
  // and the late success of true must not win.
  for (const request of [...sent].reverse()) {
    request.answer(null)
    await settle()
    expect(getState().game?.visibleToPlayers).toBe(false)
  }
})

test('players are asked whether they come', async () => {
  const { actions, getState } = await open()
  actions.onPatchAttendanceConfirmation(true)
  await answer({ participants: [{ userInfo: { id: 'bea' }, convocationResponseStatus: 'pending' }] })
  // Two entries are required for the home side: the first player stays, and bea, the second, gets
  // the answered status.
  expect(getState().rawGame).toMatchObject({
    event: { invitePlayers: true },
    teams: { home: { players: { players: [{}, { participant: { convocationResponseStatus: 'pending' } }] } } },
  })
  actions.onPatchAttendanceConfirmation(false)
  await answer({ participants: [] })
  expect(toasts).toHaveLength(1)
})

test('assignments follow their statuses and go when deleted', async () => {
  const children = ['one', 'two'].map((id) => ({ event: { id }, scouts: [], observedPlayers: [] }))
  const { actions, getState } = await open(createGame({ children }))
  actions.onPatchAssignmentStatus('one', 'taskStatus', 'done')
  expect(sent[0].body).toEqual({ taskStatus: { value: 'done' } })
  await answer(null)
  // The ticketStatus ends up inside travelInformations, unlike taskStatus, and an unknown id
  // leaves the list as it is.
  actions.onLocallyPatchAssignmentStatus('one', 'ticketStatus', 'booked')
  actions.onLocallyPatchAssignmentStatus('unknown', 'taskStatus', 'done')
  expect(getState().game?.children).toMatchObject([
    { taskStatus: 'done', travelInformations: { ticketStatus: 'booked' } },
    children[1],
  ])
  actions.onDeleteAssignment('one')
  await answer(null)
  expect([getState().rawGame?.children, calls]).toEqual([[children[1]], ['remove one']])
})

test('statistics that do not exist are none', async () => {
  const { actions, getState } = await open()
  const load = actions.onGetUserParticipantsStats()
  // A 404 gives an empty object both as the result and in the state, instead of a rejected call.
  await refuse(new NotFoundError({ status: 404 }))
  expect([await load, getState().userStats]).toEqual([{}, {}])
})
