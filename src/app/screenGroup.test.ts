/*
 * Checks which set of screens a session gets. Each row gives the status, the user id and the
 * recorded errors, then the group expected from them.
 */
import { expect, test } from 'vitest'
import { chooseScreenGroup } from './screenGroup'

// A failed profile turns 'connected' into the splash but leaves the account choice alone, and an
// error under onRefreshProfile changes nothing.
test.each([
  ['no status yet', null, null, {}, 'splash'],
  ['a profile at work', 'processing', 'u-1', {}, 'splash'],
  ['nobody signed in', 'logout', null, {}, 'signedOut'],
  ['connected without a user', 'connected', null, {}, 'signedOut'],
  ['signed in', 'connected', 'u-1', {}, 'signedIn'],
  ['a failed profile while connected', 'connected', 'u-1', { onProcessAfterProfile: new Error() }, 'splash'],
  ['another failure while connected', 'connected', 'u-1', { onRefreshProfile: new Error() }, 'signedIn'],
  ['a failed profile at the account choice', 'account-selection', null, { onGetProfile: 1 }, 'accountSelection'],
] as const)('%s', (_case, accountStatus, connectedUserId, errorMap, group) => {
  expect(chooseScreenGroup({ accountStatus, connectedUserId, errorMap })).toBe(group)
})
