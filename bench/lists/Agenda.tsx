/*
 * Shows the calendar's month list filled with the season's events, as a case for the scrolling
 * benchmark. The events are turned into calendar items once, when the module loads, so that work
 * doesn't fall into the measured frames. The callbacks do nothing, since the benchmark only
 * scrolls. The import without names is there for its side effects.
 */
import '#/app/DatePlugins'
import { Calendar } from '#/features/calendar/Calendar'
import { generateUserCalendarEvents } from '#/features/calendar/calendarItems'
import { CalendarDisplay } from '#/features/calendar/calendarRecords'
import { getEventFooterHeight } from '#/features/calendar/eventFooterSections'
import { getEventIcon } from '#/features/calendar/getEventIcon'
import { UserCalendarEventFooter } from '#/features/calendar/UserCalendarEventFooter'
import { initTranslator } from '#/i18n/toolkit'
import { events, filters, range, sessionTypes } from '../season'

initTranslator('en-GB')

const items = generateUserCalendarEvents([], events, filters, sessionTypes, {}, [], false)
/**
 * A fixed time keeps the footers the same on whatever day the benchmark runs. The footer and the
 * function for its height must get the same time and user, or the reserved height may not fit what
 * is drawn.
 */
const now = '2026-08-02T08:00:00.000Z'
const doNothing = () => undefined

/** The month list of the calendar, with a whole season loaded. */
export const Agenda = () => (
  <Calendar
    events={items}
    eventStartDate={range.startDate}
    eventEndDate={range.endDate}
    date="2026-08-02"
    minDate={range.startDate}
    maxDate={range.endDate}
    calendarDisplay={CalendarDisplay.Month}
    onCalendarDayPress={doNothing}
    onRefresh={doNothing}
    onRetryError={doNothing}
    onClickEvent={doNothing}
    renderEventIcon={({ event, color }) => getEventIcon(event.type, null, true, event.additionalData, null, color)}
    renderEventFooter={(row) => (
      <UserCalendarEventFooter
        rawEvent={row}
        now={now}
        loadingAttendance={false}
        disabled={false}
        onClickQuestionnaires={doNothing}
        onAnswerAttendance={doNothing}
        connectedUserId="1"
      />
    )}
    getEventFooterHeight={(row) => getEventFooterHeight(row, '1', 1, now)}
  />
)
