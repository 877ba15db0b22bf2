/*
 * Checks the clock text against a fixed current time, and the limits of moving the clock.
 */
import { expect, it } from 'vitest'
import { moveTimer, onCalculateTimer } from './gameTimer'

const at = (time: string) => `2024-06-16T${time}.000Z`

// A running clock counts from its start, a stopped one shows only its pause seconds, and a start
// in the future counts as zero.
it.each([
  [{ timerStartDate: at('15:00:00'), pauseSeconds: 0 }, '12:34'],
  [{ timerStartDate: at('15:12:34'), pauseSeconds: 61 }, '01:01'],
  [{ timerStartDate: null, pauseSeconds: 10_800 }, '180:00'],
  [{ timerStartDate: at('15:13:00'), pauseSeconds: 0 }, '00:00'],
  [null, '00:00'],
])('shows %o as %s', (timer, text) => {
  const { minutesFormatted, secondsFormatted } = onCalculateTimer(timer, new Date(at('15:12:34')))
  expect(`${minutesFormatted}:${secondsFormatted}`).toBe(text)
})

it('moves between nothing and three hours', () => {
  // 10830 is cut to 10800, and -20 is raised to 0.
  expect([moveTimer(10_770, 60), moveTimer(40, -60), moveTimer(100, 60)]).toEqual([10_800, 0, 160])
})
