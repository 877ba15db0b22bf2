/*
 * Adapts one of today's events to the calendar's own event card. It gathers the session, the
 * attendance action and the matching event type from their contexts, then fills the card's icon,
 * side and footer through render callbacks. Presses on the card and its questionnaires, analytics
 * and attendance buttons lead to callbacks given by the parent or the calendar.
 */
import { CalendarEventItem } from '#/features/calendar/CalendarEventItem'
import { CalendarEventPlayerSessionInfo } from '#/features/calendar/CalendarEventPlayerSessionInfo'
import { findEventType } from '#/features/calendar/calendarItems'
import { CalendarDisplay, type UserCalendarItem } from '#/features/calendar/calendarRecords'
import { useEventTypes } from '#/features/calendar/EventTypesContext'
import { getEventColor, isCoachViewOfPlayerSession } from '#/features/calendar/eventPresentation'
import { getEventIcon } from '#/features/calendar/getEventIcon'
import { useUserCalendar } from '#/features/calendar/UserCalendarContext'
import { UserCalendarEventFooter } from '#/features/calendar/UserCalendarEventFooter'
import { useSdk } from '#/session/SdkContext'
import type { TodayEventsBodyProps } from './TodayEventsLarge'
import { createTodayRow } from './todayRow'

/**
 * The list of the surrounding body is replaced by the single event of this card, and creating is
 * left out.
 */
type Props = Omit<TodayEventsBodyProps, 'calendarEvents' | 'onPressCreate'> & { event: UserCalendarItem }

/** The card that the agenda has for the event. */
export const TodayEventLargeItem = (props: Props) => {
  const { event: item, filters, now, eventsNotPressable, onClickEvent, onClickQuestionnaires, onPressAnalytics } = props
  // `color` is meant for the icon only. The side info takes the session type's colour when the
  // `sessionColor` filter is on and the type has one, and otherwise the colour of the event's own
  // type.
  const { event, target, color } = item
  const { sportId, connectedUserId } = useSdk()
  // Loading is looked up by event id, so answering for one event doesn't show the other cards as
  // busy.
  const { onAnswerAttendance, loadingAttendance } = useUserCalendar((calendar) => ({
    onAnswerAttendance: calendar.onAnswerAttendance,
    loadingAttendance: Boolean(calendar.loadingParallelMap.onAnswerAttendance?.[item.eventId]),
  }))
  // May find nothing, hence the optional access to its picture and colour below.
  const sessionType = useEventTypes((types) => findEventType(event, types.sessionTypesMap, types.monitoringTypesMap))
  // Chooses between two layouts: a coach looking at a player's session gets the player info at the
  // side and no icon, while others get the icon and an empty side.
  const isOfOtherPlayer = isCoachViewOfPlayerSession(event, target)
  return (
    <CalendarEventItem
      event={createTodayRow(item)}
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
