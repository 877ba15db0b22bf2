/*
 * Drives the wizard's store without a screen, against a test client that records requests and lets
 * each test answer or refuse them. The helper `open` builds the props, mounts the store and
 * returns its actions together with `sent`, the list of requests. Tests address requests by their
 * position, so an additional request in the store would shift the indexes. After each answer a
 * test has to wait with `settle` before it looks at the state.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import type { TypesByAccount } from './playerSessionWizardRules'
import { configPlayerSessionWizard, type PlayerSessionWizardProps } from './playerSessionWizardStore'

/**
 * Emptied in place before each test, because the callbacks below keep pushing to this same array.
 */
const toasts: string[] = []
setGlobalConfig({ notifyError: (text) => toasts.push(text), notifySuccess: (text) => toasts.push(text) })

const calls = {
  onLeave: vi.fn(),
  onUpdateSideEffect: vi.fn(),
  onCreateSideEffect: vi.fn(),
  onRefresh: vi.fn(),
  onSetTrainingViewState: vi.fn(),
}
beforeEach(() => {
  vi.clearAllMocks()
  userPreferences.init()
  toasts.length = 0
})

const useTypes = (...ids: string[]): TypesByAccount[string] => ({
  defaultSessionType: null,
  sessionTypesMap: Object.fromEntries(ids.map((id) => [id, { id, label: id, activeInAccount: true }])),
})
/**
 * Account A uses both types and B only 'individual', so 'gym' can't survive a move from A to B.
 */
const types: TypesByAccount = { A: useTypes('gym', 'individual'), B: useTypes('individual') }

const questionnaire = (id: string, teamId: string): AccountQuestionnaire => ({
  id,
  teamId,
  audience: 'all',
  context: 'TRAINING',
  isEnabled: true,
  isDefault: true,
})

/**
 * It has no questionnaire, so opening it asks for no participations and the positions in `sent`
 * count only reads and saves of the session.
 */
const stored: TrainingSession = {
  id: '7',
  teamId: 'first',
  date: '2024-06-11T08:00:00.000Z',
  duration: 45,
  type: 'gym',
  exercises: [{ id: 'ex-1', order: 1, duration: 600 }],
  players: [{ playerId: 'p-me', status: { status: 'justified_absence' } }],
}

/**
 * A timer fires after the promise callbacks that are already queued, so a chain of awaits can
 * finish first.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * The player may record sessions for `teamIds` only, although three teams are visible. One id
 * makes the store choose that team, two leave the choice open.
 */
const open = async (teamIds: string[], changes: Partial<PlayerSessionWizardProps> = {}) => {
  const { dao, sent } = createTestClient()
  let props: PlayerSessionWizardProps = {
    ...calls,
    dao,
    visibleTeamIds: ['first', 'youth', 'other'],
    allTeamsPermissionsMap: Object.fromEntries(
      teamIds.map((id) => [id, { player_sessions: true }]),
    ) as unknown as PlayerSessionWizardProps['allTeamsPermissionsMap'],
    teamAccountSubscriptionMap: { first: 'A', youth: 'B' },
    playerSessionTypesAccountMap: types,
    // Types and questionnaires come from callbacks that send nothing, which keeps them out of
    // `sent`.
    onLazyGetPlayerSessionTypes: async () => undefined,
    onGetPlayerSessionTypes: async () => undefined,
    accountQuestionnaires: [],
    onLazyGetQuestionnaires: async () => undefined,
    currentDate: '2024-06-15',
    calendarDisplay: 'week',
    seasonId: 's24',
    connectedPlayerId: 'p-me',
    locale: 'en-GB',
    ...changes,
  }
  const store = createStore(configPlayerSessionWizard, props)
  store.mount()
  await settle()
  // Stands in for a new render: the props are replaced first, then the watches compare them with
  // the former ones.
  const change = (next: Partial<PlayerSessionWizardProps>) => {
    props = { ...props, ...next }
    store.setProps(props)
    store.runWatches()
  }
  const getForm = () => store.getView().state.informations
  return { ...store, sent, change, getForm }
}

test('the only team and the last type are chosen; the session is for the player alone', async () => {
  // Has to be set before the store opens, since the initial state reads the remembered type.
  userPreferences.prefs = { 'mobile.app.training.session_type': 'gym' }
  const { actions, sent, getForm } = await open(['first'])
  expect(getForm()).toMatchObject({ teamId: 'first', type: 'gym', duration: 60 })
  // The field hands over text, while the request below must carry the number 75.
  actions.onFormChange('duration', '75')
  actions.onCreatePlayerSession()
  // Without a template or a stored session nothing is read on opening, so the creation is the
  // first request.
  expect(sent[0]).toMatchObject({
    request: 'POST /product/football-teams/first/seasons/s24/trainings?durationInSeconds=true',
    body: {
      isPlayerSession: true,
      duration: 75,
      accountSubscriptionId: 'A',
      players: [{ playerId: 'p-me', status: { status: 'present' } }],
    },
  })
  sent[0].answer(stored)
  await settle()
  expect(calls.onRefresh).toHaveBeenCalledWith(stored.date)
  expect(calls.onCreateSideEffect).toHaveBeenCalledWith(stored, 'first')
})

test("another team brings its own form, and a type that its account doesn't use makes way", async () => {
  const { actions, change, getForm } = await open(['first', 'youth'])
  expect(getForm()).toMatchObject({ teamId: null, type: null })
  // The questionnaires must be there before the team is chosen, as a team change picks one only
  // from a filled list.
  change({ accountQuestionnaires: [questionnaire('q-first', 'first'), questionnaire('q-youth', 'youth')] })
  actions.onFormChange('teamId', 'first')
  actions.onFormChange('type', 'gym')
  expect(getForm()).toMatchObject({ type: 'gym', questionnaireId: 'q-first' })
  actions.onFormChange('teamId', 'youth')
  expect(getForm()).toMatchObject({ type: 'individual', questionnaireId: 'q-youth' })
})

test("a coach's changes since the player opened his session stay, and its page loads it anew", async () => {
  const { actions, sent } = await open(['first'], { playerSessionId: '7', teamId: 'first' })
  sent[0].answer(stored)
  await settle()
  actions.onFormChange('duration', '60')
  actions.onEditPlayerSession()
  const exercises = [{ id: 'ex-1', order: 0, duration: 900 }]
  // This answers the read that precedes each save. Theme and exercises differ from the opened
  // session, the duration doesn't, so the update must join them with the 60 entered here.
  sent[1].answer({ ...stored, theme: 'Pool', exercises })
  await settle()
  expect(sent[2].body).toMatchObject({
    duration: 60,
    theme: 'Pool',
    players: [{ playerId: 'p-me', status: { status: 'justified_absence' } }],
    exercises: [{ id: 'ex-1', duration: 900 }],
  })
  sent[2].answer(stored)
  await settle()
  expect(calls.onSetTrainingViewState).toHaveBeenLastCalledWith({ reload: true })
  expect(calls.onUpdateSideEffect).toHaveBeenCalled()
})

test('what is entered while the session is loaded anew stays', async () => {
  const { actions, sent, getForm } = await open(['first'], { playerSessionId: '7', teamId: 'first' })
  sent[0].answer(stored)
  await settle()
  actions.onRefresh()
  // Entered after the refresh has begun and before its answer, so the answer must not replace it.
  actions.onFormChange('theme', 'Pool')
  sent[1].answer(stored)
  await settle()
  expect(getForm().theme).toBe('Pool')

  const created = await open(['first'], { templateId: 't', accountSubscriptionId: 'A' })
  const template = { id: 't', theme: 'Gym', type: 'gym', teamIds: ['first'] }
  created.sent[0].answer(template)
  await settle()
  created.actions.onFormChange('theme', 'Pool')
  // Makes the refresh fail at the types, which leads to the retry. The template is then read a
  // second time and must leave the entered theme alone.
  created.change({ onGetPlayerSessionTypes: () => Promise.reject() })
  await created.actions.onRefresh()
  // The error's retry.
  created.actions.onInit()
  created.sent[1].answer(template)
  await settle()
  expect(created.getForm().theme).toBe('Pool')
})

test("a session that can't be read is not replaced by an empty one", async () => {
  const { actions, sent, getView } = await open(['first'], { playerSessionId: '7', teamId: 'first' })
  sent[0].refuse()
  await settle()
  expect(getView().errorMap.onInit).toBeTruthy()
  await actions.onEditPlayerSession()
  // The one request is the refused read: the save stops before it sends anything.
  expect(sent).toHaveLength(1)
})
