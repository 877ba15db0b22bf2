/*
 * Runs two scouting stores, that of a shown event and that of the wizard, against a test client
 * whose requests stay open until a test answers them. A test mounts a store, answers what is in
 * `sent` by hand or through `answerAll`, and then checks the state, the request bodies or the
 * mocked callbacks. Several tests unmount while a request is still open, to prove that the work
 * goes on to its end after the screen is left. The mocks in `calls` are shared by the tests, so
 * they are cleared before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { type ScoutingEventProps, scoutingEventCtx } from './event/scoutingEventStore'
import { type ScoutEventWizardProps, scasActions } from './wizard/scoutEventWizardStore'

/**
 * The scout 'me' is also the connected user in `openWizard`. That lets the last test replace him
 * with 'successor' and see that 'colleague' keeps his place.
 */
const record: ScoutEvent = {
  event: { id: 'ev-1', title: 'Watch no. 9', startDate: '2024-06-14T18:00:00Z', endDate: '2024-06-14T20:00:00Z' },
  reportType: 'video',
  level: 'senior',
  scouts: [{ id: 'me' }, { id: 'colleague' }],
  observedPlayers: [{ id: 'p-1', lastName: 'Nine' }],
}

/**
 * A timeout fires after the promise callbacks already queued, so a store has taken in an answer
 * and sent its next request by the time this resolves.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const loadNothing = async () => undefined
const calls = {
  onRefresh: vi.fn(),
  onSetScoutingEventViewState: vi.fn(),
  onSetReloadQuestionnaireState: vi.fn(),
  onSetReloadScoutedPlayers: vi.fn(),
  onSetReloadGame: vi.fn(),
  onUpdateSideEffect: vi.fn(),
}
// The mocks live as long as the module. Without this, a call made in an earlier test would count
// in `not.toHaveBeenCalled` at the end of the last one.
beforeEach(() => vi.clearAllMocks())

/** What the service says to each request, by its end. */
const answers: [string, unknown][] = [
  ['/events/ev-1', record],
  ['/games/g-1', { event: { id: 'g-1' }, eventId: 'ge-1', context: 'scouting', teams: {}, info: {} }],
  ['/calendars', { permissions: {} }],
  ['/list-v2', { items: [{ id: 'usual' }] }],
]

/**
 * A new client for each call keeps the requests of one test out of the queue of the next.
 */
const createService = () => {
  const { dao, sent } = createTestClient()
  // Answers until nothing is left to answer. The wait before the loop lets the first requests go
  // out, and the one after each answer lets follow-up requests join `sent` before its length is
  // tested again.
  const answerAll = async () => {
    await settle()
    while (sent.length > 0) {
      const { request, answer } = sent.shift() as (typeof sent)[number]
      // The first pair whose end fits wins. A request without a pair is answered with `undefined`
      // instead of staying open, so the store isn't left waiting for it.
      answer(answers.find(([end]) => request.endsWith(end))?.[1])
      await settle()
    }
  }
  return { dao, sent, answerAll }
}

test('an event is shown without the permissions to change it, and tells its status after it was left', async () => {
  const { dao, answerAll } = createService()
  const { actions, getView, mount, unmount } = createStore(scoutingEventCtx, {
    ...calls,
    dao,
    accountSubscriptionId: 'acc',
    eventId: 'ev-1',
    scoutingEventNavigator: { reload: false },
    onRemoveSnapshotMapItem: loadNothing,
    // The refused permissions must not count as a failed start: the event is still expected in the
    // state, and `onInit` without an error.
    onLazyGetUserCalendarPermissions: () => Promise.reject(new Error('503')),
    onLazyGetScoutingPlayerStatuses: loadNothing,
    onGetUsersStatuses: loadNothing,
    onLazyGetEntitiesAdditionalsData: loadNothing,
    onGetPerfbiSnapshots: loadNothing,
  } as unknown as ScoutingEventProps)
  mount()
  await answerAll()
  expect(getView().state.scoutEvent?.event.id).toBe('ev-1')
  expect(getView().errorMap.onInit).toBeUndefined()

  const onStatus = vi.fn()
  PubSub.addListener(PubSubMessageType.AssignationStatus, 'calendar', onStatus)
  // The request starts while the store is mounted and is answered after `unmount`, so the listener
  // can hear of the status only if the store still publishes it then.
  actions.onPatchAssignmentStatus('taskStatus', 'done')
  unmount()
  await answerAll()
  PubSub.removeListener(PubSubMessageType.AssignationStatus, 'calendar')
  expect(onStatus).toHaveBeenCalledWith({ eventId: 'ev-1', key: 'taskStatus', value: 'done' })
})

/**
 * Returns a wizard that has finished loading, with `sent` empty again. A new event needs an
 * explicit `null`, because leaving the argument out or passing `undefined` brings in the default
 * 'ev-1'.
 */
const openWizard = async (gameGroupingId?: string, assignationId: string | null = 'ev-1') => {
  const { dao, sent, answerAll } = createService()
  const store = createStore(scasActions, {
    ...calls,
    dao,
    accountSubscriptionId: 'acc',
    gameGroupingId,
    assignationId,
    connectedUserId: 'me',
    selectionMap: {},
    onLazyGetCountries: loadNothing,
    onLazyGetUsersAdditionnalData: loadNothing,
  } as unknown as ScoutEventWizardProps)
  store.mount()
  await answerAll()
  return { ...store, sent, answerAll }
}

test('a scout is sent to the game although the answer of an earlier try was lost and the wizard left', async () => {
  const { actions, sent, unmount } = await openWizard('g-1', null)
  actions.onDone()
  await settle()
  unmount()
  await settle()
  // Entries aren't shifted off in this test, so the indices follow the order of sending: 0 is the
  // refused fork, 1 is answered with a game that has the scouting context already, and 2 saves the
  // event. The `eventId` 'copy' of that game becomes the `parentId` of the save.
  expect(sent[0].request).toMatch(/fork$/)
  sent[0].refuse({ status: 400 })
  await settle()
  sent[1].answer({ event: { id: 'g-1' }, eventId: 'copy', teams: {}, info: { contexts: ['official', 'scouting'] } })
  await settle()
  expect(sent[2].body).toMatchObject({ parentId: 'copy', scoutingEventType: 'game' })
})

test.each([
  ['a new event', null, 'usual'],
  ['an event that was saved without one', 'ev-1', null],
])('%s (%j) begins with the form %j', async (_, eventId, questionnaireId) => {
  // The preference has to be in place before the wizard opens, as the form is chosen while it
  // loads. It may fill in a new event, but an event saved without a form must keep `null`.
  vi.spyOn(userPreferences, 'get').mockReturnValue('usual')
  const { getView } = await openWizard(undefined, eventId)
  vi.restoreAllMocks()
  expect(getView().state.informations.questionnaireId).toBe(questionnaireId)
})

test('a reload of the wizard begins anew', async () => {
  const { actions, getView, answerAll } = await openWizard()
  actions.onFormChange('title', 'Other')
  actions.onSelectPlayers([{ id: 'p-2' }])
  expect(getView().state.isEdited).toBe(true)
  actions.onRefresh()
  await answerAll()
  const { informations, selectedPlayersMap, isEdited } = getView().state
  expect([informations.title, Object.keys(selectedPlayersMap), isEdited]).toEqual(['Watch no. 9', ['p-1'], false])

  // The other order: the title is entered while the reload is still open, and the record's 'Watch
  // no. 9' must not overwrite it when the answer comes.
  actions.onRefresh()
  actions.onFormChange('title', 'Entered meanwhile')
  await answerAll()
  expect(getView().state.informations.title).toBe('Entered meanwhile')
})

// The screen of a game wouldn't take the record, which would then grow old.
test.each([
  [undefined, { reload: false, data: record }],
  ['g-1', { reload: true, data: null }],
])('a changed event, of game %s, is told after the wizard was left', async (gameGroupingId, viewState) => {
  const { actions, sent, answerAll, unmount } = await openWizard(gameGroupingId)
  actions.onFormChange('scoutId', 'successor')
  actions.onFormChange('level', undefined)
  actions.onDone()
  await settle()
  // Somebody else has renamed it meanwhile.
  sent.shift()?.answer({ ...record, event: { ...record.event, title: 'Watch no. 10' } })
  await settle()
  // Fields that weren't touched come from the record just fetched, hence 'Watch no. 10', while the
  // changed ones come from the form. 'me' gives way to 'successor', and the cleared level is
  // expected as an explicit `null`.
  expect(sent[0].body).toMatchObject({ scouts: ['successor', 'colleague'], title: 'Watch no. 10', level: null })
  unmount()
  await answerAll()
  expect(calls.onRefresh).toHaveBeenCalledWith(record.event.startDate, record.event.startDate)
  expect(calls.onSetScoutingEventViewState).toHaveBeenCalledWith(viewState)
  expect(calls.onUpdateSideEffect).not.toHaveBeenCalled()
})
