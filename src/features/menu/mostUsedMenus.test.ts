/*
 * Checks the counting of menu uses and the choice of shortcuts. The pure functions get a fixed
 * date, while the stored counts go through userPreferences with the present one.
 */
import { expect, test } from 'vitest'
import type { MenuConfigItem } from '#/club/menu/MenuConfigurationContext'
import { userPreferences } from '#/session/PreferenceManager'
import {
  chooseMostUsedMenus,
  filterMostUsedMenus,
  getMostUsedMenus,
  MOST_USED_PREFERENCE,
  onDeleteMostUsedMenuPref,
  onUpdateMostUsedMenus,
  updateMostUsedMenus,
} from './mostUsedMenus'

/**
 * Half past midnight on 31 July, local time, as months count from 0. In zones an hour or more
 * ahead of UTC it is still 30 July there, so a day taken in UTC would be noticed.
 */
const now = new Date(2024, 6, 31, 0, 30)

test('counts the uses of the last 30 local days', () => {
  const old = { notes: { '2024-07-01': 5, '2024-07-02': 1, '2024-08-02': 1 }, live: { '2024-06-01': 9 } }
  const kept = filterMostUsedMenus(old, now)
  // 30 days before 31 July is 1 July, which is dropped itself. live has no days left and
  // disappears, while a day in the future stays.
  expect(kept).toEqual({ notes: { '2024-07-02': 1, '2024-08-02': 1 } })
  const counted = updateMostUsedMenus(updateMostUsedMenus(kept, 'notes', now), 'notes', now)
  expect(counted.notes).toEqual({ '2024-07-02': 1, '2024-07-31': 2, '2024-08-02': 1 })
  expect(updateMostUsedMenus(kept, '', now)).toEqual(kept)
})

test('keeps the counts with the user', () => {
  userPreferences.init({ [MOST_USED_PREFERENCE]: { live: { '2000-01-01': 9 } } })
  const counted = onUpdateMostUsedMenus('notes')
  expect(Object.keys(counted)).toEqual(['notes'])
  expect(getMostUsedMenus()).toEqual(counted)
  onDeleteMostUsedMenuPref()
  expect(getMostUsedMenus()).toEqual({})
})

/**
 * The order runs against the position: in 'abcdef', a gets 6 and c gets 4. With equal counts c
 * therefore comes before a, which gives 'bca'.
 */
const menuOf = (ids: string) =>
  Array.from(ids, (id, index) => ({ id, order: ids.length - index, isBottomBar: false }) as MenuConfigItem)
/**
 * Splits a total over two days, 4 into 3 and 1, so that the choice has to add them up.
 */
const usesOf = (counts: Record<string, number>) =>
  Object.fromEntries(Object.entries(counts).map(([id, count]) => [id, { '2024-07-31': count - 1, '2024-07-30': 1 }]))

test.each([
  ['the most used first, then by the order of the menu', 'abcdef', { a: 4, b: 9, c: 4 }, 'bca'],
  ['five at most', 'abcdefg', { a: 7, b: 6, c: 5, d: 4, e: 3, f: 2 }, 'abcde'],
  ['nothing for a single one', 'abcdef', { a: 4, unknown: 9 }, ''],
  ['nothing in a short menu', 'abcde', { a: 4, b: 9 }, ''],
])('shows %s', (_, ids, counts, shown) => {
  const chosen = chooseMostUsedMenus(menuOf(ids), usesOf(counts as Record<string, number>))
  expect(chosen.map(({ id }) => id).join('')).toBe(shown)
})
