/*
 * Checks which screen a tapped notification opens and which live updates it sets off, by sending
 * made-up notifications through `onReceiveNotificationNavigate`. A fake navigator writes the name
 * and parameters of each dispatched screen into `opened`, while the mocks in `updates` count the
 * callbacks. `tap` lays a case's data and account fields over defaults, so that a case names just
 * what matters to it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Navigation } from '#/navigation/Navigation'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { onReceiveNotificationNavigate } from './notificationRouting'

/** What was opened: the screens' names and parameters. */
let opened: unknown[] = []
const updates = { onRefresh: vi.fn(), onRemoveEventWithEventId: vi.fn(), onSetReloadSnapshots: vi.fn() }

// `opened` and the mocks are shared, so without this a case would also see the screens and calls
// of the one before it.
beforeEach(() => {
  opened = []
  vi.clearAllMocks()
  Navigation.setNavigator({
    isReady: () => true,
    getRootState: () => ({ routes: [{ name: 'Home' }] }),
    dispatch: ({ payload }: { payload: { name: string; params: object } }) =>
      opened.push([payload.name, payload.params]),
  } as never)
})

const account = { featureAccess: defaultAppConfiguration, profileUserType: 'coach' as const, lockerModeEnabled: false }
/**
 * Copies each level down to the flag, which leaves the shared defaults unchanged for the other
 * tests.
 */
const withSnapshots = {
  ...account,
  featureAccess: { ...defaultAppConfiguration, feature: { ...defaultAppConfiguration.feature, snapshot: true } },
}
/**
 * The `false` says that no live update has run for this notification yet, so each tap performs it
 * too.
 */
const tap = (categoryId: string, data: object, user: typeof account | object = account) =>
  onReceiveNotificationNavigate({ data: { categoryId, ...data } }, updates, false, { ...account, ...user })

test.each([
  ['game', ['LegacyGame', { gameId: '7', teamId: '100' }]],
  ['training', ['Training', { trainingId: '7', teamId: '100' }]],
  ['playersession', ['PlayerSession', { playerSessionId: '7', teamId: '100' }]],
  ['event', ['ExtraEvent', { eventId: '7' }]],
  ['playermonitoring', ['Pme', { monitoringEventId: '7', teamId: '100' }]],
  ['scoutingevent', ['ScoutingEvent', { eventId: '7' }]],
  ['gamev2', undefined],
  ['birthday', undefined],
])('an event of type %s', (eventType, screen) => {
  // The back end may send numbers, but only texts tell screens apart.
  expect(tap('open_event', { eventType, eventId: 7, teamId: 100, eventDate: '2026-01-05T18:00:00Z' })).toBe(!!screen)
  expect(opened).toEqual(screen ? [screen] : [])
  // The refresh comes before the routing and doesn't look at the type, so it happens for
  // `birthday` as well.
  expect(updates.onRefresh).toHaveBeenCalledExactlyOnceWith('2026-01-05T18:00:00Z')
})

test.each([
  ['training', undefined, 'coach', 'QuestionnaireAnswering'],
  ['gamev2', 'performance', 'coach', 'QuestionnaireAnswering'],
  ['gamev2', 'scouting', 'coach', 'QuestionnairePlayerAnswersGrid'],
  ['scoutingevent', undefined, 'coach', 'QuestionnairePlayerAnswersGrid'],
  ['scoutingevent', undefined, 'player', undefined],
])('a questionnaire of %s, %s, for a %s', (eventType, context, profileUserType, screen) => {
  // The number 3 is expected back as the text '3', because the payload turns its values into
  // texts.
  const parent = { id: 3, type: 'game', label: 'Derby' }
  const data = {
    id: 'e1',
    date: '2026-01-05',
    eventType,
    context,
    teamId: 't',
    phase: 'PRE',
    questionnaireId: 'q',
    parent,
  }
  // A player gets true for a scouting event although no screen opens.
  expect(tap('start_questionnaire', data, { profileUserType })).toBe(true)
  const eventInfo = {
    eventId: 'e1',
    questionnaireEventId: 'e1',
    gameContext: context,
    type: eventType,
    date: '2026-01-05',
    label: 'Derby',
    parent: { genericEventId: '3', type: 'game' },
  }
  // The form of another event is another screen.
  const parameters = { eventId: 'e1', eventInfo, teamId: 't', phase: 'PRE', questionnaireId: 'q' }
  expect(opened).toEqual(screen ? [[screen, parameters]] : [])
})

test.each(['../admin', 'a/b', '..', '%2e%2e', 'a?b=1', 'a#b', 'a\\b', '.\t.', { id: 1 }])(
  'the id %j opens nothing',
  (id) => {
    expect(tap('open_event', { eventType: 'training', eventId: id, teamId: '1' })).toBe(false)
    // The event's own id is fine here; the parent's bad one is enough to discard the payload.
    expect(tap('open_answers', { eventType: 'training', eventId: '1', parent: { id } })).toBe(false)
    // With the feature switched on, the id is what remains to make this false.
    expect(tap('open_dashboard_snapshot', { id }, withSnapshots)).toBe(false)
    expect(opened).toEqual([])
  },
)

test('a snapshot opens for those who may see it; the others’ lists load anew all the same', () => {
  // The title may hold '/' and '?', since it isn't among the fields checked as parts of a path.
  const data = { id: 's1', snapshotTitle: 'Sprint 1/2?' }
  expect(tap('open_dashboard_snapshot', data)).toBe(false)
  expect(tap('open_dashboard_snapshot', data, withSnapshots)).toBe(true)
  expect(opened).toEqual([['PerfbiSnapshotViewer', { snapshotId: 's1', label: 'Sprint 1/2?' }]])
  expect(updates.onSetReloadSnapshots).toHaveBeenCalledTimes(2)
})

test('what has no screen of its own', () => {
  expect(tap('event_deleted', { eventId: 5 })).toBe(true)
  expect(updates.onRemoveEventWithEventId).toHaveBeenCalledExactlyOnceWith('5')
  expect(tap('messages', {})).toBe(false)
  expect(onReceiveNotificationNavigate({}, updates, false, account)).toBe(false)
  expect(tap('open_answers', { eventId: '1', eventType: 'training' }, { lockerModeEnabled: true })).toBe(true)
  expect(opened).toEqual([])
})
