/*
 * Drives the user calendar's store through its actions and checks its state, the requests it sends
 * and the preferences it saves. The API client is a test double: requests pile up in `sent`, and
 * each test answers or refuses them by hand, which lets it decide what arrives late. The usual
 * path is to open a store, start an action, answer its request and only then await the action. The
 * clock is fixed, while the client and the preferences are shared and reset before each test.
 */
import dayjs from 'dayjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { userPreferences } from '#/session/PreferenceManager'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { createEvent } from './testEvents'
import { configUserCalendar, DISPLAY_PREFERENCE, FILTERS_PREFERENCE, type UserCalendarProps } from './userCalendarStore'

// Days begin at midnight in Paris, which in summer is 22:00 UTC on the day before. That is why the
// week of Monday 10 June starts at 2024-06-09T22:00 in the requests below.
process.env.TZ = 'Europe/Paris'
/**
 * A Wednesday, in the week from Monday 10 to Sunday 16 June and inside season s24.
 */
const today = '2024-06-12'

/**
 * One client for all tests, so positions in `sent` count from the start of the current test.
 */
const { dao, sent } = createTestClient()

const props: UserCalendarProps = {
  teams: [{ id: 'own', name: 'U19' }],
  teamIdsToIgnore: [],
  eventTypes: ['game', 'training', 'event'],
  currentSeasonId: 's24',
  seasons: [
    {
      id: 's24',
      name: '2023/2024',
      startDate: dayjs('2023-08-01').toISOString(),
      endDate: dayjs('2024-06-30').endOf('day').toISOString(),
    },
    {
      id: 's23',
      name: '2022/2023',
      startDate: dayjs('2022-08-01').toISOString(),
      endDate: dayjs('2023-06-30').toISOString(),
    },
  ].map((season) => ({ ...season, extendedStartDate: season.startDate, extendedEndDate: season.endDate })),
  onSeasonChange: () => undefined,
  defautStartOfWeekIso: undefined,
  haveGameAnalytics: false,
  eventsNotPressable: [],
  enabledOtherTeams: false,
  dao,
  connectedUserId: 'me',
  connectedPlayerId: 'p-me',
  sportId: 'football',
  featureAccess: {
    ...defaultAppConfiguration,
    feature: { ...defaultAppConfiguration.feature, game: true, training: true },
  },
  profileUserType: 'player',
  lockerModeEnabled: false,
  sessionTypesMap: {},
  monitoringTypesMap: {},
  sessionTypes: [],
  today,
  timezone: 'Europe/Paris',
}

/**
 * Mounts a store with the default props and adds helpers. They read the view anew on each call, so
 * they show the state after the latest action.
 */
const open = (changes: Partial<UserCalendarProps> = {}) => {
  const store = createStore(configUserCalendar, { ...props, ...changes })
  store.mount()
  return {
    ...store,
    getState: () => store.getView().state,
    idsOf: () => store.getView().state.events.map(({ uid }) => uid),
    // Sets new props and runs the watches by hand. The props are built from the defaults and the
    // changes given to `open`, so whatever an earlier call to `change` set is gone unless it is
    // repeated.
    change: (next: Partial<UserCalendarProps>) => {
      store.setProps({ ...props, ...changes, ...next })
      store.runWatches()
    },
  }
}
/**
 * An event from 10:00 to 11:00 local time on the given day.
 */
const on = (day: string, type: CalendarEvent['type'], id: string, data = {}) =>
  createEvent(type, id, data, {
    startDate: dayjs(`${day}T10:00`).toISOString(),
    endDate: dayjs(`${day}T11:00`).toISOString(),
  })

/**
 * The request has to be answered between starting the action and awaiting it; awaited first, the
 * action would wait for an answer that never comes.
 */
const load = async ({ actions }: ReturnType<typeof open>, events: CalendarEvent[], day = today) => {
  const call = actions.onGetEvents(day, true)
  sent.at(-1)?.answer(events)
  await call
}

beforeEach(() => {
  // Only Date is faked, so promises and real timers go on working. It is noon, well away from a
  // change of day.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${today}T12:00`) })
  // Emptied in place, because the client goes on adding to this same array.
  sent.length = 0
  // The preferences are shared by the whole module, and what one test saves must not reach the
  // next.
  userPreferences.init()
})
afterEach(() => {
  vi.useRealTimers()
})

test('a week is asked for once and grows with the next one', async () => {
  const store = open()
  await load(store, [on('2024-06-10', 'game', '1')])
  expect(sent[0].request).toBe('POST /search/users/me')
  expect(JSON.parse(JSON.stringify(sent[0].body))).toEqual({
    eventTypes: ['game', 'training', 'event'],
    startDate: '2024-06-09T22:00:00.000Z',
    endDate: '2024-06-16T21:59:59.999Z',
    teamIds: ['own'],
    withQuestionnaire: true,
    withAnalytics: false,
    timezone: 'Europe/Paris',
    seasonId: 's24',
    modes: null,
    scoutingEventFilters: null,
    invitedEvents: false,
  })
  // The 14th lies in the week already loaded, so no second request goes out.
  await store.actions.onGetEvents('2024-06-14')
  expect(sent).toHaveLength(1)

  // Loading more asks for the week after the loaded one: the end moves from 16 to 23 June and the
  // start stays.
  const more = store.actions.onLoadMore()
  sent[1].answer([on('2024-06-17', 'game', '2')])
  await more
  expect(store.idsOf()).toEqual(['1-game', '2-game'])
  expect(store.getState()).toMatchObject({ startDate: '2024-06-09T22:00:00.000Z', endDate: '2024-06-23T21:59:59.999Z' })
  // Only days that have events get a key.
  expect(Object.keys(store.getState().eventDotsFiltered)).toEqual(['2024-06-10', '2024-06-17'])
})

test('a refused request leaves the list as it was and says so, until a retry succeeds', async () => {
  const store = open()
  await load(store, [on('2024-06-10', 'game', '1')])
  const before = store.getState()
  const more = store.actions.onLoadMore()
  sent[1].refuse()
  await more
  // The one difference is the failed day: 17 June, the Monday on which the refused week begins.
  expect(store.getState()).toEqual({ ...before, lastGetDateFailed: '2024-06-17' })
  expect(store.getView().errorMap.onGetEvents).toBeInstanceOf(Error)

  const retry = store.actions.onRetryGetEvent()
  // The retry empties the list before its answer arrives, so afterwards only the event of the new
  // week is there.
  expect(store.idsOf()).toEqual([])
  sent[2].answer([on('2024-06-17', 'game', '2')])
  await retry
  expect(store.idsOf()).toEqual(['2-game'])
  expect(store.getView().errorMap.onGetEvents).toBeUndefined()
})

test('events are named and coloured by their session types, even when those come later', async () => {
  // Filters are stored by season id. With sessionColor on, a training takes the colour of its
  // session type.
  userPreferences.init({ [FILTERS_PREFERENCE]: { s24: { sessionColor: true } } })
  const store = open()
  const training = on(today, 'training', '1', { sessionType: 'gym' })
  await load(store, [training])
  const todayEvents = store.actions.onGetTodayEvents(null, ['own'])
  // The agenda took the first request, so today's events are the second.
  sent[1].answer([training])
  await todayEvents
  // The session types arrive only now, after both lists were filled without them.
  store.change({ sessionTypesMap: { gym: { id: 'gym', label: 'Gym', color: '#123456' } } })
  const { events, todayEvents: ofToday, eventDotsFiltered } = store.getState()
  // Today's list is held against the agenda's own subtitle, so both must have been named anew.
  expect([events[0].subtitle, ofToday[0].subtitle]).toEqual([expect.stringMatching(/Gym$/), events[0].subtitle])
  expect([events[0].color, eventDotsFiltered[today][0].color]).toEqual(['#123456', '#123456'])
})

test('a season that is over shows its last day, not today', async () => {
  // Monday 24 to Sunday 30 June in Paris time, the week in which season s24 ends.
  const lastWeek = { startDate: '2024-06-23T22:00:00.000Z', endDate: '2024-06-30T21:59:59.999Z' }
  vi.setSystemTime(new Date('2024-09-01T10:00'))
  const store = open({ today: '2024-09-01' })
  await load(store, [on('2023-08-01', 'game', '1')], '2023-08-01')
  const { onRefresh, onCalendarTodayPress, onCalendarDayPress, onCurrentDayChange } = store.actions
  // Three ways to ask for a day after the season. Each pass first goes back to 1 August 2023, so
  // that a result can't be left over from the pass before.
  for (const show of [() => onRefresh('2024-09-01'), onCalendarTodayPress, () => onCalendarDayPress('2024-09-01')]) {
    onCurrentDayChange('2023-08-01')
    show()
    expect(store.getState().currentDate).toBe('2024-06-30')
    expect(sent.at(-1)?.body).toMatchObject(lastWeek)
  }
})

test('another sport begins with nothing loaded, today and in the month grid', async () => {
  const store = open()
  const calls = [store.actions.onGetEventDots(today), store.actions.onGetTodayEvents(null, null)]
  // Both requests get the same event, so the month grid and today's list are filled before the
  // sport changes.
  for (const { answer } of sent) answer([on(today, 'game', '1', { teamIds: ['own'] })])
  await Promise.all(calls)
  expect(store.getState().lastRefreshTodayDate).not.toBeNull()
  store.change({ sportId: 'basketball' })
  expect(store.getState()).toMatchObject({ todayEvents: [], lastRefreshTodayDate: null, dotBoundaries: {} })
})

test('nobody sees what was loaded for somebody else', async () => {
  const store = open()
  await load(store, [on(today, 'game', '1')])
  // Three requests are left open on purpose, to be answered after the user has changed.
  const calls = [
    store.actions.onGetEventDots(today),
    store.actions.onLoadMore(),
    store.actions.onGetTodayEvents(null, null),
  ]
  store.change({ connectedUserId: null, connectedPlayerId: null, lockerModeEnabled: true })
  // One request from loading and three still open: having no user sends nothing more.
  expect(sent).toHaveLength(4)
  store.change({ connectedUserId: 'other', lockerModeEnabled: true })
  // The answers to the first user's requests arrive when somebody else is there, and none of their
  // events may show up.
  for (const { answer } of sent) answer([on('2024-06-18', 'game', '2')])
  await Promise.all(calls)
  expect(store.getState()).toMatchObject({ events: [], todayEvents: [], eventDots: {}, dotBoundaries: {} })
})

test('a saved event that left today or came to it also changes what today shows', async () => {
  const store = open()
  // Moved from 10 to 20 June, the event touches today on neither side, so only one request goes
  // out.
  store.actions.onRefresh('2024-06-20T10:00', '2024-06-10T10:00')
  expect(sent).toHaveLength(1)
  // Half past eleven at night still belongs to today, so today's list is asked for besides the
  // week of 20 June.
  store.actions.onRefresh('2024-06-20T10:00', `${today}T23:30`)
  expect(sent.slice(1).map(({ body }) => (body as { endDate: string }).endDate)).toEqual([
    '2024-06-23T21:59:59.999Z',
    '2024-06-12T21:59:59.999Z',
  ])
})

test('after a refresh the month grid asks for its months anew', async () => {
  const store = open()
  const dots = store.actions.onGetEventDots('2024-05-15')
  sent[0].answer([on('2024-05-15', 'training', '1')])
  await dots
  store.actions.onRefresh('2024-06-20T10:00')
  const newDots = store.actions.onGetEventDots('2024-05-15')
  // The refresh sent a request of its own, so the one for the dots is the last. Its empty answer
  // must wipe out the training seen before.
  sent.at(-1)?.answer([])
  await newDots
  // A missing day and a day with an empty list are both fine.
  expect(store.getState().eventDotsFiltered['2024-05-15'] ?? []).toEqual([])
})

test('who comes back on another day gets the new day, and after a flight the hours of the new place', async () => {
  const store = open()
  const call = store.actions.onGetTodayEvents(null, ['own'])
  sent[0].answer([on(today, 'game', '1'), on(today, 'birthday', '2')])
  await call
  // The birthday counts as well, though its type is not among the event types of the props.
  expect(store.getState().todayEvents).toHaveLength(2)
  // One minute past midnight in Paris, when it is still 13 June in UTC; the new day must follow
  // local time.
  vi.setSystemTime(new Date('2024-06-14T00:01'))
  store.change({ today: '2024-06-14' })
  expect(store.getState().currentDate).toBe('2024-06-14')
  expect(sent[1].body).toMatchObject({ startDate: '2024-06-13T22:00:00.000Z' })

  // From here on the user has picked a day, and the next change of date must leave that choice
  // alone. Before, the calendar stood on today and moved along with it.
  store.actions.onCurrentDayChange('2024-06-20')
  await load(store, [])
  store.change({ today: '2024-06-15' })
  expect(store.getState().currentDate).toBe('2024-06-20')
  // Leaves only the requests that the new time zone causes.
  sent.length = 0
  // The time zone of the process stays Paris, so the bounds keep their Paris hours and only the
  // `timezone` field differs. The clock still stands on 14 June, which is why today's request ends
  // that day although `today` says the 15th.
  store.change({ today: '2024-06-15', timezone: 'America/New_York' })
  expect(sent.map(({ body }) => body)).toMatchObject([
    { timezone: 'America/New_York', endDate: '2024-06-23T21:59:59.999Z' },
    { timezone: 'America/New_York', endDate: '2024-06-14T21:59:59.999Z' },
  ])
})

test('filters are kept for their season, and the dots begin anew', async () => {
  const store = open()
  const { filters } = store.getState()
  // Stored for season s23 to show that saving the filters of s24 leaves them untouched.
  const other = { ...filters, onlyInvited: true }
  userPreferences.init({ [FILTERS_PREFERENCE]: { s23: other } })
  // Stays open while display and filters change, so its answer belongs to filters no longer in
  // use.
  const dots = store.actions.onGetEventDots(today)
  store.actions.onDisplayChange('month')
  store.actions.onFiltersChange({ ...filters, eventTypes: ['game'] })
  sent[0].answer([on(today, 'game', '1')])
  await dots
  // The dots were asked with the former filters, so the month is asked for again.
  expect(store.getState().dotBoundaries).toEqual({})
  // In month display the request starts on 1 June in Paris time, and it carries the new event
  // types.
  expect(sent[1].body).toMatchObject({ eventTypes: ['game'], startDate: '2024-05-31T22:00:00.000Z' })
  expect(userPreferences.prefs).toEqual({
    [FILTERS_PREFERENCE]: { s23: other, s24: { ...filters, eventTypes: ['game'] } },
    [DISPLAY_PREFERENCE]: true,
  })
  // The other season opens on its first day with its own stored filters, while the display is
  // shared by all seasons.
  store.change({ currentSeasonId: 's23' })
  expect(store.getState()).toMatchObject({ currentDate: '2022-08-01', filters: other, calendarDisplay: 'month' })
})

test('an answer reaches its event only, and a refused one changes nothing', async () => {
  const store = open()
  // A game and a training share the id 12, so an answer has to match the type as well as the id.
  await load(store, [on(today, 'game', '12'), on(today, 'training', '12'), on(today, 'event', '13')])
  const statuses = () => store.getState().events.map(({ event }) => event.additionalData.invitationStatus)
  const calls = [
    store.actions.onAnswerAttendance(null, '12', 'training', 'CONFIRMED'),
    store.actions.onAnswerAttendance(null, '13', 'event', 'DENIED'),
  ]
  // The training is answered in the name of the player, the event in the name of the user.
  expect(sent.slice(1).map(({ request }) => request)).toEqual([
    'POST /product/convocations/training/12/player/p-me',
    'POST /product/convocations/event/13/users/me',
  ])
  // Kept by event id, so answers sent side by side each have their own loading and error state.
  expect(store.getView().loadingParallelMap.onAnswerAttendance).toMatchObject({ 12: true, 13: true })
  sent[1].answer(null)
  sent[2].refuse()
  await Promise.all(calls)
  // In the order of loading: the game with the same id is untouched, the training is confirmed and
  // the refused event stays without a status.
  expect(statuses()).toEqual([undefined, 'CONFIRMED', undefined])
  expect(store.getView().errorParallelMap.onAnswerAttendance).toMatchObject({ 13: expect.any(Error) })
})

test('statuses and questionnaires change the event that has them', async () => {
  const store = open({
    eventTypes: ['game', 'scoutingevent'],
    featureAccess: { ...props.featureAccess, feature: { ...props.featureAccess.feature, scouting: true } },
  })
  // Both questionnaires have the id 'q' and differ only by type, so the type must decide which one
  // is marked as answered.
  const questionnaires = [
    { id: 'q', type: 'PRE' },
    { id: 'q', type: 'POST' },
  ]
  await load(store, [
    on(today, 'game', '5', { questionnaires }),
    on(today, 'scoutingevent', '5', { assignationData: { taskStatus: 'todo' } }),
  ])
  // Both events have the id 5; the status belongs to the one with assignationData and the
  // questionnaire to the other.
  store.actions.onUpdateEventStatus('5', 'taskStatus', 'done')
  store.actions.onAnswerQuestionnaire('5', 'q', 'POST')
  expect(store.getState().events.map(({ event }) => event.additionalData)).toEqual([
    { questionnaires: [questionnaires[0], { ...questionnaires[1], participation: true }] },
    { assignationData: { taskStatus: 'done' } },
  ])
})

test('a deleted event leaves the agenda and the month', async () => {
  const store = open()
  // The game and a training share an id but not a day, and a second training shares the day of the
  // first.
  const events = [
    on('2024-06-10', 'game', '12'),
    on('2024-06-11', 'training', '12'),
    on('2024-06-11', 'training', '13'),
  ]
  await load(store, events)
  // Id and type together pick out the game alone; the training numbered 12 remains.
  store.actions.onRemoveEventWithUniqueId('12', 'game')
  expect(store.idsOf()).toEqual(['12-training', '13-training'])
  // The game was the only event on 10 June, so that day's key goes with it.
  expect(Object.keys(store.getState().eventDots)).toEqual(['2024-06-11'])
  // Loads the same events once more, to bring the game back for the second way of removing.
  await load(store, events)
  // The id alone takes away both events numbered 12, whatever their type. 11 June keeps its dots
  // because training 13 is still there.
  store.actions.onRemoveEventWithEventId('12')
  expect(store.idsOf()).toEqual(['13-training'])
  expect(Object.keys(store.getState().eventDotsFiltered)).toEqual(['2024-06-11'])
})
