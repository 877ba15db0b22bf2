/*
 * Draws one of today's events as the agenda's own card in its month display. The item goes through
 * `createTodayRow` to gain the day and the day count that the card takes, while the click handler
 * and the footer get the item as it came. Icon, side and footer are passed as render functions,
 * fed by the session, the calendar context and the event types.
 */
import { computeSessionType } from '#/club/calendar/calendarItems'
import { CalendarDisplay, type UserCalendarItem } from '#/club/calendar/calendarRecords'
import { CalendarEventItem } from '#/club/calendar/card/CalendarEventItem'
import { CalendarEventPlayerSessionInfo } from '#/club/calendar/card/CalendarEventPlayerSessionInfo'
import { UserCalendarEventFooter } from '#/club/calendar/card/UserCalendarEventFooter'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { getEventColor, isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import { getEventIcon } from '#/club/events/getEventIcon'
import { useSdk } from '#/session/SdkContext'
import type { TodayEventsBodyProps } from './TodayEventsLarge'
import { createTodayRow } from './todayRow'

type Props = Omit<TodayEventsBodyProps, 'calendarEvents' | 'onPressCreate'> & { event: UserCalendarItem }

/** The card that the agenda has for the event. */
export const TodayEventLargeItem = (props: Props) => {
  const { event: item, filters, now, eventsNotPressable, onClickEvent, onClickQuestionnaires, onPressAnalytics } = props
  const { event, target, color } = item
  const { sportId, connectedUserId } = useSdk()
  // Answers are tracked by `eventId`, so one under way on this card doesn't make the cards of
  // other events look busy. A missing map or entry counts as not loading.
  const { onAnswerAttendance, loadingAttendance } = useUserCalendar((calendar) => ({
    onAnswerAttendance: calendar.onAnswerAttendance,
    loadingAttendance: Boolean(calendar.loadingParallelMap.onAnswerAttendance?.[item.eventId]),
  }))
  // This may be undefined, hence the `?.` on `svg` and `color`. The side's colour then falls back
  // to that of the event type, as it also does when `filters.sessionColor` is off.
  const sessionType = useEventTypes((types) =>
    computeSessionType(event, types.sessionTypesMap, types.monitoringTypesMap),
  )
  // Icon and side exclude each other: when a coach looks at a player's session, the side is drawn
  // and the icon slot yields false; otherwise it is the other way round.
  const isOfOtherPlayer = isCoachViewOfPlayerSession(event, target)
  return (
    <CalendarEventItem
      event={createTodayRow(item, now)}
      calendarDisplay={CalendarDisplay.Month}
      onClickEvent={() => onClickEvent(item)}
      renderEventIcon={() =>
        !isOfOtherPlayer && getEventIcon(event.type, sportId, true, event.additionalData, sessionType?.svg, color)
      }
      renderEventSide={() =>
        isOfOtherPlayer && (
          <CalendarEventPlayerSessionInfo
            event={event}
            sessionTypeSvg={sessionType?.svg}
            color={(filters.sessionColor && sessionType?.color) || getEventColor(event.type, event.additionalData)}
          />
        )
      }
      renderEventFooter={() => (
        <UserCalendarEventFooter
          rawEvent={item}
          now={now}
          loadingAttendance={loadingAttendance}
          disabled={eventsNotPressable.includes(event.type)}
          onClickQuestionnaires={onClickQuestionnaires}
          onPressAnalytics={onPressAnalytics}
          onAnswerAttendance={onAnswerAttendance}
          connectedUserId={connectedUserId}
        />
      )}
    />
  )
}
