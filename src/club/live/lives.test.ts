/*
 * Checks the window that counts as today, and the grouping and labels of competitions.
 */
import { expect, test } from 'vitest'
import { filterLiveToKeepTodayLives, groupLiveByCompetitionId, type Live } from './lives'

/**
 * `day` is a day of June 2024, as months count from 0. The date is built in local time, so the
 * tests hold in any time zone.
 */
const live = (day: number, hour: number, more: Partial<Live> = {}): Live => ({
  id: '12',
  name: 'League',
  order: 1,
  date: new Date(2024, 5, day, hour).toISOString(),
  ...more,
})

test("today's lives reach four hours into the days beside it, in the service's order", () => {
  const late = live(16, 3, { order: 2 })
  const early = live(14, 21)
  // With the 15th as today the window runs from 20:00 on the 14th to just before 04:00 on the
  // 16th. The games exactly at 20:00 and 04:00 fall out, and `order` puts `early` before `late`.
  expect(filterLiveToKeepTodayLives([late, live(16, 4), early, live(14, 20)], new Date(2024, 5, 15, 12))).toEqual([
    early,
    late,
  ])
})

test('lives stand under their competition, the first kick-off on top', () => {
  // Passed with the evening first, so the result proves that the games are sorted by time.
  const [evening, afternoon] = [live(15, 20, { countryCode: 'FR' }), live(15, 18, { countryCode: 'FR' })]
  const cup = live(15, 19, { id: '7', name: 'Cup', countryCode: 'XX' })
  const nameless = live(15, 21, { id: '8', name: null, countryCode: 'FR' })
  expect(groupLiveByCompetitionId([evening, cup, afternoon, nameless], { FR: { emoji: '🇫🇷' } })).toEqual({
    12: { competitionName: '🇫🇷 League', liveList: [afternoon, evening] },
    7: { competitionName: 'Cup (XX)', liveList: [cup] },
    8: { competitionName: '🇫🇷', liveList: [nameless] },
  })
})
