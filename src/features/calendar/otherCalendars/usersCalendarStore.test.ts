/*
 * Runs the store of several people's calendars against a test client that records requests and
 * lets each test answer them in any order. Opening mounts the store and answers the list of
 * people, so afterwards sent[0] is that list and sent[1] the first request for events. Clock and
 * time zone are fixed because the expected ranges are exact instants. The last test checks the
 * footer's height separately.
 */
import dayjs from 'dayjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createEvent } from '#/club/calendar/testEvents'
import { userPreferences } from '#/session/PreferenceManager'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { configUsersCalendar, type UsersCalendarProps } from './usersCalendarStore'
import { getUsersFooterHeight } from './usersFooterHeight'

// In June Paris is two hours ahead of UTC, so a local midnight appears as 22:00 UTC on the day
// before.
process.env.TZ = 'Europe/Paris'
vi.mock('#/platform/timeZone', () => ({ getPhoneTimezone: () => 'Europe/Paris' }))

/**
 * A timeout fires after the pending promise callbacks, so answers have reached the state by then.
 * It needs the real setTimeout, which is why the fake clock below replaces Date alone.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const { dao, sent } = createTestClient()
const onSelectedUserIdsChange = vi.fn()

const props: UsersCalendarProps = {
  type: 'staffs',
  onSelectedUserIdsChange,
  teams: [],
  teamIdsToIgnore: [],
  eventTypes: ['event', 'training'],
  currentSeasonId: 's24',
  seasons: [
    {
      id: 's24',
      name: '2023/2024',
      startDate: dayjs('2023-08-01').toISOString(),
      endDate: dayjs('2024-06-30').endOf('day').toISOString(),
    },
  ].map((season) => ({ ...season, extendedStartDate: season.startDate, extendedEndDate: season.endDate })),
  eventsNotPressable: [],
  enabledOtherTeams: false,
  calendarDisplay: 'week',
  startOfWeekIso: 1,
  lastRefreshDate: null,
  lastDeleteDate: null,
  dao,
  connectedUserId: 'me',
  accountSubscriptionId: 'a-1',
  featureAccess: defaultAppConfiguration,
  lockerModeEnabled: false,
  sessionTypesMap: {},
  monitoringTypesMap: {},
  sessionTypes: [],
  onLazyGetPlayers: async () => [],
}

beforeEach(() => {
  // A Wednesday: with weeks that start on Monday the shown week is 10 to 16 June.
  vi.useFakeTimers({ now: new Date('2024-06-12T14:20'), toFake: ['Date'] })
  vi.clearAllMocks()
  // Emptied in place, because the client keeps adding to this same array.
  sent.length = 0
  // 'gone' is not among the people that open() answers with, so it must drop out of the choice.
  userPreferences.init({ 'mobile.app.calendar.staffs.userIds': ['gone', 'ann', 'me'] })
})
afterEach(() => {
  vi.useRealTimers()
})

const open = async () => {
  const store = createStore(configUsersCalendar, props)
  store.mount()
  sent[0].answer({ users: ['ann', 'me', 'bob'].map((id) => ({ id, firstName: id, lastName: id })) })
  await settle()
  return store
}

const lunch = createEvent('event', '1')
const meeting = createEvent('training', '1')

test('shows the events of those who were chosen last time, each event once', async () => {
  const { getView } = await open()
  expect(onSelectedUserIdsChange).toHaveBeenCalledWith(['ann', 'me'])
  expect(sent[1].body).toEqual({ users: ['ann', 'me'] })
  // Monday 10 June, 00:00 in Paris.
  expect(new URLSearchParams(sent[1].request.split('?')[1]).get('startDate')).toBe('2024-06-09T22:00:00.000Z')

  // The lunch stands in both calendars; it must come out as one event with both ids in the map.
  sent[1].answer({ calendars: { ann: [lunch, meeting], me: [lunch] } })
  await settle()
  const { events, eventUsersMap } = getView().state
  expect(events.map(({ uid, target }) => [uid, target, eventUsersMap[uid]])).toEqual([
    ['1-event', ['coach'], ['ann', 'me']],
  ])
})

test('a new choice loads anew, is kept, and outdates what was asked for before', async () => {
  const { actions, getView } = await open()
  actions.onGetEventDots('2024-06-12')
  actions.onSelectUsersChange(['bob'])
  expect(userPreferences.get('mobile.app.calendar.staffs.userIds')).toEqual(['bob'])
  // In order of sending: the events from opening, the dots, then the events for bob.
  const [events, dots, newEvents] = sent.slice(1)
  expect(newEvents.body).toEqual({ users: ['bob'] })
  // The newest request is answered first, so the two late answers would overwrite its result if
  // they were still accepted.
  newEvents.answer({ calendars: { bob: [] } })
  events.answer({ calendars: { ann: [lunch] } })
  dots.answer({ calendars: { ann: [lunch] } })
  await settle()
  // Empty boundaries show that the outdated answer has not marked June as loaded.
  expect(getView().state).toMatchObject({ events: [], eventDots: {}, dotBoundaries: {} })
})

test('with nobody chosen the week is empty and no events are asked for', async () => {
  userPreferences.init()
  const { getView } = await open()
  expect(sent).toHaveLength(1)
  // The end is set although nothing was sent: an empty week counts as loaded too.
  expect(getView().state).toMatchObject({ events: [], endDate: '2024-06-16T21:59:59.999Z' })
})

test('follows the own calendar’s display, and loads anew after something was saved there', async () => {
  const { setProps, runWatches, getView } = await open()
  setProps({ ...props, calendarDisplay: 'month' })
  runWatches()
  // sent[2] is the request for the month, after the people and the week.
  expect(new URLSearchParams(sent[2].request.split('?')[1]).get('endDate')).toBe('2024-06-30T21:59:59.999Z')
  setProps({ ...props, calendarDisplay: 'month', lastRefreshDate: '2024-06-12T12:20:00.000Z' })
  runWatches()
  // A refresh begins with the list of people again, before any events.
  expect(sent.at(-1)?.request).toMatch(/staffs$/)
  // The list of people may be open.
  expect(getView().state).toMatchObject({ usersMap: { bob: { id: 'bob' } }, selectedUserIds: ['ann', 'me'] })
})

// The strip takes 40, and the assignment adds 44 for a scouting event of one person. The same id
// twice is still one person.
test.each([
  ['event', ['ann', 'ann'], 40],
  ['scoutingevent', ['ann', 'ann'], 84],
  ['scoutingevent', ['ann', 'bob'], 40],
  ['playersession', ['ann'], 0],
] as const)('the footer of a %s of %s is %s high', (type, userIds, height) => {
  const event = createEvent(type, '1', { assignationData: {} })
  expect(getUsersFooterHeight({ event }, [...userIds])).toBe(height)
})
