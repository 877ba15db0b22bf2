import { beforeEach, expect, test } from 'vitest'
import { userPreferences } from '#/session/PreferenceManager'
import { computeTabOrder } from './navigationTabStore'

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
  const order = computeTabOrder(available, null, 'tabs')
  expect(order.map(({ name, hide }) => (hide ? `${name}-` : name)).join(' ')).toBe(expected)
  expect(order.map((entry) => entry.order)).toEqual([0, 1, 2])
  expect(computeTabOrder(available, null, 'tabs', true).some((entry) => 'hide' in entry)).toBe(false)
})
