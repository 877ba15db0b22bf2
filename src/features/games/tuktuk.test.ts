/*
 * Checks how requests find a handler by type, entity id and optional `uid`. Each test builds its
 * own instance, so no registration carries over. Two rejections are told apart by message: one for
 * a type without registrations, one for a type that has some but none that match.
 */
import { expect, test } from 'vitest'
import { TukTuk } from './tuktuk'

const answer = (text: string) => async (payload: unknown) => `${text} ${payload}`

test('a request goes to whoever serves the entity', async () => {
  const tuktuk = new TukTuk()
  await expect(tuktuk.request('sandbox', '1')).rejects.toThrow('No handler registered for event "sandbox"')
  // The empty entity id makes `register` return early, so this handler is not stored.
  tuktuk.register('sandbox', '', 'a', answer('nobody'))
  tuktuk.register('sandbox', '1', 'a', answer('first'))
  tuktuk.register('sandbox', '2', 'a', answer('other'))
  expect(await tuktuk.request('sandbox', '1', 'now')).toBe('first now')
  expect(await tuktuk.requestAll('sandbox', '2', 'now')).toEqual(['other now'])
  // The type has registrations here, so an unknown id gives an empty list instead of a rejection.
  expect(await tuktuk.requestAll('sandbox', '3', 'now')).toEqual([])
  const missing = 'No handler registered for event "sandbox" with id'
  await expect(tuktuk.request('sandbox', '3')).rejects.toThrow(`${missing} "3"`)
  await expect(tuktuk.request('sandbox', '1', 'now', 'b')).rejects.toThrow(`${missing} "1"`)
})

test('a second handler for an entity answers under the first registration', async () => {
  const tuktuk = new TukTuk()
  tuktuk.register('sandbox', '1', 'a', answer('first'))
  tuktuk.register('sandbox', '1', 'b', answer('second'))
  // The second handler was stored under 'a', so no registration carries 'b' and nothing is
  // removed.
  tuktuk.unregister('b')
  expect(await tuktuk.request('sandbox', '1', 'now', 'a')).toBe('second now')
  tuktuk.unregister('a')
  await expect(tuktuk.requestAll('sandbox', '1')).rejects.toThrow('No handler registered for event "sandbox"')
})
