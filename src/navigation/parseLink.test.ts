/*
 * Runs a table of links through readSignInLink: "%2B" and a bare "+" both come out as "+", a
 * broken percent sequence stays undecoded, and a wrong place or a missing or empty token gives
 * null.
 */
import { expect, test } from 'vitest'
import { readSignInLink } from './parseLink'

test.each([
  ['korvelpro://login?token=a.b.c&refresh=r%2B1+2&env=qa', { token: 'a.b.c', refreshToken: 'r+1+2', env: 'qa' }],
  ['korvelpro://app/login/?token=t#end', { token: 't', refreshToken: null, env: null }],
  ['https://club.example/login?token=%E0%A4%A', { token: '%E0%A4%A', refreshToken: null, env: null }],
  ['korvelpro://login?refresh=r', null],
  ['korvelpro://login?token=', null],
  ['korvelpro://login/help?token=t', null],
  ['korvelpro://calendar?token=t', null],
  ['login?token=t', null],
])('%s', (link, expected) => {
  expect(readSignInLink(link)).toEqual(expected)
})
