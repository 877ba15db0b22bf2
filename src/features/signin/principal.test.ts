/*
 * Fixes how a principal is read, as an e-mail address or as a pasted token, and how it is written
 * into the single sign-on address.
 */
import { expect, test } from 'vitest'
import { getPrincipalDomain, getSingleSignOnUrl, isAccessToken } from './principal'

test.each([
  ['ana', null],
  ['ana@', null],
  ['Ana@Club.ORG', 'club.org'],
  ['ana@club.org@other.org', 'club.org'],
])('the domain of %s is %s', (principal, domain) => {
  expect(getPrincipalDomain(principal)).toBe(domain)
})

// Both conditions are needed: with the header 101 characters pass and 100 don't, and 200
// characters without the header fail too.
test('a long text with the header of a token is a token', () => {
  const header = `${Buffer.from('{"alg":"HS256","typ":"JWT"}').toString('base64url')}.`
  expect(isAccessToken(header.padEnd(101, 'x'))).toBe(true)
  expect(isAccessToken(header.padEnd(100, 'x'))).toBe(false)
  expect(isAccessToken('x'.repeat(200))).toBe(false)
})

test('a "+" in the user name reaches single sign-on', () => {
  expect(getSingleSignOnUrl('https://club.example', 'sso.org', 'ana+1@sso.org')).toBe(
    'https://club.example/sso/saml/login?domain=sso.org&principal=ana%2B1%40sso.org&origin=mobile',
  )
})
