/*
 * Checks the pure functions behind the event form, the guest list, the date labels and the links,
 * without a store or requests. One record from 10:00Z to 12:00Z serves most form tests; in the
 * Paris time zone set here it lasts from 12:00 to 14:00. Expected values are written partly in
 * local time and partly in UTC, so they hold only in that zone.
 */
import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import 'dayjs/locale/en-gb'
import { beforeAll, expect, test } from 'vitest'
import { computeDateLabel, isAllDayEvent } from '#/club/events/eventDateLabel'
import { findWebAddress } from '#/club/events/findWebAddress'
import { initTranslator } from '#/i18n/toolkit'
import type { PlayerConvocationStatus } from '#/model/enums'
import {
  changeExtraEventFormData,
  initializeExtraEventFormData,
  shouldShowResendInvitationSwitch,
  transformExtraEventFormDataToInput,
} from './extraEventForm'
import { getKnownGuests, sortInvitedUsers } from './extraEventGuests'
import type { ExtraEventRecord, Guest } from './extraEventRecords'

// Set before the form below is built, as local times and day bounds depend on it. In June Paris is
// two hours ahead of UTC.
process.env.TZ = 'Europe/Paris'
// The labels use localized formats, which dayjs offers only with this plugin.
dayjs.extend(localizedFormat)

beforeAll(() => {
  dayjs.locale('en-gb')
  initTranslator('en-GB')
})

/**
 * The start has no milliseconds while the end has them. Comparing the dates as text would see a
 * change where there is none.
 */
const record: ExtraEventRecord = {
  id: 'ev-1',
  userId: 'me',
  title: 'Sponsor lunch',
  visioUrl: null,
  startDate: '2024-06-13T10:00:00Z',
  endDate: '2024-06-13T12:00:00.000Z',
}
const form = initializeExtraEventFormData(record, null, null)
/**
 * Local time on the day of the record, so '14:00' equals its end of 12:00Z.
 */
const at = (time: string) => dayjs(`2024-06-13T${time}`).toDate()
const show = (date: Date | null) => dayjs(date).format('D HH:mm')

test.each([
  ['week', '2024-06-20', '20 15:00'],
  ['month', '2024-06-20', '13 14:20'],
] as const)('in the %s display a new event is proposed for %s %s', (display, day, start) => {
  // The current time is passed in, so the result doesn't depend on when the test runs. The week
  // display proposes the shown day at 15:00, the month display the current day and time.
  const { startDate, endDate } = initializeExtraEventFormData(null, day, display, at('14:20'))
  expect(show(startDate)).toBe(start)
  expect(dayjs(endDate).diff(startDate, 'hour')).toBe(1)
})

test.each([
  ['endDate', '09:00', '13 08:00', '13 09:00'],
  ['startDate', '18:00', '13 18:00', '13 19:00'],
  ['endDate', '12:00', '13 12:00', '13 12:00'],
  ['startDate', '11:00', '13 11:00', '13 14:00'],
])('%s set to %s gives %s to %s', (name, time, start, end) => {
  // From 12:00 to 14:00, an end of 09:00 pushes the start to 08:00 and a start of 18:00 the end to
  // 19:00. An end of 12:00 equals the start and is allowed, and a start of 11:00 needs no
  // correction.
  const { startDate, endDate } = changeExtraEventFormData(form, name, at(time))
  expect([show(startDate), show(endDate)]).toEqual([start, end])
})

test('sends whole days, no empty link and nobody twice', () => {
  // A link of blanks only has to be sent as null.
  const changed = { ...form, isAllDay: true, visioUrl: ' ' }
  const input = transformExtraEventFormDataToInput(changed, 'me', ['me', 'u-2'])
  expect(input).toMatchObject({ title: 'Sponsor lunch', visioUrl: null, invitedUsers: ['u-2'] })
  // Midnight in Paris is 22:00Z of the day before, and the last millisecond of the day is
  // 21:59:59.999Z.
  expect([input.startDate, input.endDate]).toEqual(['2024-06-12T22:00:00.000Z', '2024-06-13T21:59:59.999Z'])
  expect(isAllDayEvent(input.startDate, input.endDate)).toBe(true)
  // This end is 23:59:30 local time, half a minute before the end of the day, which doesn't count
  // as a whole day.
  expect(isAllDayEvent(input.startDate, '2024-06-13T21:59:30.000Z')).toBe(false)
})

test('guests can be asked again once the event has moved, however its dates are written', () => {
  // The switch for whole days alone doesn't count as a move, because only the two dates are
  // compared.
  expect(shouldShowResendInvitationSwitch(record, { ...form, isAllDay: true })).toBe(false)
  // The end was 14:00 local time, so 15:00 is a change.
  expect(shouldShowResendInvitationSwitch(record, { ...form, endDate: at('15:00') })).toBe(true)
  // A new event has no guests who were asked before.
  expect(shouldShowResendInvitationSwitch(null, form)).toBe(false)
})

test.each([
  ['2024-06-13T08:00', '2024-06-13T09:30', '13/06/2024 from 08:00 to 09:30'],
  ['2024-06-13T00:00', '2024-06-13T23:59:59', '13/06/2024'],
  ['2024-06-13T00:00', '2024-06-15T23:59:59', 'From 13/06/2024 to 15/06/2024'],
  ['2024-06-13T08:00', '2024-06-14T09:30', 'From 13 June 2024 08:00 to 14 June 2024 09:30'],
])('%s to %s reads "%s"', (startDate, endDate, label) => {
  // Whole days show no time, a single day is named once, and a timed event over two days gets both
  // dates in full.
  expect(computeDateLabel({ startDate, endDate })).toBe(label)
})

test('guests are listed as owner, oneself, then by answer and name', () => {
  // The id doubles as last name, so the expected order can be read from the ids.
  const guest = (id: string, status: PlayerConvocationStatus): Guest => ({ user: { id, lastName: id }, status })
  const guests = [
    guest('Zoe', 'PENDING'),
    guest('Bea', 'PENDING'),
    guest('Tom', 'DENIED'),
    guest('me', 'PENDING'),
    guest('Yan', 'CONFIRMED'),
    guest('owner', 'PENDING'),
  ]
  // Ann has no answer and counts as pending. The entry without a user has to disappear.
  const invitedUsers = [...guests, { user: { id: 'Ann' } }, { user: null, status: guests[0].status }]
  const names = sortInvitedUsers(getKnownGuests({ invitedUsers }), 'owner', 'me').map(({ user }) => user.id)
  // After the owner and oneself the answers follow as texts: CONFIRMED, DENIED, PENDING. Within
  // the pending ones the name decides: Ann, Bea, Zoe.
  expect(names).toEqual(['owner', 'me', 'Yan', 'Tom', 'Ann', 'Bea', 'Zoe'])
})

test.each([
  ['https://meet.example/a?b=1', 'https://meet.example/a?b=1'],
  ['Room 4: http://meet.example/a', 'http://meet.example/a'],
  ['tel:112 https://meet.example', 'https://meet.example'],
  ['otherapp://pay', null],
])('of "%s" only %s is opened', (text, address) => {
  // The address is found within other text, and schemes other than http and https are passed over.
  expect(findWebAddress(text)).toBe(address)
})
