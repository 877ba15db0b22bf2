/*
 * Starts from a, b, c, as c has no order and sorts last; an unknown id just renumbers, and the
 * input array keeps its own order.
 */
import { expect, test } from 'vitest'
import { changePositionSortableItems } from './sortableItems'

test.each([
  ['b', 'up', 'bac'],
  ['a', 'up', 'bca'],
  ['c', 'down', 'cab'],
  ['a', 'down', 'bac'],
  ['x', 'down', 'abc'],
] as const)('moves %s %s', (id, direction, expected) => {
  const items = [{ id: 'c' }, { id: 'b', order: 20 }, { id: 'a', order: 5 }]
  const moved = changePositionSortableItems(items, id, direction)
  expect(moved).toEqual([...expected].map((letter, order) => ({ id: letter, order })))
  expect(items.map((item) => item.id)).toEqual(['c', 'b', 'a'])
})
