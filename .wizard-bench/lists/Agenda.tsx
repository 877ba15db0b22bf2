/*
 * Shows the club's calendar in its month view, filled with the made-up events of `season`. The
 * items are generated once, when the module loads, and the component hands them on with handlers
 * that do nothing, so pressing a row has no effect.
 */
import '#/app/DatePlugins'
import { generateUserCalendarEvents } from '#/club/calendar/calendarItems'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { getEventFooterHeight } from '#/club/calendar/card/eventFooterSections'
import { UserCalendarEventFooter } from '#/club/calendar/card/UserCalendarEventFooter'
import { getEventIcon } from '#/club/events/getEventIcon'
import { Calendar } from '#/features/calendar/agenda/Calendar'
import { initTranslator } from '#/i18n/toolkit'
import { events, filters, range, sessionTypes } from '../season'

initTranslator('en-GB')

/**
 * Made outside the component, so a new render gets the same array and doesn't go through the 5,000
 * events again.
 */
const items = generateUserCalendarEvents([], events, filters, sessionTypes, {}, [], false)
/**
 * A fixed time on the day that the list opens on. The footer and the function for its height get
 * the same one, and the same user '1'.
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
