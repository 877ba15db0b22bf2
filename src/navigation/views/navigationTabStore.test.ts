/*
 * Checks how the shown tabs come about. A stored order is cleaned of unknown entries, sorted,
 * completed and renumbered. Then tabs that change places are taken out and put back, in the same
 * two steps that the store runs before and after its wait.
 */
import { beforeEach, expect, test } from 'vitest'
import { userPreferences } from '#/session/PreferenceManager'
import { addTabs, computeTabOrder, keepUnmovedTabs } from './navigationTabStore'

const available = ['a', 'b', 'c'].map((name) => ({ name }))

beforeEach(() => userPreferences.init())

test.each([
  ['nothing', undefined, 'a b c'],
  ['no list', { a: 1 }, 'a b c'],
  ['a list with gaps', [{ name: 'a', order: 7 }, { name: 'c', order: 2 }, { name: 'b' }], 'c a b'],
  ['tabs that are gone', [{ name: 'old', order: 0 }, null, { name: 'b', order: 1 }], 'b a c'],
  ['a hidden tab', [{ name: 'c', order: 0, hide: true }], 'c- a b'],
  ['hidden tabs only', ['b', 'a', 'c'].map((name, order) => ({ name, order, hide: true })), 'b a c'],
])('stored is %s', (_, stored, expected) => {
  userPreferences.prefs.tabs = stored
  // Without a given order the stored preference is read.
  const order = computeTabOrder(available, null, 'tabs')
  expect(order.map(({ name, hide }) => (hide ? `${name}-` : name)).join(' ')).toBe(expected)
  expect(order.map((entry) => entry.order)).toEqual([0, 1, 2])
  expect(computeTabOrder(available, null, 'tabs', true).some((entry) => 'hide' in entry)).toBe(false)
})

const list = (names: string) => names.split('').map((name) => ({ name }))
const join = (tabs: { name: string }[]) => tabs.map(({ name }) => name).join('')

test.each([
  ['a moved tab goes and comes back', 'abcd', 'bcda', 'c', 'bcd', 'bcda'],
  ['tabs that would pass a held one go, not the held one', 'abcd', 'cabd', 'c', 'cd', 'cabd'],
  ['two held tabs stay as they are', 'abcd', 'dcba', 'ad', 'ad', 'cbad'],
])('%s', (_, shown, wanted, held, kept, arranged) => {
  // In the second case a and b would pass the held c, so they go; d stays behind it either way.
  const unmoved = keepUnmovedTabs(list(shown), list(wanted), held.split(''))
  expect(join(unmoved)).toBe(kept)
  expect(join(addTabs(unmoved, list(wanted)))).toBe(arranged)
})

test('tabs that the clock adds come to their places, but never before the open one', () => {
  expect(join(addTabs(list('acf'), list('abcdefg'), 'a'))).toBe('abcdefg')
  // Here b belongs before c at place 1, but the open f is at 2, so b goes to place 3 at the
  // earliest.
  expect(join(addTabs(list('acf'), list('abcdefg'), 'f'))).toBe('acfbdeg')
})
