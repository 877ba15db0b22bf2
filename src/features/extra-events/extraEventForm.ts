/*
 * Converts an event between the record of the back end, the form and the input that is sent. A
 * record or the shown day becomes form data with Date objects, each edit passes through a function
 * that keeps the two dates in order, and sending turns the dates back into ISO strings and the
 * guests into plain ids. All functions return new values and leave what they were given untouched.
 */
import dayjs from 'dayjs'
import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { isAllDayEvent } from '#/club/events/eventDateLabel'
import { setEventDefaultDate } from '#/club/events/eventDates'
import { getSortByName } from '#/forms/getSortByName'
import type { ContactUser } from '#/model/linkedRecords'
import { getKnownGuests } from './extraEventGuests'
import type { ConvocationUser, ExtraEventFormData, ExtraEventInput, ExtraEventRecord } from './extraEventRecords'

/**
 * Dayjs objects are immutable, so the given date stays as it is. A negative number goes back in
 * time.
 */
const addHours = (date: Date, hours: number) => dayjs(date).add(hours, 'hour').toDate()

/** A new event is proposed for the day that the calendar shows. */
export const initializeExtraEventFormData = (
  record: ExtraEventRecord | null,
  currentDay: string | null,
  calendarDisplay: CalendarDisplay | null,
  now = new Date(),
): ExtraEventFormData => {
  // Without a record the form is for a new event that lasts one hour.
  if (!record) {
    const startDate = setEventDefaultDate(currentDay, calendarDisplay, now)
    return { title: '', startDate, endDate: addHours(startDate, 1), invitedUsers: [], isAllDay: false }
  }
  // A missing start falls back to now and a missing end to one hour after the start, so the form
  // opens with both dates filled.
  const startDate = record.startDate ? new Date(record.startDate) : now
  return {
    ...record,
    startDate,
    endDate: record.endDate ? new Date(record.endDate) : addHours(startDate, 1),
    isAllDay: isAllDayEvent(record.startDate, record.endDate),
  }
}

/** The end stays after the start: the date that was not edited gives way. */
export const changeExtraEventFormData = (
  form: ExtraEventFormData,
  name: string,
  value: unknown,
): ExtraEventFormData => {
  const changed = { ...form, [name]: value }
  const { startDate, endDate } = changed
  // A cleared date can't be compared and is accepted, and so is an end equal to the start.
  if (!startDate || !endDate || startDate <= endDate) return changed
  // With an event from 12:00 to 14:00, an end of 09:00 moves the start to 08:00.
  if (name === 'endDate') return { ...changed, startDate: addHours(endDate, -1) }
  // With the same event, a start of 18:00 moves the end to 19:00. Editing any other field leaves
  // the dates alone.
  return name === 'startDate' ? { ...changed, endDate: addHours(startDate, 1) } : changed
}

/**
 * Spreading the form first also sends the record's fields that this app doesn't know; the lines
 * after it replace what needs another format.
 */
export const transformExtraEventFormDataToInput = (
  form: ExtraEventFormData,
  connectedUserId: string | null,
  selectedUserIds: string[],
): ExtraEventInput => {
  // Day bounds are taken in the device's time zone before the conversion to UTC, so a whole day in
  // Paris in June starts at 22:00Z of the day before.
  const [start, end] = [dayjs(form.startDate), dayjs(form.endDate)]
  return {
    ...form,
    startDate: (form.isAllDay ? start.startOf('day') : start).toISOString(),
    endDate: (form.isAllDay ? end.endOf('day') : end).toISOString(),
    visioUrl: form.visioUrl?.trim() ? form.visioUrl : null,
    invitedUsers: selectedUserIds.filter((id) => id !== connectedUserId),
  }
}

/**
 * Ids of the guests whose account still exists. The connected user is left out here as in the
 * input, so the selection holds only other people.
 */
export const extractRawEventInvitedUsers = (record: ExtraEventRecord, connectedUserId: string | null): string[] =>
  getKnownGuests(record)
    .map(({ user }) => user.id)
    .filter((id) => id !== connectedUserId)

/** Guests can be asked again once an event has moved. */
export const shouldShowResendInvitationSwitch = (
  record: ExtraEventRecord | null,
  { startDate, endDate }: ExtraEventFormData,
): boolean =>
  record !== null &&
  (startDate?.getTime() !== Date.parse(record.startDate) || endDate?.getTime() !== Date.parse(record.endDate))

/**
 * Filter and map create a new array, so the sort doesn't reorder the contacts of the caller.
 */
export const transfornContactUserToConvocationUser = (
  contacts: ContactUser[],
  connectedUserId: string | null,
): ConvocationUser[] =>
  contacts
    .filter(({ userId }) => userId !== connectedUserId)
    .map(({ userId, lastName, firstName }) => ({ id: userId, lastName, firstName }))
    .sort(getSortByName('lastName'))
