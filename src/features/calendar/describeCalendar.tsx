/*
 * Translates between a calendar store and the agenda component. One function renames the store's
 * state and actions to the props Calendar takes, the other builds the renderers that put an icon
 * on or beside an event card. Neither knows which calendar it serves, so a screen can spread both
 * results into Calendar and add only what is its own.
 */
import type { AgendaEventRow } from '#/club/calendar/card/agendaDayMap'
import type { EventCardRenderers } from '#/club/calendar/card/CalendarEventItem'
import { CalendarEventPlayerSessionInfo } from '#/club/calendar/card/CalendarEventPlayerSessionInfo'
import type { UserCalendarState } from '#/club/calendar/UserCalendarContext'
import { isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import type { EventTypeMap } from '#/club/events/eventRecords'
import { getEventIcon } from '#/club/events/getEventIcon'
import type { SportId } from '#/model/enums'
import { kvColor } from '#/ui/theme/kvColor'
import type { CalendarProps } from './agenda/Calendar'

/** What the store of any calendar holds and does. */
type CalendarStore = Pick<
  UserCalendarState,
  'events' | 'startDate' | 'endDate' | 'eventDotsFiltered' | 'currentDate' | 'minDate' | 'maxDate'
> &
  Required<
    Pick<
      CalendarProps,
      | 'onLoadMore'
      | 'onRefresh'
      | 'onCalendarTodayPress'
      | 'onCalendarDayPress'
      | 'onCurrentDayChange'
      | 'onGetEventDots'
    >
  > & {
    /**
     * Reaches the agenda under another name, as onRetryError.
     */
    onRetryGetEvent: () => void
    loadingMap: { onGetEvents?: boolean; onRefresh?: boolean; onGetEventDots?: boolean }
    errorMap: { onGetEvents?: unknown }
  }

/**
 * The full loading state is kept for a fetch that has nothing to show yet: no events and no
 * startDate. With a startDate of "2024-06-01" and an empty list, a running fetch is reported by
 * softLoading alone, so an empty period does not fall back to the first loading state.
 */
export const getCalendarProps = (store: CalendarStore) => {
  const { events, startDate, endDate, loadingMap } = store
  return {
    events,
    eventStartDate: startDate,
    eventEndDate: endDate,
    eventDots: store.eventDotsFiltered,
    date: store.currentDate,
    minDate: store.minDate,
    maxDate: store.maxDate,
    loading: Boolean(loadingMap.onGetEvents) && events.length === 0 && !startDate,
    softLoading: loadingMap.onGetEvents,
    refreshingEvents: loadingMap.onRefresh,
    loadingDots: loadingMap.onGetEventDots,
    haveErrorEvents: Boolean(store.errorMap.onGetEvents),
    onLoadMore: store.onLoadMore,
    // Wrapped so that whatever the view passes along does not reach the store as an argument.
    onRefresh: () => store.onRefresh(),
    onRetryError: store.onRetryGetEvent,
    onCalendarTodayPress: store.onCalendarTodayPress,
    onCalendarDayPress: store.onCalendarDayPress,
    onCurrentDayChange: store.onCurrentDayChange,
    onGetEventDots: store.onGetEventDots,
  }
}

/** Another player's session has a badge beside its card, any other event an icon within it. */
export const getCardIcons = (
  sessionTypesMap: EventTypeMap,
  sportId: SportId | null,
): Pick<EventCardRenderers, 'renderEventSide' | 'renderEventIcon'> => {
  // A session type that the map lacks gives undefined here rather than an error.
  const getSvg = ({ event }: AgendaEventRow) => sessionTypesMap[event.additionalData.sessionType ?? '']?.svg
  // A disabled row loses its own colour in favour of the common grey-out colour of the theme.
  const getColor = ({ disabled, color }: AgendaEventRow) => (disabled ? kvColor.disabled : color)
  return {
    // Both renderers ask the same question with opposite answers, so a row gets the badge or the
    // icon but not both. A change to the condition belongs in both places.
    renderEventSide: (row) =>
      isCoachViewOfPlayerSession(row.event, row.target) && (
        <CalendarEventPlayerSessionInfo event={row.event} sessionTypeSvg={getSvg(row)} color={getColor(row)} />
      ),
    renderEventIcon: (row) =>
      !isCoachViewOfPlayerSession(row.event, row.target) &&
      getEventIcon(row.event.type, sportId, true, row.event.additionalData, getSvg(row), getColor(row)),
  }
}
