/*
 * Builds a complete game and its players with fixed values, so a test only has to name what
 * matters to it. Changes are spread over the top level alone: passing `info` replaces the whole of
 * it, including its periods and links, and passing `teams` replaces both sides.
 */
import type { GamePeriod, GamePlayer, GameV2 } from './gameRecords'

// For tests.

export const createPlayer = (id: string, teamId: string, changes: Partial<GamePlayer> = {}): GamePlayer => ({
  participant: { userInfo: { id, firstName: 'Ana', lastName: id } },
  teamId,
  ...changes,
})

/**
 * The duration equals the seconds between the start and end in `createGame`, 13:00 to 14:30. Games
 * built without their own `info` share this one object, so a test that alters it in place would
 * alter it for the others as well.
 */
export const fullPeriod: GamePeriod = {
  generic: { id: 'full', order: 0, duration: 5400 },
  type: 'full',
  score: { home: 2, away: 1 },
  children: [],
}

/** The account's team "own" plays "guest" at home. */
export const createGame = (changes: Partial<GameV2> = {}): GameV2 => ({
  event: {
    id: 'G',
    title: 'First team - Visitors',
    startDate: '2024-06-16T13:00:00.000Z',
    endDate: '2024-06-16T14:30:00.000Z',
    batchId: 'batch',
  },
  eventId: 'E',
  context: 'performance',
  sportId: 'football',
  owningTeam: { teamId: 'own' },
  creator: { id: 'me' },
  teams: {
    home: {
      team: { teamId: 'own', name: 'First team' },
      players: { players: [createPlayer('ana', 'own'), createPlayer('bea', 'own')] },
      staffs: { staffs: [{ participant: { userInfo: { id: 'coach' } }, staffRole: 'staff' }] },
    },
    away: {
      team: { teamId: 'guest', name: 'Visitors' },
      players: { players: [createPlayer('kim', 'guest')] },
      staffs: { staffs: [] },
    },
  },
  staffs: {
    staffs: [
      { participant: { userInfo: { id: 'referee' } }, staffRole: 'referee' },
      { participant: { userInfo: { id: 'scout' } }, staffRole: 'scout', reportType: 'stadium' },
    ],
  },
  info: { contexts: ['performance'], periods: [fullPeriod], links: [] },
  children: [],
  ...changes,
})
