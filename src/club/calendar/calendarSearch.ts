import dayjs, { type ConfigType } from 'dayjs'
import type { CalendarInput } from '#/api/services/calendar'
import { getEndOfTheWeek, getStartOfTheWeek } from '#/model/calendarDates'
import type { CalendarEventTypes } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { clipRange, type DateRange } from './calendarBounds'
import {
  convertCalendarFiltersGameContextToInput,
  convertCalendarFiltersScoutEventContextToInput,
  convertCalendarFiltersScoutReportTypeToInput,
} from './calendarFilters'
import { CalendarDisplay, type CalendarFilters } from './calendarRecords'

type Bounds = { minDate?: string; maxDate?: string }
type Display = { calendarDisplay: CalendarDisplay; startOfWeekIso?: number }

/** The week or month around a date; null when it lies outside the bounds. */
export const getRangeAround = (
  date: ConfigType,
  { calendarDisplay, startOfWeekIso, minDate, maxDate }: Display & Bounds,
): DateRange | null =>
  calendarDisplay === CalendarDisplay.Week
    ? clipRange(getStartOfTheWeek(date, startOfWeekIso), getEndOfTheWeek(date, startOfWeekIso), minDate, maxDate)
    : clipRange(dayjs(date).startOf('month'), dayjs(date).endOf('month'), minDate, maxDate)

type Account = {
  eventTypes: CalendarEventTypes[]
  enabledOtherTeams: boolean
  haveGameAnalytics: boolean
  currentSeasonId: string | null
  featureAccess: Pick<AppConfiguration, 'game'>
}

/** What the search is asked. The month's dots need less. */
export const createCalendarSearch = (
  range: DateRange,
  filters: Partial<CalendarFilters>,
  { enabledOtherTeams, haveGameAnalytics, currentSeasonId, featureAccess, ...account }: Account,
  timezone: string | undefined,
  isForDots = false,
): CalendarInput => {
  const eventTypes = filters.eventTypes ?? account.eventTypes
  const { crudAvailableCtx } = featureAccess.game
  const reportType = convertCalendarFiltersScoutReportTypeToInput(filters)
  return {
    ...range,
    eventTypes,
    teamIds: enabledOtherTeams ? undefined : filters.teamIds,
    withQuestionnaire: !isForDots,
    withAnalytics: haveGameAnalytics,
    timezone,
    seasonId: currentSeasonId,
    gameContexts: convertCalendarFiltersGameContextToInput(filters.gameContext, eventTypes, crudAvailableCtx),
    modes: isForDots ? undefined : convertCalendarFiltersScoutEventContextToInput(filters),
    scoutingEventFilters: reportType && { reportType },
    invitedEvents: filters.onlyInvited,
  }
}
