/*
 * Draws what three of the account hooks return as one line of text, "count; club names; sports",
 * for sessions of a player and of a coach.
 */
import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { useAccountsCount, useClubNames, useCurrentAccountSports } from './accountHooks'
import { SdkContext, type SdkContextValue } from './SdkContext'

const clubs = { a: { clubId: 'a', fullName: 'Harbour' }, b: { clubId: 'b', fullName: 'Northshore' } }
const account = (type: string, clubId: 'a' | 'b', ...sportIds: string[]) => ({
  type,
  club: clubs[clubId],
  accountSubscriptionId: `of ${clubId}`,
  sportIds,
})
/**
 * Without an open club the names come from `clubMap`, so a player sees both clubs; the coach below
 * has one open and sees only that.
 */
const player = { profileUserType: 'player', club: null, accountSubscriptionId: null, clubMap: clubs }
const coach = { profileUserType: 'coach', club: clubs.a, accountSubscriptionId: 'of a', clubMap: clubs }

/**
 * In the second case one of two accounts is staff, and the player account adds one: 2. In the
 * third both are staff, so 2 comes without that addition, and the scout account adds no sport
 * since its club is "b".
 */
const Summary = () => (
  <Text>{[useAccountsCount(), useClubNames().join(' - '), useCurrentAccountSports().join(' ')].join('; ')}</Text>
)

test.each([
  [
    'a player of two clubs has one account',
    {
      ...player,
      accountAvailables: [account('player', 'a', 'football'), account('player', 'b', 'football', 'futsal')],
    },
    '1; Harbour - Northshore; football futsal',
  ],
  [
    'a coach who also plays has two, each with its own sports',
    { ...coach, accountAvailables: [account('coach', 'a', 'football'), account('player', 'b', 'futsal')] },
    '2; Harbour; football',
  ],
  [
    'a scout of another club has no sport there',
    { ...coach, accountAvailables: [account('coach', 'a', 'football', 'futsal'), account('scout', 'b')] },
    '2; Harbour; football futsal',
  ],
])('%s', async (_, session, expected) => {
  const screen = await render(
    <SdkContext value={session as unknown as SdkContextValue}>
      <Summary />
    </SdkContext>,
  )
  await expect.element(screen.getByText(expected, { exact: true })).toBeVisible()
})
