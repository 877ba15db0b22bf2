/*
 * Pins down two rules of the return plan: how a day is numbered within an injury, and which
 * consultations belong to a season. Both are checked at their edges, where a day more or less
 * changes the result.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import type { Injury } from '#/club/medical/medicalRecords'
import { computeInjuryOffset, filterInjuriesForCurrSeason } from './returnPlanRules'

/**
 * Null passes through, so an injury without an end keeps null in that field.
 */
const on = (day: string | null) => day && `${day}T00:00:00.000Z`
const make = (
  startDate: string,
  estimatedEndDate: string | null = null,
  realEndDate: string | null = null,
): Injury => ({
  id: `${startDate} ${realEndDate ?? estimatedEndDate}`,
  consultationReasonId: 'injury',
  startDate: on(startDate),
  estimatedEndDate: on(estimatedEndDate),
  realEndDate: on(realEndDate),
})

// The rows cover the day before the start, the return day and the day after it, a real end that
// outranks the later estimate, an injury that starts and returns on one day, and one that stays
// open for 31 days.
test.each<[injury: Injury, day: string, offset: number | null]>([
  [make('2026-03-27', '2026-03-31'), '2026-03-26', null],
  [make('2026-03-27', '2026-03-31'), '2026-03-27', 0],
  [make('2026-03-27', '2026-03-31'), '2026-03-30', 3],
  [make('2026-03-27', '2026-03-31'), '2026-03-31', -1],
  [make('2026-03-27', '2026-03-31'), '2026-04-01', null],
  [make('2026-03-27', '2026-03-31', '2026-03-29'), '2026-03-29', -1],
  [make('2026-03-27', '2026-03-31', '2026-03-29'), '2026-03-30', null],
  [make('2026-03-27', '2026-03-27'), '2026-03-27', 0],
  [make('2026-03-27'), '2026-04-27', 31],
])('%o on %s', (injury, day, offset) => {
  expect(computeInjuryOffset(injury, day)).toBe(offset)
})

test("a season's plan shows its injuries alone", () => {
  const season = { extendedStartDate: dayjs('2026-07-01'), extendedEndDate: dayjs('2027-06-30').endOf('day') }
  // The season's first and last day count as inside.
  const inside = [make('2026-07-01'), make('2027-06-01', '2027-06-30')]
  const outside = [make('2026-06-30'), make('2027-06-01', '2027-07-01')]
  const visit = { ...make('2026-08-01'), consultationReasonId: 'physio' }
  expect(filterInjuriesForCurrSeason([...inside, ...outside, visit], season)).toEqual(inside)
  expect(filterInjuriesForCurrSeason(inside, null)).toEqual([])
})
