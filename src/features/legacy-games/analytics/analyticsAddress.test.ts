/*
 * Checks how analytics addresses are built and signed, and which given urls are refused.
 */
import { expect, test } from 'vitest'
import { buildAnalyticsAddress, signAnalyticsAddress } from './analyticsAddress'

const site = 'https://analytics.club.example'
const build = (page: object) => {
  const address = buildAnalyticsAddress(page, site)
  // A null address is returned as it is, without signing.
  return address && signAnalyticsAddress(address, { token: 'se cret' })
}

// The token joins the query before the `#`, with its space encoded. In the last row the given url
// wins, so player 3 is ignored.
test.each([
  [{ gameId: 'og/7' }, `${site}/standalone?game_id=og%2F7&token=se%20cret`],
  [{ gameId: '7', playerId: 'p 1' }, `${site}/standalone?game_id=7&token=se%20cret#/players/p%201`],
  [{ url: `${site}/standalone?a=1#/players/2`, playerId: '3' }, `${site}/standalone?a=1&token=se%20cret#/players/2`],
])('%j opens %s', (page, address) => {
  expect(build(page)).toBe(address)
})

// Each differs from the site in scheme, host or port. In the fifth, URL parsing reads the
// backslash as a slash, so the host ends before it.
test.each([
  `${site}.evil.example/?a=1`,
  `${site}:8080/?a=1`,
  'http://analytics.club.example/?a=1',
  `${site}@evil.example/?a=1`,
  `https://evil.example\\@analytics.club.example/?a=1`,
  'javascript:alert(1)',
])('%s never gets the token', (url) => {
  expect(build({ url })).toBeNull()
})
