/*
 * Exercises the menu rules as plain functions: moving an entry, laying a stored preference over
 * the defaults, and telling whether both groups are present. Menus are built from strings of
 * one-letter ids and results are read back as strings of ids, so a failing case shows the wrong
 * order at a glance.
 */
import { expect, test } from 'vitest'
import type { MenuConfigItem } from './MenuConfigurationContext'
import {
  changePositionMenuConfiguration,
  getMainMenuConfiguration,
  getSecondaryMenuConfiguration,
  isMultiGroupMenu,
  sortMenuConfigurationWithLocalStorage,
} from './menuConfigurationRules'

const idsOf = (menu: MenuConfigItem[]) => menu.map(({ id }) => id).join(' ')
const tabsOf = (menu: MenuConfigItem[]) => idsOf(getMainMenuConfiguration(menu))
const othersOf = (menu: MenuConfigItem[]) => idsOf(getSecondaryMenuConfiguration(menu))

/**
 * The rank comes from the letter, 97 for 'a' and 98 for 'b', so alphabetical order is the expected
 * order until something changes it.
 */
const item = (id: string, changes?: Partial<MenuConfigItem>): MenuConfigItem => ({
  id,
  group: 'common',
  label: id,
  icon: 'menu',
  disabled: false,
  isBottomBar: true,
  order: id.charCodeAt(0),
  ...changes,
})
/**
 * Its rank of 0 would put it first, so the expected strings ending in 'menu' hold only because
 * locked entries sort after the other tabs.
 */
const locked = item('menu', { locked: true, order: 0 })
const menuOf = (tabs: string, others: string) => [
  locked,
  ...Array.from(tabs, (id) => item(id)),
  ...Array.from(others, (id) => item(id, { isBottomBar: false })),
]

test.each([
  ['up', 'b', 'b a c menu', 'x y z'],
  ['up', 'a', 'b c a menu', 'x y z'],
  ['down', 'c', 'c a b menu', 'x y z'],
  ['down', 'z', 'a b c menu', 'z x y'],
  ['up', 'menu', 'a b c menu', 'x y z'],
  ['down', 'off', 'a b c menu', 'x y z'],
  ['down', 'unknown', 'a b c menu', 'x y z'],
  ['left', 'b', 'a b c menu', 'x y z'],
] as const)('moves %s: %s', (direction, id, tabs, others) => {
  const menu = [...menuOf('abc', 'xyz'), item('off', { disabled: true })]
  // The cast lets 'left' through: it has no step, so the menu must come back merely sorted.
  const moved = changePositionMenuConfiguration(menu, id, direction as 'up')
  expect([tabsOf(moved), othersOf(moved)]).toEqual([tabs, others])
  // A move hands the existing ranks round and makes no new ones.
  expect(moved.map(({ order }) => order).sort()).toEqual(menu.map(({ order }) => order).sort())
})

test('lays the stored choice over the defaults, within two to five tabs', () => {
  const defaults = menuOf('ab', 'cdefg')
  const apply = (preference: object) => sortMenuConfigurationWithLocalStorage(defaults, preference as never)
  const asTab = { isBottomBar: true }
  // Seven tabs are asked for; the locked one takes a place of the five, so a to d fill the other
  // four.
  expect(tabsOf(apply({ c: asTab, d: asTab, e: asTab, f: asTab }))).toBe('a b c d menu')
  // Only the locked tab is left, so one is added: b with rank 98 comes before a with 999.
  expect(tabsOf(apply({ a: { isBottomBar: false, order: 999 }, b: { isBottomBar: false } }))).toBe('b menu')
  expect(tabsOf(apply({ a: { order: 'last', isBottomBar: 'no' }, b: null, unknown: asTab }))).toBe('a b menu')
})

test('tells a menu with both groups', () => {
  const hpt = item('a', { group: 'hpt' })
  expect(isMultiGroupMenu([hpt, item('b', { group: 'scouting' })])).toBe(true)
  expect(isMultiGroupMenu([hpt, item('b', { group: 'scouting', disabled: true })])).toBe(false)
  expect(isMultiGroupMenu(null)).toBe(false)
})
