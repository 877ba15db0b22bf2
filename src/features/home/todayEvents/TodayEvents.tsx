/*
 * Joins the session, the calendar context and the widget's own store, and hands the result to
 * `TodayEventsView`. The events live in the calendar context; the store holds the filters and
 * starts the loading through `onGetTodayEvents`. Progress and failure come back as flags of the
 * context, and the failure flag goes into the store again, so that it can retry once the network
 * is back.
 */
import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { formatDate } from '#/model/calendarDates'
import type { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { useLocalStore } from '#/store/useLocalStore'
import { useDashboard } from '../DashboardContext'
import { TodayEventsView } from './TodayEventsView'
import { actionsTodayEvents } from './todayEventsStore'

export type TodayEventsProps = {
  eventsNotPressable: CalendarEventTypes[]
  onClickEvent: (item: UserCalendarItem) => void
  onClickQuestionnaires: (event: CalendarEvent, phase: QuestionnairePhase) => void
  /** Absent when the user may create nothing. */
  onPressCreate?: () => void
  onPressAnalytics: (event: CalendarEvent) => void
  onPressMoreEvents: () => void
}

/** What the user's calendar holds for today. */
export const TodayEvents = (props: TodayEventsProps) => {
  const { seasonId, season, isNetworkConnected } = useSdk()
  const now = usePresentMinute()
  const dashboardSeasonId = useDashboard((dashboard) => dashboard.dashboardSeasonId)
  const allSessionTypes = useEventTypes((types) => types.allSessionTypes)
  // What isn't named here stays in `calendar`, which is spread into both the store's props and the
  // view. A field added to the selector therefore reaches both unless it is taken out by name.
  const { todayEvents, lastRefreshTodayDate, isLoading, haveError, ...calendar } = useUserCalendar((context) => ({
    teams: context.teams,
    eventTypes: context.eventTypes,
    enabledOtherTeams: context.enabledOtherTeams,
    hasMultiClub: context.hasMultiClub,
    onGetTodayEvents: context.onGetTodayEvents,
    todayEvents: context.todayEvents,
    lastRefreshTodayDate: context.lastRefreshTodayDate,
    isLoading: Boolean(context.loadingMap.onGetTodayEvents),
    haveError: Boolean(context.errorMap.onGetTodayEvents),
  }))
  const { state: filters, actions } = useLocalStore(actionsTodayEvents, {
    ...calendar,
    allSessionTypes,
    isNetworkConnected,
    haveError,
  })
  // Loaded means refreshed on the day of `now`, so events kept from yesterday don't count. Until
  // then the view shows loading even if no request runs, but an error ends that waiting.
  const isLoaded = lastRefreshTodayDate !== null && formatDate(lastRefreshTodayDate) === formatDate(now)
  return (
    <TodayEventsView
      {...props}
      {...calendar}
      {...actions}
      filters={filters}
      calendarEvents={todayEvents}
      now={new Date(now).toISOString()}
      haveError={haveError}
      loading={isLoading || (!isLoaded && !haveError)}
      seasonName={seasonId === dashboardSeasonId ? undefined : season?.name}
    />
  )
}
