/*
 * Builds tokens by hand to check that claims survive decoding and that malformed ones give null.
 */
import { expect, test } from 'vitest'
import { decodeToken } from './decodeToken'

const makeToken = (payload: string) => `e30.${Buffer.from(payload).toString('base64url')}.signature`

test('the claims of a token are read as written, whatever script they are in', () => {
  // The last three names differ by one byte each, which covers every length of an unpadded ending.
  for (const qlUserName of ['Zoé', 'Ångström?>~', '山田 ⚽', 'a', 'ab', 'abc']) {
    const claims = { exp: 1_700_000_000, aud: ['u-1'], qlUserName }
    expect(decodeToken(makeToken(JSON.stringify(claims)))).toEqual(claims)
  }
})

test.each(['', 'no token', 'a.!!!.c', makeToken('no json'), makeToken('null'), makeToken('[1]'), makeToken('7')])(
  'no token: %s',
  (text) => expect(decodeToken(text)).toBeNull(),
)
