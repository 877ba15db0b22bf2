/*
 * Checks the bar's geometry with five tabs of uneven width, 600 in all, and the values between two
 * tabs during a swipe.
 */
import { expect, test } from 'vitest'
import { createItemsWidth, getScrollOffset, interpolateBetweenTabs, withItemWidth } from './navigationBarGeometry'

const widths = [100, 80, 120, 200, 100]
// The tabs tell their widths in any order.
const items = [3, 0, 4, 2, 1].reduce((known, index) => withItemWidth(known, index, widths[index]), createItemsWidth(5))

test('the row is scrolled so that the focused tab is centred, but not past its ends', () => {
  expect(items.map(({ offset }) => offset)).toEqual([0, 100, 180, 300, 500])
  const offsetsIn = (screenWidth: number, enabledTabOrder: boolean) =>
    items.map((_, index) => getScrollOffset(items, index, screenWidth, enabledTabOrder))
  // Tab 3 has its centre at 400, so half a screen less gives 250. The last one wants 400, but the
  // row ends at 300, or at 330 with the button.
  expect(offsetsIn(300, false)).toEqual([0, 0, 90, 250, 300])
  expect(offsetsIn(300, true)).toEqual([0, 0, 90, 250, 330])
  expect(offsetsIn(630, false)).toEqual([0, 0, 0, 0, 0])
})

test('during a swipe the bar is between two tabs', () => {
  expect([-0.5, 0.5, 1, 2.25, 9].map((position) => interpolateBetweenTabs([0, 10, 20, 60], position))).toEqual([
    0, 5, 10, 30, 60,
  ])
})
