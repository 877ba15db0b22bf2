import { convertCalendarEventToMap } from '#/features/calendar/agendaDayMap'
import { getCalendarItemsLayout } from '#/features/calendar/agendaLayout'
import { generateDotsForEvents } from '#/features/calendar/calendarDots'
import { getCalendarFilters } from '#/features/calendar/calendarFilters'
import { generateUserCalendarEvents, sortCalendarEvents } from '#/features/calendar/calendarItems'
import type { CalendarEvent } from '#/features/calendar/calendarRecords'
import { filterCalendarEvents, filterDotEvents } from '#/features/calendar/filterCalendarEvents'
import { initTranslator } from '#/i18n/toolkit'
import { getDayNumber, getDayOfNumber } from '#/model/calendarDates'
import type { CalendarEventTypes } from '#/model/enums'
import { expectAtMost, measure } from './measure'

const count = 5_000
const types: CalendarEventTypes[] = ['training', 'game', 'event', 'playersession', 'birthday']
const teamIds = ['1', '2', '3']
const firstDay = getDayNumber('2026-08-01')

const events = Array.from({ length: count }, (_, index): CalendarEvent => {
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

initTranslator('en-GB')
const sessionTypes = { tactical: { id: 'tactical', label: 'Tactical', color: '#123456' } }
const teams = teamIds.map((id) => ({ id }))
const filters = getCalendarFilters(teams, types, [], false)
const range = { startDate: events[0].startDate, endDate: '2027-06-30T21:59:59.999Z' }

const showSeason = () => {
  const shown = filterCalendarEvents(events, filters, teamIds, [], null)
  const items = generateUserCalendarEvents([], shown, filters, sessionTypes, {}, [], false)
  const dots = generateDotsForEvents(events, {}, filters, sessionTypes, {}, range)
  filterDotEvents(dots, filters, teamIds, [], null)
  const days = convertCalendarEventToMap(sortCalendarEvents(items), range.startDate, range.endDate, undefined, 'month')
  return getCalendarItemsLayout(days, 'month', undefined, 1)
}

if (showSeason().length < 330) throw new Error('Days are missing')

const time = measure(`a season of ${count} events merged, filtered and laid out`, showSeason)
expectAtMost('milliseconds', time, 50)
