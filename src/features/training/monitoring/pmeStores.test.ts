/*
 * Runs the stores of the screen and the wizard without React, against a client that records
 * requests and lets each test answer or refuse them. openScreen and openWizard mount a store with
 * default props and wait for its first load. The tests then call actions, answer the entries of
 * sent in order, and check the state, the bodies sent and the calls to the surroundings.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import type { MonitoringEventRecord } from './monitoringRecords'
import { configPme, type PmeProps } from './pmeStore'
import { configPmeWizard, type PmeWizardProps } from './wizard/pmeWizardStore'

const toasts: string[] = []
// Errors and successes land in one list, so a test sees every message of either kind.
setGlobalConfig({ notifyError: (text) => toasts.push(text), notifySuccess: (text) => toasts.push(text) })

const event: MonitoringEventRecord = {
  id: '901',
  eventId: 'ge-901',
  teamId: 'A',
  title: 'Morning check',
  date: '2024-06-12T05:00:00.000Z',
  visibleToPlayers: true,
}
/**
 * Shared by both stores and by all tests, so they are cleared before each one.
 */
const calls = {
  onSetPlayerMonitoringViewState: vi.fn(),
  onRefresh: vi.fn(),
  onGoBack: vi.fn(),
  onLeave: vi.fn(),
  onCreateSideEffect: vi.fn(),
  onUpdateSideEffect: vi.fn(),
}
beforeEach(() => {
  vi.clearAllMocks()
  // Emptied in place, because the callbacks given to setGlobalConfig hold on to this very array.
  toasts.length = 0
})

/**
 * A timer fires after the pending promise callbacks, so a chain started by an answer has run
 * through by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const nothing = async () => undefined

/**
 * Without data nothing is handed over, and the store has to request the event.
 */
const openScreen = async (data?: MonitoringEventRecord) => {
  const { dao, sent } = createTestClient()
  const props: PmeProps = {
    ...calls,
    dao,
    teamId: 'A',
    monitoringEventId: '901',
    isCoach: true,
    seasonId: 's24',
    locale: 'en-GB',
    playerMonitoringNavigator: { reload: false, data },
    reloadQuestionnaire: null,
    onRemoveEventWithEventId: nothing,
    onLazyGetMonitoringEventTypes: nothing,
    onGetMonitoringEventTypes: nothing,
  }
  const store = createStore(configPme, props)
  store.mount()
  await settle()
  return { ...store, sent }
}

test('the screen takes the event that the wizard has saved, and only that one', async () => {
  const saved = await openScreen(event)
  // No request is sent, since the handed-over id matches the open 901.
  expect([saved.sent, saved.getView().state.pmeEvent]).toEqual([[], event])
  expect(calls.onSetPlayerMonitoringViewState).toHaveBeenCalledWith({ reload: false, data: null })

  const other = await openScreen({ ...event, id: '902' })
  expect(other.sent[0].request).toBe('GET /product/teams/A/seasons/s24/monitoring-events/901')
  other.sent[0].refuse()
  await settle()
  expect(other.getView().errorMap.onInit).toBeTruthy()
  // onInit fails along with onGetPme, yet the user gets a single message.
  expect(toasts).toEqual(['We are unable to retrieve your event'])
})

test('players see an event once the back end has said so; a deleted series takes the calendar to its day', async () => {
  const { actions, sent, getView } = await openScreen(event)
  // Not awaited, as the promise stays open until the test answers. In between the old value must
  // still show.
  actions.onPatchPmeInfo(false)
  expect(getView().state.pmeEvent?.visibleToPlayers).toBe(true)
  sent[0].answer(null)
  await settle()
  expect(getView().state.pmeEvent?.visibleToPlayers).toBe(false)

  actions.onDeleteFuturePme('mornings')
  sent[1].answer(null)
  await settle()
  expect(calls.onRefresh).toHaveBeenCalledWith(event.date)
  expect(calls.onGoBack).toHaveBeenCalled()
})

const openWizard = async (changes: Partial<PmeWizardProps>) => {
  const { dao, sent } = createTestClient()
  // The changes come last and override the defaults. Only team A has the monitoring module, though
  // B is visible as well.
  const props: PmeWizardProps = {
    ...calls,
    dao,
    acls: [
      { accountSubscriptionId: 'S', teams: [{ teamId: 'A', modules: ['monitoring_player'] }] },
    ] as unknown as PmeWizardProps['acls'],
    visibleTeamIds: ['A', 'B'],
    accountSubscriptionId: 'S',
    seasonId: 's24',
    allPlayers: ['A', 'B'].map((teamId) => ({
      playerId: `p-${teamId}`,
      userId: `u-${teamId}`,
      firstName: '',
      lastName: '',
      teams: [{ teamId }],
    })),
    accountQuestionnaires: [],
    currentDate: '2024-06-12',
    calendarDisplay: 'week',
    onLazyGetPlayers: nothing,
    onLazyGetMonitoringEventTypes: nothing,
    onGetMonitoringEventTypes: nothing,
    onLazyGetQuestionnaires: nothing,
    ...changes,
  }
  const store = createStore(configPmeWizard, props)
  store.mount()
  await settle()
  return { ...store, sent }
}

test("a new event convenes whom the calendar had chosen, and the calendar, the screen's hand-over and the screen follow", async () => {
  const { actions, sent } = await openWizard({ preSelectedUserIds: ['u-A', 'u-B'] })
  actions.onCreatePme()
  // User ids turn into player ids, and u-B is dropped because p-B plays in team B while the event
  // goes to A.
  expect(sent[0].body).toMatchObject({ teamId: 'A', players: ['p-A'], accountSubscriptionId: 'S' })
  sent[0].answer(event)
  await settle()
  // Vitest numbers calls across all mocks, so the three numbers must already be ascending to equal
  // their sorted copy. The calendar comes first, then the hand-over, then the screen.
  const order = [calls.onRefresh, calls.onSetPlayerMonitoringViewState, calls.onCreateSideEffect].map(
    (call) => call.mock.invocationCallOrder[0],
  )
  expect(order).toEqual([...order].sort((one, other) => one - other))
  expect(calls.onSetPlayerMonitoringViewState).toHaveBeenCalledWith({ reload: false, data: event })
})

test("an event that can't be read is not replaced by an empty one", async () => {
  const { actions, sent, getView } = await openWizard({ pmeId: '901', teamId: 'A' })
  sent[0].refuse()
  await settle()
  expect(getView().errorMap.onInit).toBeTruthy()
  // With the load refused, saving must send nothing: sent still holds just the refused request.
  await actions.onEditPme()
  expect(sent).toHaveLength(1)
})

test('what is entered while the event is loaded anew stays', async () => {
  const { actions, sent, getView } = await openWizard({ pmeId: '901', teamId: 'A' })
  sent[0].answer(event)
  await settle()
  // The refresh is still open when the title is typed. Its answer brings back 'Morning check',
  // which must not overwrite 'Wellness'.
  actions.onRefresh()
  actions.onFormChange('title', 'Wellness')
  sent[1].answer(event)
  await settle()
  expect(getView().state.informations.title).toBe('Wellness')
})

// Each row holds what a colleague changed meanwhile and what the save must then contain. In the
// second, p-A was convened on opening and is still selected here, but the colleague removed it, so
// only p-new remains.
test.each<[string, Partial<MonitoringEventRecord>, object]>([
  ['renames the event', { title: 'Wellness' }, { title: 'Wellness', players: ['p-A', 'p-new'] }],
  ['takes a player out', { playerInfos: {} }, { title: 'Morning check', players: ['p-new'] }],
  ['moves it', { date: '2024-06-13T05:00:00.000Z' }, { date: '2024-06-13T05:00:00.000Z' }],
])('a colleague %s while a description and a player are added here', async (_what, changes, saved) => {
  const opened = { ...event, playerInfos: { 'p-A': { id: 'u-A' } } }
  const { actions, sent } = await openWizard({ pmeId: '901', teamId: 'A' })
  sent[0].answer(opened)
  await settle()
  actions.onFormChange('description', 'Before breakfast')
  actions.onSelectPlayers(['p-A', 'p-new'])
  // Saving first reads the event again, as sent[1], and merges the edits made here into it;
  // sent[2] is the save itself.
  actions.onEditPme()
  sent[1].answer({ ...opened, ...changes })
  await settle()
  expect(sent[2].body).toMatchObject({ description: 'Before breakfast', ...saved })
  sent[2].answer({ ...opened, ...changes })
  await settle()
  // The calendar still shows it on the day that was opened.
  expect(calls.onRefresh).toHaveBeenLastCalledWith(changes.date ?? event.date, event.date)
})
