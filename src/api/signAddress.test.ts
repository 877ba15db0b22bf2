/*
 * Checks that the token is added only for the client's own base and storage origins, and that
 * other addresses come back unchanged.
 */
import { expect, test } from 'vitest'
import { APIClient } from './APIClient'
import { signAddress } from './signAddress'

const client = new APIClient('https://club.example', [{ uri: 'https://files.club.example/storage' }], 'secret')

// The parameter goes before the fragment, and an old jwt is replaced, not doubled.
test.each([
  ['https://files.club.example/1', 'https://files.club.example/1?jwt=secret'],
  ['https://club.example/plan.pdf?v=2#p3', 'https://club.example/plan.pdf?v=2&jwt=secret#p3'],
  ['https://club.example/plan.pdf?jwt=outdated', 'https://club.example/plan.pdf?jwt=secret'],
])('%s is asked for as %s', (address, signed) => {
  expect(signAddress(address, client)).toBe(signed)
})

// The origin is compared whole up to the first slash, question mark or hash, so the club's host as
// a mere part of it doesn't count.
test.each([
  'https://partner.example/1.png',
  'https://club.example.evil.example/1.png',
  'https://club.example@evil.example/1.png',
  'https://evil.example\\@club.example/1.png',
  'http://club.example/1.png',
  'data:image/png;base64,AAAA',
  '',
])('"%s" never gets the token', (address) => {
  expect(signAddress(address, client)).toBe(address)
})
