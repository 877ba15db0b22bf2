/*
 * Checks the selection functions on small lists of options, with the edge cases that a form can
 * meet: unknown and falsy values, duplicates, number-like names, equal-looking records and missing
 * groups.
 */
import { expect, test } from 'vitest'
import {
  generateDataForSection,
  getGroupIdCheckAllMap,
  getLabel,
  getSelectedOptions,
  isKeySelected,
  searchOptions,
  selectKeys,
  selectValue,
  unselectKeys,
} from './selection'

const option = (value: string | number | object, label = String(value), groupId?: string, groupOrder?: number) => ({
  value,
  label,
  groupId,
  groupOrder,
})

test('a value selects the options that it names', () => {
  const options = [option('b'), option('a'), option(0), option('a', 'second a')]
  // 'gone' names no option, and 0 names one but is a falsy key, so neither is stored.
  expect(selectValue(options, ['a', 'gone', 'b', 0], true)).toEqual({ a: 'a', b: 'b' })
  expect(selectValue(options, 0, false)).toEqual({})
  // A value of the wrong form gives null, unlike the empty map of a fitting value that selects
  // nothing.
  expect([selectValue(options, 'a', true), selectValue(options, ['a'], false)]).toEqual([null, null])
})

test('whole numbers come first in the shown text', () => {
  const options = [option('b'), option(10), option(9), option('05')]
  const keys = Object.values(selectKeys(['b', 10, '05', 9]))
  // Objects list whole-number names first, in rising order. '05' isn't such a name, so it stays
  // behind 'b' as inserted.
  expect(getLabel(keys, options).map(({ label }) => label)).toEqual(['9', '10', 'b', '05'])
})

test('records are told apart', () => {
  const [ann, bob] = [{ name: 'Ann' }, { name: 'Bob' }]
  const options = [option(ann, 'Ann'), option(bob, 'Bob')]
  const selection = selectKeys([bob, ann])
  expect(getSelectedOptions(options, unselectKeys([ann], selection))).toEqual([options[1]])
  // An equal-looking new object gets a name of its own and so isn't selected.
  expect(isKeySelected(selection, { name: 'Ann' })).toBe(false)
})

test('sections keep the order of their groups unless they carry one', () => {
  const titles = (order: (number | undefined)[]) =>
    generateDataForSection(['z', undefined, 'a', 'z'].map((group, at) => option(at, 'x', group, order[at]))).map(
      ({ title }) => title,
    )
  expect(titles([])).toEqual(['z', '', 'a'])
  // The orders go to the first three options: z gets 3, the group without a name 2 and a 1. The
  // second z has none, which changes nothing.
  expect(titles([3, 2, 1])).toEqual(['a', '', 'z'])
})

test('a search ignores accents and case, the counts ignore the search', () => {
  const options = [option('a', 'Équipe A', 'x'), option('b', 'Team B', 'x')]
  expect(searchOptions(options, 'EQUI')).toEqual([options[0]])
  expect(searchOptions(options, 'éq')).toEqual([options[0]])
  expect(getGroupIdCheckAllMap(options, selectKeys(['b']))).toEqual({ x: { selected: 1, total: 2 } })
})
