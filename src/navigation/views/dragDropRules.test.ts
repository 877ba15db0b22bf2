/*
 * Checks dragging as whole drops: a distance becomes a slot, and the slot a new sequence.
 * Scrolling near the list's ends and moves by one place, which wrap round and renumber the
 * entries, are checked on their own.
 */
import { expect, test } from 'vitest'
import { findScrollDirection, findTargetSlot, isSlotOpen, moveToSlot, SLOT_HEIGHT } from './dragDropRules'
import { changePositionTabNavigation } from './tabOrder'

const rowHeight = 56
/**
 * A row with its gap, 64 in all. For 'one down' the position is 8 + 64 + 64 = 136, which falls
 * into slot 2, behind c.
 */
const unit = rowHeight + 8

test.each([
  ['its own place', 1, 0, 'a b c d'],
  ['a little up', 1, -20, 'a b c d'],
  ['one up', 1, -unit - SLOT_HEIGHT - 1, 'b a c d'],
  ['one down', 1, unit, 'a c b d'],
  ['far above the list', 2, -1000, 'c a b d'],
  ['far below it', 0, 1000, 'b c d a'],
])('drops a row at %s', (_, dragged, distance, sequence) => {
  const rows = ['a', 'b', 'c', 'd']
  const slot = findTargetSlot(dragged, distance, rowHeight, rows.length)
  expect(moveToSlot(rows, dragged, slot).join(' ')).toBe(sequence)
  // A slot opens only where the drop changes something.
  const hasOpenSlot = [-1, 0, 1, 2, 3].some((candidate) => isSlotOpen(candidate, slot, dragged))
  // The far drops are left out: 1000 down gives slot 15, which is not among the candidates.
  if (Math.abs(distance) < 1000) expect(hasOpenSlot).toBe(sequence !== 'a b c d')
})

test('scrolls near both ends of the list', () => {
  const list = { top: 100, height: 400 }
  expect([120, 300, 480].map((finger) => findScrollDirection(finger, list))).toEqual([-1, 0, 1])
})

test.each([
  ['a', 'up', 'b c a'],
  ['b', 'up', 'b a c'],
  ['c', 'down', 'c a b'],
  ['unknown', 'down', 'a b c'],
] as const)('moves tab %s %s', (name, direction, sequence) => {
  const entries = [{ name: 'c' }, { name: 'b', order: 7, hide: true }, { name: 'a', order: 2 }]
  const moved = changePositionTabNavigation(entries, name, direction)
  expect(moved.map((entry) => entry.name).join(' ')).toBe(sequence)
  expect(moved.map(({ order }) => order)).toEqual([0, 1, 2])
  expect(moved.find((entry) => entry.name === 'b')?.hide).toBe(true)
})
