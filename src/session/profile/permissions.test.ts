/*
 * Checks how modules listed per account, club and team become permissions. It covers the filtering
 * of team entries first, then the merged permissions of coaches and players, then lookups by team.
 * The later tests share one set of ACLs that puts the same team under two subscriptions, so their
 * results show which subscription an answer comes from.
 */
import { expect, test } from 'vitest'
import type { Products } from '#/model/enums'
import {
  computeAllTeamsPermissionsMap,
  computePermissions,
  computePlayerPermissions,
  computeTeamsAccountSubscriptionsMap,
  getAclsExtended,
  getVisibleTeamsByAcl,
} from './permissions'
import { makeAcl, makeTeam, scoutingSubscription, subscription } from './testProfile'

const teamsById = {
  100: makeTeam('100'),
  200: makeTeam('200', { sportId: 'handball', officialTeamId: 'xrhb-7' }),
}

type Given = { modules: string[]; teamId?: string; product?: Products; keepAll?: boolean }

// An expected undefined means that the entry has no `modules` after the call. `keepAll` preserves
// a list made of player modules, but not an official handball team whose sole module is 'game'.
test.each<[string, Given, string[] | undefined]>([
  [
    'an edition fills in its modules',
    { modules: ['webapp', 'medical'], product: 'dizavovuved' },
    ['exercise', 'player', 'training', 'game'],
  ],
  ['the main product leaves them', { modules: ['webapp', 'medical'] }, ['webapp', 'medical']],
  ['a mere player has no say', { modules: ['player_app', 'player_sessions'] }, undefined],
  ['... unless all rights are wanted', { modules: ['player_app'], keepAll: true }, ['player_app']],
  ['no module, no entry', { modules: [], keepAll: true }, undefined],
  ['rights of the staff on players count', { modules: ['monitoring_player'] }, ['monitoring_player']],
  ['an official handball team is there for its games', { modules: ['game'], teamId: '200', keepAll: true }, undefined],
  ['... or is coached here', { modules: ['game', 'training'], teamId: '200' }, ['game', 'training']],
])('team entries: %s', (_, { modules, teamId = '100', product, keepAll }, kept) => {
  const acls = [makeAcl({ teams: [{ teamId, modules }] })]
  // A copy taken before the call, so that the last line can prove the input isn't modified.
  const before = structuredClone(acls)
  expect(getAclsExtended(acls, teamsById, product, keepAll)[0].teams?.[0]?.modules).toEqual(kept)
  expect(acls).toEqual(before)
})

/**
 * Some modules stand at a level where a coach doesn't get them: 'exercise' on a club,
 * 'admin_message' on a team. Club 11 isn't among the clubs asked for, so its module must not show
 * up.
 */
const acls = [
  makeAcl({
    accountAcls: ['admin', 'admin_map'],
    clubs: [
      { clubId: '10', modules: ['admin_exercise', 'exercise'] },
      { clubId: '11', modules: ['admin_base'] },
    ],
    teams: [
      { teamId: '100', modules: ['admin_message', 'game', 'player_app'] },
      { teamId: '101', modules: ['MEDICAL'] },
    ],
  }),
  makeAcl({ accountSubscriptionId: scoutingSubscription, teams: [{ teamId: '100', modules: ['training'] }] }),
]

test('a coach has the rights of one subscription, each from its level; a player has all', () => {
  expect(computePermissions(['100'], acls, subscription, ['10'])).toEqual({
    admin: true,
    admin_map: true,
    admin_exercise: true,
    game: true,
    player_app: true,
  })
  expect(computePermissions(['100'], acls, 'unknown', ['10'])).toEqual({})
  // For a player the team modules of both subscriptions are joined, without the account and club
  // ones.
  expect(computePlayerPermissions(['100'], acls)).toEqual({
    admin_message: true,
    game: true,
    player_app: true,
    training: true,
  })
})

test('looks up the rights of a team', () => {
  // The module is stored as 'MEDICAL', so this lookup ignores case, whereas the flag map below
  // reports false for the same team.
  expect(getVisibleTeamsByAcl(['101'], acls, subscription, 'medical')).toEqual(['101'])
  expect(getVisibleTeamsByAcl(['100'], acls, subscription, 'medical')).toEqual([])
  expect(getVisibleTeamsByAcl(['100'], acls, null, 'game')).toEqual([])
  // Team 100 is in both ACLs, and the later one gives its subscription.
  expect(computeTeamsAccountSubscriptionsMap(['100'], acls)).toEqual({ 100: scoutingSubscription })

  const flags = computeAllTeamsPermissionsMap(acls, ['100', '101'], subscription)
  expect(flags[100]).toMatchObject({ game: true, training: false, medical: false })
  expect(flags[101].medical).toBe(false)
  // Without a subscription the flags follow the second ACL: 'training' is on and 'game' is off.
  expect(computeAllTeamsPermissionsMap(acls, ['100'])[100]).toMatchObject({ game: false, training: true })
})
