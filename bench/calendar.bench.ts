/*
 * Times how long a season of events takes to be filtered, merged into calendar items and dots, and
 * laid out as a month. The reference is parsing the same events from JSON, so the limit holds on
 * slow and fast machines alike. Everything runs on import, with the translator set up first.
 */
import { generateDotsForEvents } from '#/club/calendar/calendarDots'
import { generateUserCalendarEvents, sortCalendarEvents } from '#/club/calendar/calendarItems'
import { convertCalendarEventToMap } from '#/club/calendar/card/agendaDayMap'
import { filterCalendarEvents, filterDotEvents } from '#/club/calendar/filterCalendarEvents'
import { getCalendarItemsLayout } from '#/features/calendar/agenda/agendaLayout'
import { initTranslator } from '#/i18n/toolkit'
import { compare, expectAtMost } from './measure'
import { events, filters, range, sessionTypes, teamIds } from './season'

initTranslator('en-GB')
const showSeason = () => {
  const shown = filterCalendarEvents(events, filters, teamIds, [], null)
  const items = generateUserCalendarEvents([], shown, filters, sessionTypes, {}, [], false)
  const dots = generateDotsForEvents(events, {}, filters, sessionTypes, {}, range)
  // The result is dropped, as only the time it takes matters here.
  filterDotEvents(dots, filters, teamIds, [], null)
  const days = convertCalendarEventToMap(sortCalendarEvents(items), range.startDate, range.endDate, undefined, 'month')
  return getCalendarItemsLayout(days, 'month', undefined, 1)
}

// Without this check, a chain that loses its events would pass as a very fast one.
if (showSeason().length < 330) throw new Error('Days are missing')

const answer = JSON.stringify(events)
const time = compare(`a season of ${events.length} events merged, filtered and laid out`, showSeason, () =>
  JSON.parse(answer),
)
expectAtMost('season shown / season read from its answer', time, 10)
