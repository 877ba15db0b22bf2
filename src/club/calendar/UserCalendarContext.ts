import type { AssignationData, CalendarEvent, CalendarTeam } from '#/club/events/eventRecords'
import type { CalendarEventTypes, GameContext, PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { DateRange, FetchedMonths } from './calendarBounds'
import type {
  CalendarDisplay,
  CalendarDotMap,
  CalendarFilters,
  CalendarSeason,
  UserCalendarItem,
} from './calendarRecords'

/** What the calendar is given of the session. */
export type UserCalendarInputs = {
  /** The account's teams in the current season. */
  teams: CalendarTeam[]
  /** Teams of the user's other accounts. */
  teamIdsToIgnore: string[]
  /** The types that the calendar may show. */
  eventTypes: CalendarEventTypes[]
  currentSeasonId: string | null
  seasons: CalendarSeason[]
  onSeasonChange: (seasonId: string) => void
  /** An ISO weekday, 1 for Monday; the user's preference. */
  defautStartOfWeekIso: number | undefined
  haveGameAnalytics: boolean
  /** Types whose events can't be opened. */
  eventsNotPressable: CalendarEventTypes[] | undefined
  /** The calendar also shows events of teams outside the account. */
  enabledOtherTeams: boolean
}

type TodayOptions = { filters: CalendarFilters | null; allTeamIds: string[] | null }

export type UserCalendarState = {
  /** Of the loaded range. */
  events: UserCalendarItem[]
  /** The loaded range, as instants; null when nothing is loaded. */
  startDate: string | null
  endDate: string | null
  /** The present day when `currentDate` last followed it. */
  today: string
  /** The day that the views centre on, "YYYY-MM-DD". */
  currentDate: string
  minDate: string | undefined
  maxDate: string | undefined
  /** An ISO weekday; Monday without one. */
  startOfWeekIso: number | undefined
  calendarDisplay: CalendarDisplay
  filters: CalendarFilters
  todayEvents: UserCalendarItem[]
  /** With what today's events were last loaded. */
  todayOptions: TodayOptions
  /** Before the filters. */
  eventDots: CalendarDotMap
  /** What the views show. */
  eventDotsFiltered: CalendarDotMap
  dotBoundaries: FetchedMonths
  lastGetDateFailed: string | null
  /** The times of the last loads and of the last removal, in ISO 8601. */
  lastRefreshDate: string | null
  lastRefreshTodayDate: string | null
  lastDeleteDate: string | null
}

type Day = string
type AnyDate = string

export type UserCalendarActions = {
  /** Loads the week or month around the date, unless it is there. Forced, it begins with an empty agenda. */
  onGetEvents: (date: AnyDate, force?: boolean) => { events: CalendarEvent[]; range: DateRange }
  onRetryGetEvent: () => void
  /** Loads what follows the loaded range. */
  onLoadMore: () => void
  /** To be called after an event was saved, with its new and its former start; without dates it loads anew. */
  onRefresh: (date?: AnyDate | null, previousDate?: AnyDate | null) => void
  onGetTodayEvents: (filters: CalendarFilters | null, allTeamIds: string[] | null) => CalendarEvent[]
  /** Loads the dots of the date's month, once. */
  onGetEventDots: (date: AnyDate) => { events: CalendarEvent[]; range: DateRange; filters: CalendarFilters }
  onCurrentDayChange: (day: Day) => void
  onCalendarTodayPress: () => void
  onCalendarDayPress: (day: Day) => void
  /** Gives true once the answer is saved. */
  onAnswerAttendance: (
    accountSubscriptionId: string | null | undefined,
    eventId: string,
    eventType: CalendarEventTypes,
    status: PlayerConvocationStatus,
  ) => true
  onUpdateEventStatus: (eventId: string, key: keyof AssignationData, value: unknown) => void
  onAnswerQuestionnaire: (eventId: string, questionnaireId: string, questionnaireType: QuestionnairePhase) => void
  onFiltersChange: (filters: CalendarFilters) => void
  onDisplayChange: (calendarDisplay: CalendarDisplay) => void
  onSetStartOfWeek: (startOfWeekIso: number) => void
  /** To be called after an event was deleted, whatever its type. */
  onRemoveEventWithEventId: (eventId: string) => void
  onRemoveEventWithUniqueId: (id: string, type: CalendarEventTypes, gameContext?: GameContext | null) => void
}

export type UserCalendarValue = UserCalendarInputs &
  StoreValue<UserCalendarState, UserCalendarActions> & {
    /** The teams belong to several clubs. */
    hasMultiClub: boolean
  }

/** The signed-in user's own calendar. */
export const UserCalendarContext = createStoreContext<UserCalendarValue>()

/** `const { events, onRefresh } = useUserCalendar(({ events, onRefresh }) => ({ events, onRefresh }))` */
export const useUserCalendar = <Slice>(select: (calendar: UserCalendarValue) => Slice): Slice =>
  useStoreSlice(UserCalendarContext, select)
