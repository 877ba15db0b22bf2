/*
 * Checks the rules for a game that need no store: rights, statistics, duration, player order,
 * remembered lineup, dashboard parameters and snapshot keys. Accounts and games are built from
 * shared fixtures, and each test changes just the part it is about.
 */
import { expect, test } from 'vitest'
import { extractGameDuration } from '#/club/games/gameDurations'
import { sortGamePlayers } from '#/club/games/gamePlayers'
import type { GameV2 } from '#/club/games/gameRecords'
import { createGame, createPlayer, fullPeriod } from '#/club/games/testGames'
import { getSnapshotGameKey } from '#/club/performance/gameSnapshots'
import { userPreferences } from '#/session/PreferenceManager'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { getPreferredGameLineupViewType, setPreferredGameLineupViewType } from './gameLineupView'
import { getGamePerfbiParams } from './gamePerfbiParams'
import { computeGamePermissions, type GameAccount } from './gamePermissions'
import { computeGameUserStatistics } from './gameStatistics'

/**
 * The base account holds one right, game_v2 for the team own. The rows for a player, locker mode
 * and missing rights each change one field of it.
 */
const coach: GameAccount = {
  featureAccess: defaultAppConfiguration,
  allTeamsPermissionsMap: { own: { game_v2: true } },
  accountSubscriptionPermissionsMap: {},
  profileUserType: 'coach',
  accountSubscriptionId: 'a',
  connectedUserId: 'me',
  lockerModeEnabled: false,
}
/**
 * The scouting right hangs on the subscription a, which is this account's accountSubscriptionId,
 * and no longer on a team.
 */
const scout: GameAccount = {
  ...coach,
  allTeamsPermissionsMap: {},
  accountSubscriptionPermissionsMap: { a: { account_scouting: true } },
  profileUserType: 'scout',
}
const official: Partial<GameV2> = { context: 'official', owningTeam: null, info: { contexts: ['official'] } }
const scouted: Partial<GameV2> = { context: 'scouting', owningTeam: null }
const handball: Partial<GameV2> = { sportId: 'handball', info: { links: [{ source: 'XRF' }] } }
const foreign = { creator: { id: 'other' } }

// Each row gives the changes to the game, the account, the context it was forked to, and the names
// of the flags that must hold. The names are compared as one string, so their order is the order
// of the keys in the permissions object.
test.each<[string, Partial<GameV2>, GameAccount, GameV2['context'] | undefined, string]>([
  ['a coach and the own game', foreign, coach, undefined, 'isAdmin edit delete canManagePeriods convocations'],
  ['a player with the same right', {}, { ...coach, profileUserType: 'player' }, undefined, ''],
  ['locker mode', {}, { ...coach, lockerModeEnabled: true }, undefined, ''],
  ['a coach without rights', {}, { ...coach, allTeamsPermissionsMap: {} }, undefined, ''],
  [
    'a coach without rights, in a game that the federation keeps',
    handball,
    { ...coach, allTeamsPermissionsMap: {} },
    undefined,
    'isAdmin edit delete canManagePeriods convocations',
  ],
  [
    'a scout and the scouting game of somebody else',
    { ...scouted, ...foreign },
    scout,
    undefined,
    'isAdmin edit canManagePeriods convocations',
  ],
  ['a scout and an official game', official, scout, undefined, 'isAdmin edit delete convocations canFork'],
  [
    'a scout and an official game that was copied',
    { ...official, info: { contexts: ['official', 'scouting'] } },
    scout,
    undefined,
    'isAdmin edit delete convocations',
  ],
  ['a coach and an official game opened for scouting', official, coach, 'scouting', ''],
])('rights of %s', (_case, changes, account, forkedContext, rights) => {
  const permissions = computeGamePermissions(createGame(changes), account, forkedContext)
  // Flags that are false are dropped; an empty text in the table thus means no right at all.
  const held = Object.entries(permissions).filter(([, isHeld]) => isHeld)
  expect(held.map(([right]) => right).join(' ')).toBe(rights)
})

test('statistics keep who has a value, and play time is added', () => {
  const players = {
    ana: createPlayer('ana', 'own', { computedPlayTime: 125 }),
    kim: createPlayer('kim', 'guest'),
  }
  const passes = (value: unknown) => ({ id: 'p', name: 'Passes', value })
  // For ana there is a value that is no number and an entry without one, so Passes keeps kim
  // alone. The user unknown isn't among the players and is passed over.
  const answer = {
    playerResults: [
      { userId: 'ana', results: [passes('n/a'), { id: 'empty', name: 'Empty' }] },
      { userId: 'kim', results: [passes(41)] },
      { userId: 'unknown', results: [passes(7)] },
    ],
    indicators: [{ id: 'p', secondaryType: 'game_stats' }],
  }
  const { home, away } = createGame().teams
  // 125 seconds are 2 minutes and 5 seconds, written 2.05 and not 2.08. No play time is expected
  // for kim, who is missing under playTime.
  expect(computeGameUserStatistics(answer, players, home?.team, away?.team)).toMatchObject({
    p: { label: 'Passes', secondaryType: 'game_stats', userStats: [{ value: 41, team: { teamSide: 'away' } }] },
    playTime: { label: 'Play time', userStats: [{ value: 2.05, user: { id: 'ana' }, team: { teamSide: 'home' } }] },
  })
  // Without player results there is no play time either, although ana has 125 seconds.
  expect(computeGameUserStatistics({ ...answer, playerResults: [] }, players, home?.team, away?.team)).toEqual({})
})

// The extra 180 seconds become the 3' after the plus sign. A duration of 0 and a game without
// periods both fall back to the planned 90'.
test.each([
  [[{ ...fullPeriod, extraDuration: 180 }], "90' + 3'"],
  [[fullPeriod], "90'"],
  [[{ ...fullPeriod, generic: { ...fullPeriod.generic, duration: 0 } }], "90'"],
  [[], "90'"],
])('a game is as long as it was played, else as planned', (periods, text) => {
  expect(extractGameDuration(createGame({ info: { periods } }))).toBe(text)
})

test('players stand by status, play time, group as text and name', () => {
  const players = [
    createPlayer('none', 'own'),
    createPlayer('bench', 'own', { status: 'substitute' }),
    createPlayer('played', 'own', { status: 'substitute', computedPlayTime: 600 }),
    createPlayer('convened', 'own', { status: 'convened' }),
    createPlayer('zoe', 'own', { status: 'starter', positionGroupId: '2' }),
    createPlayer('Éric', 'own', { status: 'starter', positionGroupId: '2' }),
    createPlayer('ten', 'own', { status: 'starter', positionGroupId: '10' }),
  ]
  // Starters come first, then convened, substitutes and those without status. Group 10 precedes 2
  // because text is compared, 600 seconds put played before bench, and Éric precedes zoe, which a
  // comparison by character code would reverse.
  expect(sortGamePlayers(players).map(({ participant }) => participant.userInfo.id)).toEqual([
    'ten',
    'Éric',
    'zoe',
    'convened',
    'played',
    'bench',
    'none',
  ])
})

test('the own lineup is found again on the other side', () => {
  userPreferences.init()
  const game = createGame()
  setPreferredGameLineupViewType(game, 'home')
  const { home, away } = game.teams
  // With home and away swapped the stored 'owning' resolves to away; a stored 'home' would show
  // the opponent.
  expect(getPreferredGameLineupViewType({ ...game, teams: { home: away, away: home } })).toBe('away')
  setPreferredGameLineupViewType(game, 'away')
  expect(getPreferredGameLineupViewType(game)).toBe('all')
  expect(getPreferredGameLineupViewType({ ...game, context: 'scouting' })).toBe('all')
})

test('the dashboard of a game shows its first assignment with a questionnaire', () => {
  const assignment = (id: string, day: number, more: object) => ({
    event: { id, startDate: `2024-06-${day}T13:00:00.000Z` },
    questionnaire: { label: 'Striker' },
    scouts: [],
    observedPlayers: [{ id: `seen by ${id}` }],
    ...more,
  })
  // The assignment plain comes first but has no questionnaire, and late stands before early though
  // it takes place a day later; both matter for which session is the default.
  const children = [
    assignment('plain', 15, { questionnaire: null }),
    assignment('late', 17, { scouts: [{ id: 'u', firstName: 'Lou', lastName: 'Marin' }] }),
    assignment('early', 16, {}),
  ]
  expect(getGamePerfbiParams(createGame({ children }))).toMatchObject({
    sessionId: 'late',
    sessionType: 'scoutingevent',
    userIds: ['seen by late'],
    label: 'First team - Visitors',
    sessions: [
      { id: 'early', label: 'Striker', gameMetadata: { id: 'batch', score: { home: 2, away: 1 } } },
      { id: 'late', label: 'Lou Marin - Striker' },
    ],
  })
  // Naming plain keeps its id as the session, yet finds no assignment and so no users.
  expect(getGamePerfbiParams(createGame({ children }), 'plain')).toMatchObject({ sessionId: 'plain', userIds: [] })
  // Without assignments the session falls back to the game's id and users, and sessions is null
  // rather than an empty list.
  expect(getGamePerfbiParams(createGame())).toMatchObject({
    sessionId: 'G',
    sessionType: 'gamev2',
    userIds: ['ana', 'bea', 'kim'],
    sessions: null,
  })
})

test('snapshots of a game are kept under one key for each context', () => {
  expect([getSnapshotGameKey('7', 'scouting'), getSnapshotGameKey('7')]).toEqual([
    'game_v2-scouting-7-assignment_link',
    'game_v2-7-assignment_link',
  ])
})
