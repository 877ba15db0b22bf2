/*
 * Checks two helpers that tell the account's own players from others: the choice of the player's
 * page and the list of players a document can concern. The first is run over a table of user type,
 * rights, player and team, the second over different owning teams of one test game.
 */
import { expect, test } from 'vitest'
import { createGame } from '#/club/games/testGames'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import type { SdkContextValue } from '#/session/SdkContext'
import { convertGameToDocumentUsers } from './convertGameToDocumentUsers'
import { hasClubPage } from './hasClubPage'

test.each([
  // who, may create scouted players, roster, player, team, club page
  ['scout', false, true, 'ana', 'own', false],
  ['coach', false, false, 'kim', 'guest', true],
  ['coach', true, true, 'ana', 'guest', true],
  ['coach', true, true, 'kim', 'own', true],
  ['coach', true, true, 'kim', 'guest', false],
  ['coach', true, false, 'ana', 'own', false],
])(
  '%s, creates players: %s, roster: %s: %s of %s',
  (profileUserType, create_player, effectif, userId, teamId, isClubs) => {
    const { feature, scouting } = defaultAppConfiguration
    const featureAccess = {
      ...defaultAppConfiguration,
      feature: { ...feature, effectif },
      scouting: { ...scouting, actions: { ...scouting.actions, create_player } },
    }
    // Only team "own" and player "ana" are known here, so "kim" of "guest" fails both lookups.
    const session = { profileUserType, featureAccess, allTeamsMap: { own: {} } } as unknown as SdkContextValue
    const ownPlayers = { ana: { userId: 'ana' } } as never
    expect(hasClubPage(session, ownPlayers, userId, teamId)).toBe(isClubs)
  },
)

test("documents can concern the players of the account's own team", () => {
  const ids = (teamId?: string) =>
    convertGameToDocumentUsers(createGame({ owningTeam: { teamId } })).map(({ userId }) => userId)
  // A team on neither side and a missing team id both give an empty list.
  expect([ids('own'), ids('guest'), ids('other'), ids()]).toEqual([['ana', 'bea'], ['kim'], [], []])
})
