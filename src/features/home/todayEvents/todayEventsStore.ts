/*
 * Configures the store behind the widget, whose state is the calendar filters and whose requests
 * go to the calendar's `onGetTodayEvents`. It loads on mounting, when teams or event types change,
 * when the network returns after an error, and when the filters change. The filters are kept as a
 * user preference, which is read again whenever the state is built.
 */
import { getCalendarFilters } from '#/club/calendar/calendarFilters'
import type { CalendarFilters } from '#/club/calendar/calendarRecords'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { EventType } from '#/club/events/eventRecords'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'

const TODAY_PREFERENCE = 'mobile.app.dashboard.today_calendar'

type TodayEventsProps = Pick<UserCalendarValue, 'teams' | 'eventTypes' | 'enabledOtherTeams' | 'onGetTodayEvents'> & {
  allSessionTypes: EventType[]
  isNetworkConnected: boolean
  haveError: boolean
}

type TodayEventsActions = {
  /** The calendar keeps what it loads. */
  onGetEvents: () => void
  onFiltersChange: (filters: CalendarFilters) => void
}

/**
 * Saved filters pass through `getCalendarFilters` with the present teams and types instead of
 * being used as they are. `displaySize` is set afterwards, and is 'large' if none was saved.
 */
const getInitialState = ({ teams, eventTypes, allSessionTypes, enabledOtherTeams }: TodayEventsProps) => {
  const saved = userPreferences.get<CalendarFilters | null>(TODAY_PREFERENCE)
  return {
    ...getCalendarFilters(teams, eventTypes, allSessionTypes, enabledOtherTeams, saved),
    displaySize: saved?.displaySize ?? 'large',
  }
}

/** The widget's filters; the events themselves belong to the calendar. */
export const actionsTodayEvents: StoreConfig<CalendarFilters, TodayEventsProps, TodayEventsActions> = {
  name: 'TodayEvents',
  getInitialState,
  onMount: ({ a }) => a.onGetEvents(),
  onPropsChange: [
    {
      // Another season has other teams.
      getDeps: ({ teams, eventTypes }) => [teams.map(({ id }) => id).join(), eventTypes.join()],
      effects: ({ p }) => getInitialState(p),
      sideEffects: ({ a }) => a.onGetEvents(),
    },
    {
      // A phone that has just woken often asks before its network is back.
      getDeps: ({ isNetworkConnected }) => [isNetworkConnected],
      // `haveError` is read but not watched, so a failure while online doesn't set off one request
      // after another.
      sideEffects: ({ p, a }) => p.isNetworkConnected && p.haveError && a.onGetEvents(),
    },
  ],
  actions: {
    onGetEvents: {
      isErrorManaged: true,
      // The second argument lists all the teams in the props, even when the `teamIds` in the
      // filters are fewer.
      getPromise: ({ s, p }) =>
        p.onGetTodayEvents(
          s,
          p.teams.map(({ id }) => id),
        ),
    },
    onFiltersChange: {
      effects: ({ args: [filters] }) => filters,
      sideEffects: ({ s, a }) => {
        // A failed save is ignored and the request doesn't wait for it, so the new filters apply
        // now even if they can't be kept.
        userPreferences.set(TODAY_PREFERENCE, s).catch(noOp)
        a.onGetEvents()
      },
    },
  },
}
