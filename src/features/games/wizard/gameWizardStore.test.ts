/*
 * Drives the game wizard's store without a screen: `open` builds a store on fixed props, and a
 * test then calls actions as a form would and reads the state back. Requests land in `sent`, where
 * a test answers or refuses them by hand, callbacks to other screens land in `calls`, and error
 * texts in `toasts`. These three lists are shared and emptied before each test. Answers travel
 * through promises, so a test awaits `settle` after answering before it looks at the state.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { createGame } from '#/club/games/testGames'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { GAME_WIZARD_AWAY_TEAM_KEY as AWAY, GAME_WIZARD_HOME_TEAM_KEY as HOME } from './gameWizardRules'
import { type GameWizardProps, gameWizardconfig } from './gameWizardStore'

const { dao, sent } = createTestClient()
const calls: unknown[][] = []
const toasts: string[] = []
/**
 * The entry is pushed at the moment of the call, not when the promise is awaited, so the order in
 * `calls` is the order of calling. An entry is the name followed by the arguments, such as
 * ['done', game].
 */
const record =
  (name: string) =>
  async (...args: unknown[]) =>
    void calls.push([name, ...args])
setGlobalConfig({ notifyError: (text) => toasts.push(text) })

const questionnaire = (id: string, teamId: string, changes: Partial<AccountQuestionnaire> = {}) =>
  ({ id, name: id, teamId, audience: 'all', context: 'GAME', isEnabled: true, ...changes }) as const

const ownTeam = { teamId: 'own', name: 'First team' }
const youthTeam = { teamId: 'youth', name: 'U19' }
const guestTeam = { teamId: 'guest', name: 'Visitors' }

/**
 * Both teams count as own teams for a performance game, but for an analysis 'own' alone does,
 * because the entry of 'youth' lacks the second module.
 */
const props: GameWizardProps = {
  injectedContext: 'performance',
  defaultGameContext: 'performance',
  dao,
  accountSubscriptionId: 'A',
  sportId: 'football',
  seasonId: 's24',
  locale: 'en-GB',
  visibleTeamIds: ['own', 'youth'],
  acls: [
    {
      accountSubscriptionId: 'A',
      teams: [
        { teamId: 'own', modules: ['game_v2', 'adversary_analysis'] },
        { teamId: 'youth', modules: ['game_v2'] },
      ],
    },
  ] as unknown as GameWizardProps['acls'],
  currentDate: '2024-06-15',
  calendarDisplay: 'week',
  selectionMap: {},
  createdTeamOrClubDatabase: null,
  createdCompetition: null,
  // 'off' must not reach the state, since the store keeps enabled questionnaires only.
  onLazyGetQuestionnaires: async () => ({
    items: [
      questionnaire('own-default', 'own', { isDefault: true }),
      questionnaire('own-other', 'own'),
      questionnaire('youth-default', 'youth', { isDefault: true }),
      questionnaire('off', 'own', { isEnabled: false }),
    ],
  }),
  // Sorting by name puts 'Cup' first, yet a new game is expected to get '2', so the usual
  // competition is not simply the first in the list.
  onLazyGetCompetitions: async () => [
    { id: '2', name: 'League', sportId: 'football' },
    { id: '1', name: 'Cup', sportId: 'football' },
  ],
  onRefresh: record('calendar'),
  onSetReloadGame: record('reload'),
  onSetCreatedTeamOrClubDatabase: record('created team'),
  onSetCreatedCompetition: record('created competition'),
  // Notes the key and nothing more: the pick stays in the props' map until a test hands over
  // another map.
  onRemoveSelectionInMap: (key) => calls.push(['taken', key]),
  onNavigateSearchTeam: record('search'),
  onNavigateSearchCompetition: record('search'),
  onNavigateCreateTeam: record('create team'),
  onNavigateCreateCompetition: record('create competition'),
  onLeave: record('leave'),
  onDone: record('done'),
}

beforeEach(() => {
  // Cut to length zero in place, because the test client and the recorders hold on to these very
  // arrays.
  for (const list of [sent, calls, toasts]) list.length = 0
  // Without fake timers Vitest replaces just the date here, so the real `setTimeout` in `settle`
  // still fires.
  vi.setSystemTime('2024-06-15T10:20')
})
afterAll(() => void vi.useRealTimers())

/**
 * A timer's callback runs after the pending promise callbacks, so by then whatever needs no
 * further answer has gone through.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = async (changes: Partial<GameWizardProps> = {}) => {
  // Grows with each `handOver`, so props handed over earlier stay in force when later ones arrive.
  let current = { ...props, ...changes }
  const store = createStore(gameWizardconfig, current)
  store.mount()
  // `onInit` is started by the deferred part of mounting. Without this call nothing would be
  // loaded.
  store.runDeferred()
  await settle()
  const getState = () => store.getView().state
  return {
    ...store.actions,
    getState,
    getForm: () => getState().informations,
    getErrors: () => store.getView().errorMap,
    // Plays the part of a parent that renders again with new props. The watchers have to run after
    // the props are set, or they would compare the old ones.
    handOver: (handed: Partial<GameWizardProps>) => {
      current = { ...current, ...handed }
      store.setProps(current)
      store.runWatches()
    },
  }
}

// Without a `gameId` no game is loaded, and `onGetGame` fills in the usual competition itself.
// That is no entry of the user, so `isEdited` stays false.
test('a new game of the team starts on the day of the calendar, in the usual competition', async () => {
  const { getState, getForm } = await open()
  expect(getForm()).toMatchObject({ duration: 90, competitionId: '2', context: 'performance' })
  expect(getForm().start.toDateString()).toBe('Sat Jun 15 2024')
  expect(getState()).toMatchObject({
    competition: { id: '2', isCompetitionType: true },
    questionnaires: [{ id: 'own-default' }, { id: 'own-other' }, { id: 'youth-default' }],
    isEdited: false,
  })
  // The usual competition is meant for an opener that wants a performance game, so here it stays
  // empty.
  const scouting = await open({ injectedContext: 'scouting', defaultGameContext: 'scouting' })
  expect(scouting.getState().competition).toBeNull()
})

test('the questionnaire follows the team that the game is for', async () => {
  const { getForm, getState, ...wizard } = await open()
  const expectForm = (form: object) => expect(getForm()).toMatchObject(form)
  wizard.onSetTeam(HOME, ownTeam)
  expectForm({ homeTeamId: 'own', questionnaireId: 'own-default' })
  // A choice made by hand outlives the arrival of a guest, because the game is still for 'own'.
  wizard.onFormChange('questionnaireId', 'own-other')
  wizard.onSetTeam(AWAY, guestTeam)
  expectForm({ awayTeamId: 'guest', questionnaireId: 'own-other' })
  // Choosing none is kept as 'NO_DATA', which differs from the null of a game that has no
  // questionnaire to suggest.
  wizard.onFormChange('questionnaireId', undefined)
  expectForm({ questionnaireId: 'NO_DATA' })

  // Two own teams need an owner.
  wizard.onSetTeam(AWAY, youthTeam)
  expectForm({ questionnaireId: null })
  wizard.onFormChange('owningTeamId', 'youth')
  expectForm({ questionnaireId: 'youth-default' })
  // Swapping changes the sides and leaves the owner alone, so the questionnaire stays as well.
  wizard.onSwapTeams()
  expectForm({ homeTeamId: 'youth', awayTeamId: 'own', owningTeamId: 'youth', questionnaireId: 'youth-default' })

  // A team plays on one side only, and an owner that doesn't play owns nothing.
  wizard.onSetTeam(HOME, ownTeam)
  // 'own' was the away team and moves over, which empties that side. 'youth' no longer plays and
  // loses the ownership, so 'own' is the one own team left and brings its default.
  expectForm({ homeTeamId: 'own', awayTeamId: null, owningTeamId: null, questionnaireId: 'own-default' })
  wizard.onFormChange('context', 'analysis')
  expectForm({ homeTeamId: 'own', questionnaireId: null })
  expect(getState().hptTeamIds).toEqual(['own'])
})

test('other screens hand back teams and competitions that were asked for here', async () => {
  // Lies in the props before the wizard asks for a team, so it must not become the away team.
  const created = { type: 'team', data: { id: 'old', name: 'Old' } }
  const { getState, handOver, ...wizard } = await open({ createdTeamOrClubDatabase: created })
  await wizard.onCreatingTeam(AWAY)
  expect(getState().awayTeam).toBeNull()
  // A club brings its team along in a list, and the logo comes from beside the data.
  handOver({ createdTeamOrClubDatabase: { type: 'club', data: { teams: [{ id: 'new', name: 'New' }] }, logoUrl: 'l' } })
  expect(getState().awayTeam).toEqual({ teamId: 'new', name: 'New', logoUrl: 'l' })
  expect(calls).toEqual([['create team'], ['created team', null]])

  // The swap also forgets which side was waiting, so the team handed over next finds no taker.
  wizard.onSwapTeams()
  handOver({ createdTeamOrClubDatabase: created })
  expect(getState()).toMatchObject({ homeTeam: { teamId: 'new' }, awayTeam: null })

  handOver({ createdCompetition: { id: 'c', name: 'Summer cup', logoUrl: 'l' } })
  expect(getState().competition).toMatchObject({ id: 'c', name: 'Summer cup', logo: 'l' })
  const selectionMap = { 'gw-competition': { id: '1', label: 'Cup' }, [AWAY]: { id: 'own', label: 'First team' } }
  handOver({ selectionMap: { ...selectionMap, other: { id: 'x', label: 'X' } } })
  expect(getState()).toMatchObject({ competition: { id: '1', isCompetitionType: true }, awayTeam: ownTeam })
  // The key 'other' belongs to another screen. It is neither used nor taken out.
  expect(calls.filter(([name]) => name === 'taken')).toEqual([
    ['taken', 'gw-competition'],
    ['taken', AWAY],
  ])
})

test('a refused game stays as it was entered; a saved one is shown to the calendar and opens', async () => {
  const { getForm, ...wizard } = await open()
  wizard.onSetTeam(HOME, ownTeam)
  wizard.onSetTeam(AWAY, guestTeam)
  wizard.onFormChange('refereeName', 'Ada')
  const form = getForm()
  wizard.onDone()
  // The first request is already the creation, as a new game has nothing to load.
  sent[0].refuse()
  await settle()
  // Neither the calendar nor `onDone` hears of a failed attempt, and the entries remain for a
  // second one.
  expect([toasts, calls, getForm()]).toEqual([['An error occured while creating the game'], [], form])

  wizard.onDone()
  expect(sent[1]).toMatchObject({
    request: 'POST /game/account-subscriptions/A/context/performance/games',
    body: {
      commonGameData: { title: 'First team - Visitors', competitionTypeId: '2', seasonId: 's24', refereeName: 'Ada' },
      hptGameData: { owningTeamId: 'own' },
    },
  })
  const game = createGame()
  sent[1].answer(game)
  await settle()
  // The calendar's second date is the start before saving, which a new game does not have.
  expect(calls).toEqual([
    ['reload', 'G', 'performance'],
    ['calendar', game.event.startDate, undefined],
    ['done', game],
  ])
})

test('a questionnaire that somebody has answered stays with its game', async () => {
  const { getState, getForm, ...wizard } = await open({ gameId: 'G' })
  sent[0].answer(createGame({ questionnaireId: 'own-other' }))
  await settle()
  // The second request depends on the first answer, which names the event and the questionnaire to
  // ask about.
  expect(sent.map(({ request }) => request)).toEqual([
    'GET /game/account-subscriptions/A/context/performance/games/G?locale=en-GB',
    'GET /product/generic-events/E/questionnaires/own-other/answers/participation',
  ])
  // One answer in either list is enough to lock the questionnaire.
  sent[1].answer({ pre: [], post: [{ userId: 'ana' }] })
  await settle()
  expect(getState()).toMatchObject({ canChangeQuestionnaire: false, homeTeam: ownTeam, competition: null })
  // A new owner would otherwise bring along a questionnaire of its own, as the test with two own
  // teams shows.
  wizard.onFormChange('owningTeamId', 'youth')
  expect(getForm().questionnaireId).toBe('own-other')
})

test('what is entered while the game is loaded anew stays', async () => {
  const { getForm, ...wizard } = await open({ gameId: 'G' })
  sent[0].answer(createGame())
  await settle()
  wizard.onRefresh()
  await settle()
  // Entered between the request and its answer. This sets `isEdited` again, and the answer is then
  // dropped.
  wizard.onFormChange('staffInstructions', 'Bring bibs')
  sent[1].answer(createGame())
  await settle()
  expect(getForm().staffInstructions).toBe('Bring bibs')
})

test('a coach makes a game longer that a colleague has moved meanwhile', async () => {
  const { getState, ...wizard } = await open({ gameId: 'G' })
  // Runs from 13:00 to 14:30, so the form opens with a duration of 90 minutes.
  const game = createGame({
    event: { id: 'G', startDate: '2024-06-16T13:00:00.000Z', endDate: '2024-06-16T14:30:00.000Z' },
  })
  sent[0].answer(game)
  await settle()
  wizard.onFormChange('duration', 100)
  wizard.onFormChange('staffInstructions', 'Bring bibs')
  wizard.onDone()
  const moved = { id: 'G', startDate: '2024-06-16T16:00:00.000Z', endDate: '2024-06-16T17:30:00.000Z' }
  // Saving loads the game once more before sending it. This answer carries the colleague's
  // changes: a later start, a comment and a referee.
  sent[1].answer({ ...game, event: moved, comment: 'Moved', info: { ...game.info, refereeName: 'Ada' } })
  await settle()
  // The colleague's start is joined with the coach's duration: 16:00 plus 100 minutes gives 17:40.
  // Fields that one of the two left alone take the other's value.
  expect(sent[2]).toMatchObject({
    request: 'PUT /game/account-subscriptions/A/context/performance/games/G',
    body: {
      commonGameData: {
        ...{ start: '2024-06-16T16:00:00.000Z', end: '2024-06-16T17:40:00.000Z', title: 'First team - Visitors' },
        ...{ comment: 'Moved', refereeName: 'Ada', staffInstructions: 'Bring bibs' },
      },
    },
  })
})
