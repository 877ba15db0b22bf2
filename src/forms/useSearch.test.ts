/*
 * Checks the plain search function and the delay without rendering the hook. Fake timers drive the
 * delay, so the seconds of typing cost no real time.
 */
import { expect, test, vi } from 'vitest'
import { createDelay, searchItems } from './useSearch'

const names = ['Élodie', 'ELODIE', 'Łukasz', 'a b']

test.each([
  ['ÉLO', ['Élodie', 'ELODIE']],
  ['  lo ', ['Élodie', 'ELODIE']],
  ['   ', names],
  ['luk', []],
  ['a  b', []],
])('"%s" finds %j', (text, found) => {
  expect(searchItems(names, text)).toEqual(found)
})

test('whatever is searched, the other filter holds', () => {
  const isShort = (name: string) => name.length < 4
  expect(searchItems(names, '', null, isShort)).toEqual(['a b'])
  expect(searchItems(names, 'e', null, isShort)).toEqual([])
})

test('steady typing is applied once a second, and once more after its end', () => {
  vi.useFakeTimers()
  const applied: number[] = []
  const { change } = createDelay<number>((value) => applied.push(value))
  for (let typed = 0; typed < 30; typed++) {
    change(typed)
    vi.advanceTimersByTime(100)
  }
  change(30)
  vi.advanceTimersByTime(249)
  // The value 9, typed at 900 ms, has 100 ms left of its second and is told at 1000; 10 then
  // starts a new second. 30 comes at 3000 and waits the full 250.
  expect(applied).toEqual([9, 19, 29])
  vi.advanceTimersByTime(1)
  expect(applied.at(-1)).toBe(30)
  vi.useRealTimers()
})
