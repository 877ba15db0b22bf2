/*
 * Plays a coach's way from the calendar search to an opened youth game, adds a goal and deletes it
 * again, then tries the same game as a player and as a scout. The goal steps build on each other,
 * as the score is compared with the one read at the start.
 */
import { expect, test } from 'vitest'
import type { CalendarEvent } from '#/club/events/eventRecords'
import type { LegacyGame } from '#/features/legacy-games/legacyGameRecords'
import { youthTeamId } from './demo/club'
import { openClub } from './testClub'

const day = 24 * 60 * 60 * 1000
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString()

test("the calendar's youth games can be opened; goals make their score, and only coaches change them", async () => {
  const signIn = openClub()
  const coach = await signIn('coach')
  // The range is relative to now, so the search doesn't depend on the day the test runs.
  const search = { eventTypes: ['game'], startDate: inDays(-13), endDate: inDays(-1) }
  const [{ id }]: CalendarEvent[] = await (await coach('POST', '/search/users/u-100', search)).json()
  const path = `/product/teams/${youthTeamId}/games/${id}`
  const readGame = async (): Promise<LegacyGame> => (await coach('GET', path)).json()
  const before = await readGame()
  const starters = before.gamePlayers?.lineupPlayers?.filter(({ status }) => status === 'starter') ?? []
  expect(starters).toHaveLength(11)

  const goal = { minute: 88, period: 2, teamId: before.homeTeam?.teamId, playerScorerId: starters[3].playerId }
  const saved = await (await coach('POST', `${path}/goals`, goal)).json()
  expect(saved.userScorerInfo.lastName).toBe(starters[3].userInfo.lastName)
  expect((await readGame()).homeTeam?.score).toBe((before.homeTeam?.score ?? 0) + 1)
  await coach('DELETE', `${path}/goals/${saved.id}`)
  expect((await readGame()).homeTeam?.score).toBe(before.homeTeam?.score)

  const player = await signIn('player')
  // The answer is 404 and not 403, because the game lookup refuses outsiders before the check for
  // coaches is reached.
  expect((await player('GET', path)).status).toBe(404)
  const scout = await signIn('scout')
  expect((await scout('POST', `${path}/goals`, goal)).status).toBe(404)
})
