/*
 * Drives the wizard's store through opening, editing, saving and reloading without rendering. The
 * helper open builds a store on a test client whose requests wait in sent until a test answers or
 * refuses them, so a test decides when and in which order responses arrive. handOver plays the
 * parent that passes new props. next and refuse serve the oldest waiting request, so their order
 * in a test must follow the order of sending.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { ConflictError } from '#/api/errors'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { initTranslator } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { type TrainingWizardProps, trainingWizardActions } from './trainingWizardStore'

// Lets a test read the buttons of the last alert and press one.
vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))
initTranslator('en-GB')

const toasts: string[] = []
// Errors and successes share one list, so comparing it also shows that nothing else was announced.
setGlobalConfig({ notifyError: (text) => toasts.push(text), notifySuccess: (text) => toasts.push(text) })

const calls = {
  onLeave: vi.fn(),
  onUpdateDone: vi.fn(),
  onUpdateSideEffect: vi.fn(),
  onCreateSideEffect: vi.fn(),
  onRefresh: vi.fn(),
}
beforeEach(() => {
  // Forgets earlier calls, so that not.toHaveBeenCalled concerns the current test. toasts is no
  // mock and is emptied in place, because the callbacks above hold on to this very array.
  vi.clearAllMocks()
  toasts.length = 0
  // Only the date is fixed; fake timers are not turned on, so the setTimeout in settle still
  // fires.
  vi.setSystemTime('2024-06-15T10:20')
})
afterAll(() => void vi.useRealTimers())

const player = (id: string, ...teamIds: string[]): TeamSeasonPlayer => ({
  playerId: `p-${id}`,
  userId: `u-${id}`,
  firstName: '',
  lastName: id,
  teams: teamIds.map((teamId) => ({ teamId })),
})
/**
 * One player per team. The team women is visible but has no training rights in open, which shows
 * who gets left out.
 */
const players = [player('ana', 'first'), player('ben', 'youth'), player('cem', 'women')]

const questionnaire = (id: string, teamId: string): AccountQuestionnaire => ({
  id,
  teamId,
  audience: 'all',
  context: 'TRAINING',
  isEnabled: true,
  isDefault: true,
})
const questionnaires = [questionnaire('q-first', 'first')]

const types = Object.fromEntries(
  ['tactical', 'gym'].map((id) => [id, { id, label: id, activeInAccount: true }]),
) as TrainingWizardProps['sessionTypesMap']

/**
 * The booking starts 30 minutes early and ends 15 late: 08:00 plus 90 minutes is 09:30, and the
 * places are booked until 09:45.
 */
const stored: TrainingSession = {
  id: '7',
  teamId: 'first',
  genericEventId: 'ge-7',
  recurrentEventId: 'tuesdays',
  date: '2024-06-11T08:00:00.000Z',
  duration: 90,
  type: 'gym',
  theme: 'Pressing',
  booking: { locationIds: ['pitch'], startDate: '2024-06-11T07:30:00.000Z', endDate: '2024-06-11T09:45:00.000Z' },
  players: [{ playerId: 'p-ana', status: { status: 'justified_absence' }, duration: 30 }],
  staff: [{ id: 'me' }],
}

/**
 * The timeout fires after the promise callbacks already queued, so the store has worked through an
 * answer before the test goes on.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = async (changes: Partial<TrainingWizardProps> = {}) => {
  const { dao, sent } = createTestClient()
  // Reassigned by handOver, so that later changes build on the props handed over before.
  let props: TrainingWizardProps = {
    ...calls,
    dao,
    acls: [
      {
        accountSubscriptionId: 'A',
        teams: ['first', 'youth'].map((teamId) => ({ teamId, modules: ['training'] })),
      },
    ] as unknown as TrainingWizardProps['acls'],
    visibleTeamIds: ['first', 'youth', 'women'],
    allTeamsPermissionsMap: {},
    allPlayers: players,
    accountQuestionnaires: questionnaires,
    sessionTypesMap: types,
    defaultSessionType: 'tactical',
    currentDate: '2024-06-15',
    calendarDisplay: 'week',
    seasonId: 's24',
    accountSubscriptionId: 'A',
    connectedUserId: 'me',
    locale: 'en-GB',
    sportId: 'football',
    onLazyGetPlayers: async () => players,
    onLazyGetTrainingTypes: async () => undefined,
    onLazyGetQuestionnaires: async () => undefined,
    onLazyGetTaxonomies: async () => ({ taxonomies: [], groups: {} }),
    ...changes,
  }
  const store = createStore(trainingWizardActions, props)
  // Mounting starts the first load; the wait lets its first request reach sent.
  store.mount()
  await settle()
  // Removes the oldest waiting request and answers it, which makes the following one sent[0]. With
  // nothing waiting it only settles.
  const next = async (result: unknown) => {
    sent.shift()?.answer(result)
    await settle()
  }
  const refuse = async (reason?: unknown) => {
    sent.shift()?.refuse(reason)
    await settle()
  }
  return {
    ...store.actions,
    sent,
    next,
    refuse,
    getState: () => store.getView().state,
    getErrors: () => store.getView().errorMap,
    handOver: (handed: Partial<TrainingWizardProps>) => {
      props = { ...props, ...handed }
      // The new props must be in place before the watches run, since these react to what has
      // changed.
      store.setProps(props)
      store.runWatches()
    },
  }
}

const staff = (...ids: string[]) => ({ staffs: ids.map((id) => ({ id, firstName: '', lastName: id })) })

test('a planned training is sent with its players and staff, and the calendar shows its day', async () => {
  // Two teams can have trainings, so teamId stays null until the user picks one.
  const { getState, sent, next, refuse, ...wizard } = await open({ preSelectedUserIds: ['u-ben', 'u-cem'] })
  expect(getState()).toMatchObject({
    informations: { teamId: null, type: 'tactical', duration: 60, staffSelection: 'not_specified' },
    // Only players of teams with trainings.
    selectedPlayersMap: { 'p-ben': true },
  })
  // Sets the team's default questionnaire at once and asks for its staff, which the next answer
  // serves.
  wizard.onFormChange('teamId', 'first')
  expect(getState().informations.questionnaireId).toBe('q-first')
  await next(staff('me', 'lou'))
  wizard.onFormChange('staffSelection', 'all')
  // Typed text: the form keeps '75', the request carries the number 75.
  wizard.onFormChange('duration', '75')
  wizard.onSelectPlayers(['p-ana'])

  wizard.onCreateTraining()
  // A failed creation leaves form and players as entered, and the same action can be repeated.
  await refuse()
  expect(toasts).toEqual(['The session could not be created, please retry. If the error persist contact our support'])
  expect(getState()).toMatchObject({ selectedPlayersMap: { 'p-ana': true }, informations: { duration: '75' } })

  wizard.onCreateTraining()
  expect(sent[0]).toMatchObject({
    request: 'POST /product/football-teams/first/seasons/s24/trainings?durationInSeconds=true',
    body: {
      accountSubscriptionId: 'A',
      teamId: 'first',
      duration: 75,
      staffIds: ['me', 'lou'],
      questionnaireId: 'q-first',
      players: [{ playerId: 'p-ana', status: { status: 'present' } }],
      exerciseVisibility: 'all',
    },
  })
  await next(stored)
  expect(calls.onRefresh).toHaveBeenCalledWith(stored.date)
  expect(calls.onCreateSideEffect).toHaveBeenCalledWith(stored, 'first')
})

test("all staff means the new team's after a change of team, whichever list comes first", async () => {
  const { getState, sent, ...wizard } = await open({ teamId: 'first' })
  // Answered without being removed, so the indexes below count from the opening: 1 is youth, 2 is
  // first, 3 is youth again.
  sent[0].answer(staff('me', 'lou'))
  await settle()
  wizard.onFormChange('staffSelection', 'all')
  wizard.onFormChange('teamId', 'youth')
  wizard.onFormChange('teamId', 'first')
  wizard.onFormChange('teamId', 'youth')
  sent[3].answer(staff('kim'))
  await settle()
  // The older answer for first comes after that for the team now chosen and must be ignored, or me
  // and lou would return.
  sent[2].answer(staff('me', 'lou'))
  await settle()
  expect(getState()).toMatchObject({ availableStaffs: [{ id: 'kim' }], informations: { staffIds: ['kim'] } })
})

test('who is chosen outlives players who come late; loading everything anew takes a new choice back', async () => {
  const { getState, handOver, onSelectPlayers, onRefresh } = await open({ playerId: 'p-ana' })
  onSelectPlayers(['p-ben'])
  // A new array with the same players stands for a list that arrives late.
  handOver({ allPlayers: [...players] })
  expect(getState().selectedPlayersMap).toEqual({ 'p-ben': true })
  // An explicit reload starts over from playerId, so p-ana replaces p-ben.
  await onRefresh()
  expect(getState().selectedPlayersMap).toEqual({ 'p-ana': true })

  const edited = await open({ trainingId: '7', teamId: 'first' })
  await edited.next(stored)
  await edited.next(staff('me'))
  edited.onSelectPlayers(['p-ben'])
  edited.handOver({ allPlayers: [...players] })
  expect(edited.getState().selectedPlayersMap).toEqual({ 'p-ben': true })
})

test('what is entered while everything is loaded anew stays', async () => {
  const edited = await open({ trainingId: '7', teamId: 'first' })
  await edited.next(stored)
  await edited.next(staff('me'))
  // Not awaited: the reload depends on the answers given further down, so waiting here would block
  // the test.
  edited.onRefresh()
  await settle()
  edited.onFormChange('theme', 'Corners')
  await edited.next(stored)
  await edited.next(staff('me'))
  expect(edited.getState().informations.theme).toBe('Corners')

  const created = await open({ templateId: 't' })
  const template = { id: 't', theme: 'Rondo', teamIds: ['first'], questionnaireId: 'q-first' }
  await created.next(template)
  created.onRefresh()
  await settle()
  created.onFormChange('theme', 'Corners')
  // Stored as 'NO_DATA', a decision that neither the template's q-first nor the new questionnaire
  // list may undo.
  created.onFormChange('questionnaireId', null)
  created.onSelectPlayers(['p-ben'])
  created.handOver({ accountQuestionnaires: [...questionnaires] })
  await created.next(template)
  expect(created.getState()).toMatchObject({
    informations: { theme: 'Corners', questionnaireId: 'NO_DATA' },
    selectedPlayersMap: { 'p-ben': true },
  })
})

test('a training that could not be read is not edited', async () => {
  const { getErrors, getState, refuse, next, onInit } = await open({ trainingId: '7', teamId: 'first' })
  await refuse()
  expect([toasts, Boolean(getErrors().onInit)]).toEqual([['Error occurred while getting the data.'], true])
  // Calling onInit again is the retry; once it succeeds the error is gone and the form is filled.
  onInit()
  await settle()
  await next(stored)
  await next(staff('me', 'lou'))
  expect(getErrors().onInit).toBeFalsy()
  expect(getState()).toMatchObject({ informations: { theme: 'Pressing', staffSelection: 'myself', staffIds: ['me'] } })
})

test('a change builds on what is stored by then, and may give up the places that somebody else has booked', async () => {
  const { sent, next, refuse, ...wizard } = await open({ trainingId: '7', teamId: 'first' })
  await next(stored)
  await next(staff('me', 'lou'))
  wizard.onFormChange('date', new Date('2024-06-12T08:00:00.000Z'))
  wizard.onSelectPlayers(['p-ana', 'p-ben'])
  // Saving reads the training again first, so the next answer serves that read and only then does
  // the PUT go out.
  wizard.onEditTraining()
  const [ana] = stored.players ?? []
  await next({ ...stored, players: [{ ...ana, duration: 45 }] })
  // The booking travels as offsets from the new date. p-ana keeps the stored status and the fresh
  // duration of 45 instead of 30, whereas p-ben starts as present.
  expect(sent[0]).toMatchObject({
    request: 'PUT /product/football-teams/first/seasons/s24/trainings/7?durationInSeconds=true',
    body: {
      date: '2024-06-12T08:00:00.000Z',
      recurrentEventId: 'tuesdays',
      booking: { locationIds: ['pitch'], offsetBeforeInMin: 30, offsetAfterInMin: 15 },
      players: [
        { playerId: 'p-ana', status: { status: 'justified_absence' }, duration: 45 },
        { playerId: 'p-ben', status: { status: 'present' } },
      ],
    },
  })
  await refuse(new ConflictError('Error HTTP 409'))
  expect(calls.onUpdateDone).not.toHaveBeenCalled()
  vi.mocked(alert)
    .mock.lastCall?.[2]?.find(({ text }) => text === 'Update anyway')
    ?.onPress?.()
  // Updating anyway also reads the training once more before it is sent without the booking.
  await next(stored)
  expect(sent[0].body).toMatchObject({ booking: null })
  const moved = { ...stored, date: '2024-06-12T08:00:00.000Z' }
  await next(moved)
  expect(calls.onUpdateDone).toHaveBeenCalled()
  // Both days are passed on because the training has left one and joined the other.
  expect(calls.onRefresh).toHaveBeenCalledWith(moved.date, stored.date)
  expect(calls.onUpdateSideEffect).toHaveBeenCalledWith(moved)
})

test('a template fills the form anew; who is convened stays', async () => {
  const { getState, handOver, next, sent, ...wizard } = await open()
  wizard.onFormChange('location', 'Pitch 2')
  wizard.onSelectPlayers(['p-ana'])
  handOver({ templateId: 't' })
  await settle()
  expect(sent[0].request).toBe('GET /product/account-subscriptions/A/training-templates/t')
  // women cannot have trainings, so youth, the next in the list, is taken. The duration of 10
  // comes out as 15.
  await next({ id: 't', theme: 'Rondo', type: 'gym', teamIds: ['women', 'youth'], duration: 10 })
  expect(getState()).toMatchObject({
    informations: { theme: 'Rondo', type: 'gym', teamId: 'youth', duration: 15, questionnaireId: 'NO_DATA' },
    selectedPlayersMap: { 'p-ana': true },
  })
  // The template replaces the form instead of being merged into it, so the earlier location is
  // gone.
  expect(getState().informations.location).toBeUndefined()
})

test('the temporal context that suits the date is proposed', async () => {
  const tag = (id: string, groupId: string, isAccount = true) => ({ id, value: id, groupId, isAccount })
  const taxonomies = [tag('md-1', 'training-context'), tag('md-2', 'training-context'), tag('press', 'theme')]
  const { getState, next, sent, ...wizard } = await open({
    teamId: 'first',
    // 'off' does not belong to the account and must not be offered.
    onLazyGetTaxonomies: async () => ({ taxonomies: [...taxonomies, tag('off', 'theme', false)], groups: {} }),
  })
  expect(getState().tagsOptions).toEqual([{ value: 'press', label: 'press', groupId: 'others' }])
  // The staff request was sent first; once it is answered, the recommendation is sent[0].
  await next(staff())
  expect(sent[0].request).toContain('/football-teams/first/seasons/s24/training-tags-recommendation?date=2024-06-1')
  await next(['md-2', 'unknown'])
  expect(getState().informations.temporalTagIds).toEqual(['md-2'])
  wizard.onFormChange('date', new Date('2024-06-16T08:00:00.000Z'))
  await next(['md-1'])
  expect(getState().informations.temporalTagIds).toEqual(['md-1'])
  wizard.onFormChange('date', new Date('2024-06-17T08:00:00.000Z'))
  // Picked while the recommendation for the new date is still on its way; the late answer must not
  // overwrite it.
  wizard.onFormChange('temporalTagIds', ['md-2'])
  await next(['md-1'])
  expect(getState().informations.temporalTagIds).toEqual(['md-2'])
})

test('the wanted kind of session is chosen even when the kinds come late', async () => {
  // Without any kinds 'gym' cannot be confirmed, so the wish has to outlast the opening, or
  // 'tactical' would win later.
  const { getState, handOver } = await open({ type: 'gym', sessionTypesMap: {}, defaultSessionType: null })
  handOver({ sessionTypesMap: types, defaultSessionType: 'tactical' })
  expect(getState().informations.type).toBe('gym')
})

// Each row gives what the colleague saved and what the sent body must then contain. Fields the
// user left alone follow the colleague, edited ones follow the user. In the second row p-ana
// disappears because the colleague took that player out, while the user's addition p-ben stays.
// Exercises added on both sides are joined.
test.each<[string, Partial<TrainingSession>, object]>([
  ['has named it anew', { theme: 'Finishing' }, { theme: 'Finishing', duration: 75, staffIds: ['me', 'lou'] }],
  [
    'has taken a player out',
    { players: [] },
    { theme: 'Pressing', players: [{ playerId: 'p-ben', status: { status: 'present' } }] },
  ],
  ['hides the exercises', { exerciseVisibility: 'coach' }, { exerciseVisibility: 'coach', duration: 75 }],
  [
    'has added an exercise',
    { exercises: [{ id: 'rondo', order: 0 }] },
    { exercises: [{ id: 'own' }, { id: 'rondo' }] },
  ],
])('what a colleague saved since the wizard was opened stays: he %s', async (_what, changes, saved) => {
  const { sent, next, ...wizard } = await open({ trainingId: '7', teamId: 'first' })
  await next(stored)
  await next(staff('me', 'lou', 'kim'))
  wizard.onFormChange('duration', '75')
  wizard.onUpdateStaffIds(['me', 'lou'])
  wizard.onSelectPlayers(['p-ana', 'p-ben'])
  wizard.onSelectedExercisesChange([{ id: 'own', order: 0 }])
  wizard.onEditTraining()
  // Answers the read before saving; its differences from stored are the colleague's changes.
  await next({ ...stored, ...changes })
  expect(sent[0].body).toMatchObject(saved)
})
