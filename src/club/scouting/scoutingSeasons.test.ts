/*
 * Checks the order of the seasons and the choice of the default one against fixed days, so the
 * results don't change with today's date.
 */
import { expect, test } from 'vitest'
import { findDefaultSeasonId, sortScoutingSeasons } from './scoutingSeasons'

const season = (id: string, startDate: string, endDate: string) => ({ id, name: id, startDate, endDate })
const seasons = [
  season('24/25', '2024-07-01', '2025-06-30'),
  season('2028', '2028-01-01', '2028-12-31'),
  season('27/28', '2027-08-01', '2028-07-31'),
  season('2025', '2025-01-01', '2025-12-31'),
  season('short', '2024-07-01', '2024-12-31'),
]

// From 2025 the limit is 2027, which drops "2028" but keeps "27/28". "24/25" and "short" begin
// together, so the later end comes first.
test('seasons come newest first, without those of the far future', () => {
  expect(sortScoutingSeasons(seasons, '2025-03-01').map(({ id }) => id)).toEqual(['27/28', '2025', '24/25', 'short'])
})

// In March both "24/25" and "2025" hold the day, and the one across two years wins. By September
// only "2025" does.
test.each([
  ['2025-03-01', '24/25'],
  ['2025-09-01', '2025'],
  ['2026-09-01', null],
])('on %s the season is %s', (day, id) => {
  expect(findDefaultSeasonId(sortScoutingSeasons(seasons, day), day)).toBe(id)
})
