/*
 * Computes the periods that the date pickers offer and the session types that go with a request. A
 * period is a pair of ISO strings, widened to whole local days whenever it is rounded or picked.
 * Dual periods keep both chosen ends, with optional rounding and a limit on length; single periods
 * are derived from one date and the display unit. The functions return new forms and leave their
 * input as it was.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { getStartOfTheWeek } from '#/model/calendarDates'
import { CalendarEventTypes, DisplayPeriodUnit, PeriodUnit, SessionType } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { DateRequest } from '../pageRequests'

export type Period = { startDate: string; endDate: string }
export type PeriodForm = { displayPeriod: DisplayPeriodUnit; fdow: number; snapToUnit: boolean; range: Period }

const { Sessions, Days, Weeks, Months } = DisplayPeriodUnit

/** How periods are counted. */
export const getDateUnitFromDisplayUnit = (unit: DisplayPeriodUnit | PeriodUnit): 'week' | 'month' =>
  unit === Months ? 'month' : 'week'

/** In those units; figures by day or by session fill the screen sooner. */
export const getMaxDisplayedRangeUnitCount = (unit: DisplayPeriodUnit): number =>
  unit === Weeks || unit === Months ? 12 : 8

/**
 * Days and sessions are no units to snap to, so they become weeks; weeks and months pass through.
 */
export const getLongitudinalSnapUnitFromDisplayUnit = (unit: DisplayPeriodUnit): string =>
  unit === Sessions || unit === Days ? PeriodUnit.Weeks : unit

/**
 * The first day of the week, fdow, has no effect on months.
 */
export const getStartOf = (unit: 'week' | 'month', date: Dayjs | string, fdow: number): Dayjs =>
  unit === 'week' ? getStartOfTheWeek(date, fdow) : dayjs(date).startOf('month')

const toPeriod = (start: Dayjs, end: Dayjs): Period => ({
  startDate: start.startOf('day').toISOString(),
  endDate: end.endOf('day').toISOString(),
})

/** All of the weeks or months in which the dates lie. */
export const roundPerfbiDateToUnit = (start: string, end: string, displayPeriod: DisplayPeriodUnit, fdow: number) => {
  // The end is the start of the next unit less one day, which works for months of any length: 10
  // March gives 1 March, then 1 April, then 31 March.
  const unit = getDateUnitFromDisplayUnit(displayPeriod)
  return {
    ...toPeriod(getStartOf(unit, start, fdow), getStartOf(unit, end, fdow).add(1, unit).subtract(1, 'day')),
    unit: getLongitudinalSnapUnitFromDisplayUnit(displayPeriod),
    snapToUnit: true,
  }
}

/**
 * Missing dates become the current moment. The undefined fallback matters: dayjs reads null as an
 * invalid date, on which toISOString throws.
 */
export const convertDatePickerInputToFormData = ({ dateRange }: DateRequest): PeriodForm => ({
  displayPeriod: dateRange?.displayPeriod,
  fdow: dateRange?.fdow,
  snapToUnit: dateRange?.snapToUnit ?? false,
  range: {
    startDate: dayjs(dateRange?.startDate ?? undefined).toISOString(),
    endDate: dayjs(dateRange?.endDate ?? undefined).toISOString(),
  },
})

const limitPeriod = ({ startDate, endDate }: Period, displayPeriod: DisplayPeriodUnit): Period => {
  const unit = getDateUnitFromDisplayUnit(displayPeriod)
  const limit = getMaxDisplayedRangeUnitCount(displayPeriod)
  // The difference is cut to whole units, so 12 weeks and 6 days still count as 12 and pass the
  // limit.
  if (dayjs(endDate).diff(startDate, unit) <= limit) return { startDate, endDate }
  return { startDate, endDate: dayjs(startDate).add(limit, unit).endOf('day').toISOString() }
}

/** From and to, rounded where that is wanted, and no longer than the page can show. */
export const changeDualPeriod = (form: PeriodForm, change: Partial<PeriodForm>): PeriodForm => {
  // The change is merged first, so that rounding and limit follow the new unit and week start.
  const next = { ...form, ...change }
  // A newly picked range is widened to whole days; otherwise the form's range is used as it
  // stands.
  const { startDate, endDate } = change.range
    ? toPeriod(dayjs(change.range.startDate), dayjs(change.range.endDate))
    : form.range
  const range = next.snapToUnit
    ? roundPerfbiDateToUnit(startDate, endDate, next.displayPeriod, next.fdow)
    : { startDate, endDate }
  // The limit comes after rounding, since rounding can lengthen the range. It also leaves out the
  // extra unit and snapToUnit that rounding returns.
  return { ...next, range: limitPeriod(range, next.displayPeriod) }
}

/** The week, the month or the day that holds the date. */
const getPeriodAround = (date: string, displayPeriod: DisplayPeriodUnit, fdow: number): Period => {
  if (displayPeriod !== Weeks && displayPeriod !== Months) return toPeriod(dayjs(date), dayjs(date))
  const { startDate, endDate } = roundPerfbiDateToUnit(date, date, displayPeriod, fdow)
  return { startDate, endDate }
}

/**
 * The first matching change decides the range, in the order unit, range, week start; a change that
 * carries several isn't combined.
 */
export const changeSinglePeriod = (form: PeriodForm, change: Partial<PeriodForm>): PeriodForm => {
  const next = { ...form, ...change }
  const { startDate, endDate } = form.range
  // The old start is the anchor: the week from 29 January to 4 February becomes January.
  if (change.displayPeriod) return { ...next, range: getPeriodAround(startDate, change.displayPeriod, form.fdow) }
  // The end of the tapped range is ignored.
  if (change.range) return { ...next, range: getPeriodAround(change.range.startDate, form.displayPeriod, form.fdow) }
  if (change.fdow && form.displayPeriod === Weeks) {
    // Picks the end that shares more days with the old week. From 1 to 3, the week of 1 to 7
    // January 2024 becomes 3 to 9 January; going back, the start leads to 1 to 7 January again.
    const kept = change.fdow > form.fdow ? endDate : startDate
    return { ...next, range: getPeriodAround(kept, Weeks, change.fdow) }
  }
  return next
}

/** Pages know one kind of game; an account may have the other, or both. */
export const patchSessionTypes = (
  sessionTypes: SessionType[] | null | undefined,
  featureAccess: Pick<AppConfiguration, 'calendar'>,
): SessionType[] => {
  const types = sessionTypes ?? []
  const { Game, GameV2 } = SessionType
  const accountTypes = featureAccess.calendar.types
  // A type is added when its counterpart is asked for, it isn't in the list yet, and the account
  // has it. With gamev2 on the account, game becomes game and gamev2, while training stays alone.
  const isAdded = (type: SessionType, other: SessionType, accountType: CalendarEventTypes) =>
    types.includes(other) && !types.includes(type) && accountTypes.includes(accountType)
  return [
    ...types,
    ...(isAdded(GameV2, Game, CalendarEventTypes.GameV2) ? [GameV2] : []),
    ...(isAdded(Game, GameV2, CalendarEventTypes.Game) ? [Game] : []),
  ]
}
