/*
 * Checks steps of 50 on a track of 250: 147 is 2.94 steps and stays in step 2, while 148 is 2.96
 * and counts as 3.
 */
import { expect, test } from 'vitest'
import { calculatePositionIndex, formatPosition } from './sliderPositions'

test.each([
  [147, 2, 147, 125],
  [148, 3, 148, 175],
  [-10, 0, 0, 25],
  [400, 4, 250, 225],
])('a slider of five steps released at %i', (position, index, drawn, drawnByMagnet) => {
  expect(calculatePositionIndex(position, 50, 5)).toBe(index)
  expect(formatPosition(position, 250, 50, 5)).toBe(drawn)
  expect(formatPosition(position, 250, 50, 5, true)).toBe(drawnByMagnet)
})
