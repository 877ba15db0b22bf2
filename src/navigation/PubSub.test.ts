/*
 * Checks that a message reaches its listeners before `notify` returns and that the sender is left
 * out. The registrations live in the module, so they are emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { PubSub, PubSubMessageType } from './PubSub'

const type = PubSubMessageType.UpdateShortlist
const message = { shortlistId: '1' }

beforeEach(() => PubSub.removeAllListeners())

test('tells everybody but the sender, at once', () => {
  const [one, other] = [vi.fn(), vi.fn()]
  expect(PubSub.notify(type, message)).toBe(false)
  PubSub.addListener(type, 'one', one)
  // True although the sender is the only listener: the result tells of registrations, not of
  // deliveries.
  expect(PubSub.notify(type, message, 'one')).toBe(true)
  PubSub.addListener(type, 'other', other)
  PubSub.addListener(type, 'other', other)
  PubSub.notify(type, message, 'one')
  // The same id was registered twice, so `other` is called twice, while `one` is the sender and
  // hears nothing.
  expect([one.mock.calls.length, other.mock.calls]).toEqual([0, [[message], [message]]])
  PubSub.removeListener(type, 'other')
  PubSub.removeListener(type, 'one')
  expect(PubSub.notify(type, message)).toBe(false)
})

test('a listener may leave while the message goes round', () => {
  const last = vi.fn()
  // Removing stores a new array and the round goes on over the old one, so `last` is still called
  // once.
  PubSub.addListener(type, 'first', () => PubSub.removeListener(type, 'last'))
  PubSub.addListener(type, 'last', last)
  PubSub.notify(type, message)
  expect(last).toHaveBeenCalledOnce()
})
