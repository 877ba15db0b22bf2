/*
 * Checks the three tab bar rules with plain entries made by a small helper. The ids are written
 * out as texts, so they have to match the values of MenuConfigMenu that the rules compare with.
 */
import { expect, test } from 'vitest'
import { chooseBadge, chooseFirstTab, chooseTabEntries } from './tabBarRules'

const entry = (id: string, isBottomBar: boolean, more = {}) => ({ id, isBottomBar, disabled: false, ...more })
const documents = 'my-administrative-documents'
const ids = (entries: { id: string }[]) => entries.map(({ id }) => id)

test('the bar shows its entries in order, locker mode only the calendar and the menu', () => {
  // In locker mode the calendar comes first although the menu precedes it here, and it appears
  // although its isBottomBar is false.
  const menu = [
    entry('menu', true),
    entry('players', true),
    entry('perfbi', true, { disabled: true }),
    entry('calendar', false),
  ]
  expect(ids(chooseTabEntries(menu, false))).toEqual(['menu', 'players'])
  expect(ids(chooseTabEntries(menu, true))).toEqual(['calendar', 'menu'])
  expect(chooseTabEntries(null, false)).toEqual([])
})

test('the session may ask for a first tab that is there', () => {
  expect(chooseFirstTab(['Players', 'Menu'], 'Menu')).toBe('Menu')
  expect(chooseFirstTab(['Players', 'Menu'], 'Calendar')).toBe('Players')
})

test('awaiting documents show one dot, on their own tab or on the menu', () => {
  const inBar = [entry(documents, true), entry('menu', true)]
  // The documents entry is outside the bar here, so the menu carries its dot; with nothing
  // awaiting, the newDate of the notes entry decides.
  const inMenu = [entry('menu', true), entry(documents, false), entry('notes', false, { newDate: '2024-01-01' })]
  expect([chooseBadge(documents, inBar, 2), chooseBadge('menu', inBar, 2)]).toEqual(['awaiting', null])
  expect(chooseBadge('menu', inMenu, 2)).toBe('awaiting')
  expect(chooseBadge('menu', inMenu, 0)).toBe('new')
  expect(chooseBadge('calendar', inMenu, 2)).toBeNull()
})
