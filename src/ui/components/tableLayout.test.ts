/*
 * Checks the widths of table cells and which columns a stretch of the table touches. Half the
 * window, rounded up, is used between the limits, as 201 gives 101; otherwise it is 200.
 */
import { expect, test } from 'vitest'
import { computeCellWidth, findColumnsBetween, getColumnWidth } from './tableLayout'

test.each([
  [360, undefined, 180],
  [500, undefined, 200],
  [190, undefined, 200],
  [201, undefined, 101],
  [0, undefined, 200],
  [360, 100, 100],
])('in a window %i wide, cells that should be %s wide are %i wide', (windowWidth, preferred, width) => {
  expect(computeCellWidth(windowWidth, preferred)).toBe(width)
})

test('a column is wider than 200 only when its style allows it', () => {
  expect(getColumnWidth({ width: 400 }, 100)).toBe(200)
  expect(getColumnWidth({ width: 400, style: [{ maxWidth: 300 }] }, 100)).toBe(300)
  // A maxWidth that is present but undefined lifts the limit.
  expect(getColumnWidth({ width: 400, style: { maxWidth: undefined } }, 100)).toBe(400)
  expect(getColumnWidth({}, 100)).toBe(100)
})

// The end is exclusive, and a stretch beyond the table still yields the last column.
test.each([
  [-50, 150, { first: 0, end: 2 }],
  [100, 200, { first: 1, end: 2 }],
  [250, 900, { first: 2, end: 3 }],
  [900, 999, { first: 2, end: 3 }],
])('the columns between %i and %i', (from, to, columns) => {
  expect(findColumnsBetween([0, 100, 200, 300], from, to)).toEqual(columns)
})
