/*
 * Builds a season of 5,000 events over 330 days, with the teams, session type and filters that go
 * with them. Everything follows from an event's index, without chance or today's date, so each
 * load gives the same season.
 */
import { getCalendarFilters } from '#/club/calendar/calendarFilters'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { getDayNumber, getDayOfNumber } from '#/model/calendarDates'
import type { CalendarEventTypes } from '#/model/enums'

// A season of many events, 15 a day.

const count = 5_000
const types: CalendarEventTypes[] = ['training', 'game', 'event', 'playersession', 'birthday']
const firstDay = getDayNumber('2026-08-01')

export const teamIds = ['1', '2', '3']
export const sessionTypes = { tactical: { id: 'tactical', label: 'Tactical', color: '#123456' } }
export const filters = getCalendarFilters(
  teamIds.map((id) => ({ id })),
  types,
  [],
  false,
)

/**
 * After 330 events the days start again: event 330 is on the first day like event 0, with the same
 * type and team, as 330 divides by 5 and by 3. Every 50th event ends three days later.
 */
export const events = Array.from({ length: count }, (_, index): CalendarEvent => {
  const day = getDayOfNumber(firstDay + (index % 330))
  return {
    id: String(index),
    type: types[index % types.length],
    label: `Event ${index}`,
    startDate: `${day}T${String(8 + (index % 12)).padStart(2, '0')}:00:00.000Z`,
    endDate: `${index % 50 ? day : getDayOfNumber(firstDay + (index % 330) + 3)}T21:00:00.000Z`,
    target: index % 2 ? 'coach' : 'player',
    additionalData: { team: { id: teamIds[index % 3], name: 'Team' }, sessionType: 'tactical' },
  }
})

export const range = { startDate: events[0].startDate, endDate: '2027-06-30T21:59:59.999Z' }
