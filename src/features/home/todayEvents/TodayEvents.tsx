import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { formatDate } from '#/model/calendarDates'
import type { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import { useAppState } from '#/session/AppStateContext'
import { useSdk } from '#/session/SdkContext'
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

/** The time of the last change. */
const readClock = (..._changes: unknown[]) => new Date().toISOString()

/** What the user's calendar holds for today. */
export const TodayEvents = (props: TodayEventsProps) => {
  const { seasonId, season } = useSdk()
  const { isActive } = useAppState()
  const dashboardSeasonId = useDashboard((dashboard) => dashboard.dashboardSeasonId)
  const allSessionTypes = useEventTypes((types) => types.allSessionTypes)
  const { todayEvents, lastRefreshTodayDate, haveError, ...calendar } = useUserCalendar((context) => ({
    teams: context.teams,
    eventTypes: context.eventTypes,
    enabledOtherTeams: context.enabledOtherTeams,
    hasMultiClub: context.hasMultiClub,
    onGetTodayEvents: context.onGetTodayEvents,
    todayEvents: context.todayEvents,
    lastRefreshTodayDate: context.lastRefreshTodayDate,
    haveError: Boolean(context.errorMap.onGetTodayEvents),
  }))
  const { state: filters, actions } = useLocalStore(actionsTodayEvents, { ...calendar, allSessionTypes })
  const isLoaded = lastRefreshTodayDate !== null && formatDate(lastRefreshTodayDate) === formatDate()
  return (
    <TodayEventsView
      {...props}
      {...calendar}
      {...actions}
      filters={filters}
      calendarEvents={todayEvents}
      now={readClock(todayEvents, isActive)}
      haveError={haveError}
      // What is there stays while it loads anew.
      loading={!isLoaded && !haveError}
      seasonName={seasonId === dashboardSeasonId ? undefined : season?.name}
    />
  )
}
