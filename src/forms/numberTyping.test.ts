/*
 * Checks what a typed text becomes, with and without its zeros, how limits and step change it, and
 * which texts count as unfinished.
 */
import { expect, test } from 'vitest'
import { convertValue, convertValueToNumber, isDirtyValue } from './numberTyping'

// For '00.5' the number prints as 0.5, which brings one of the two typed zeros itself, so one is
// added. '100' has no separator, so its end zeros aren't appended a second time.
test.each([
  ['1,50', '1.5', '1.50'],
  ['1,2,3', '1.2', '1.2'],
  ['12abc', '12', '12'],
  [' -3.0', '-3', '-3.0'],
  ['007', '7', '007'],
  ['00.5', '0.5', '00.5'],
  ['0.50', '0.5', '0.50'],
  ['10.00', '10', '10.00'],
  ['100', '100', '100'],
  ['-', null, null],
  ['Infinity', null, null],
])('%s becomes %s, or with its zeros %s', (typed, plain, kept) => {
  expect(convertValue(typed)).toBe(plain)
  expect(convertValue(typed, true)).toBe(kept)
})

// Halves round upwards, so -2.5 becomes -2. A step of 0.25 means two decimals, not multiples of
// it: 1.234 gives 1.23.
test.each([
  ['2.5', { step: 1 }, '3'],
  ['-2.5', { step: 1 }, '-2'],
  ['1.25', { step: 0.1 }, '1.3'],
  ['1.234', { step: 0.25 }, '1.23'],
  ['5', { min: 10 }, '10'],
  ['150', { max: 100 }, '100'],
  ['-5', { min: 0, max: 3 }, '0'],
])('%s within %o is %s', (typed, { min, max, step }: { min?: number; max?: number; step?: number }, result) =>
  expect(convertValue(typed, false, min, max, step)).toBe(result),
)

// The limit turns 1.5 into 1; with the typed zero appended it would read 10.
test('kept zeros never make a limited number larger', () => expect(convertValue('1.50', true, 0, 1)).toBe('1'))

test('unfinished numbers', () => {
  expect(['-', '12.', '12,', '1.50', '0.'].every(isDirtyValue)).toBe(true)
  expect(['', '10', '1.5', '-1', null].some(isDirtyValue)).toBe(false)
  expect(convertValueToNumber(undefined)).toBeNull()
})
