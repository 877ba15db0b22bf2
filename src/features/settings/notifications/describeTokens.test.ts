/*
 * Pins down the exact texts made from push tokens, down to the order of the JSON keys, since whole
 * strings are compared.
 */
import { expect, test } from 'vitest'
import { describeCurrentToken, describeOldTokens } from './describeTokens'
import { scramblePushToken } from './scramblePushToken'

// In abcdefgh the first four letters move by one to four places and give bdfh, then f and g move
// by one and two and give gi. In ab the positions that don't exist become character zero.
test.each([
  ['abcdefgh', 'bdfhabcdefghgi'],
  ['ExponentPushToken[abcdefgh]', 'bdfhabcdefghgi'],
  ['ab', 'bd\0\0ab\0\0'],
])('shows the push token %s as %s', (pushToken, shown) => {
  expect(scramblePushToken(pushToken)).toBe(shown)
})

test('copies no token that signs somebody in', () => {
  const current = { pushToken: 'abcdefgh', kvToken: 'k', userId: 'u', version: '1' }
  expect(describeCurrentToken(current)).toBe(
    '{"kvToken":"k","userId":"u","version":"1","encryptedToken":"bdfhabcdefghgi"}',
  )
  const old = { ...current, env: 'qa' as const, date: 'd', jwtToken: 'secret', refreshJwtToken: '' }
  expect(describeOldTokens([old])).toBe(
    '[{"env":"qa","date":"d","kvToken":"k","userId":"u","version":"1","encryptedToken":"bdfhabcdefghgi","jwtToken":"[Defined]","refreshJwtToken":"[None]"}]',
  )
})
