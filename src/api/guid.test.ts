/*
 * Draws 1000 ids and checks that none repeats and all fit the pattern.
 */
import { expect, test } from 'vitest'
import { guid } from './guid'

test('each id is new and has the usual form', () => {
  const ids = Array.from({ length: 1000 }, guid)
  expect(new Set(ids).size).toBe(1000)
  expect(ids.filter((id) => !/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(id))).toEqual([])
})
