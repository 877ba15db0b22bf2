/*
 * Tests comments on a user from writing to deletion, and the playing times of a team's last game,
 * all through requests by signed-in people.
 */
import { expect, test } from 'vitest'
import type { UserComment } from '#/api/services/players'
import { firstTeamId, footballAccount } from './demo/club'
import { openClub } from './testClub'

test("medical comments stay among the team's medical staff, and each belongs to who wrote it", async () => {
  const signIn = openClub()
  const [doctor, coach, player, scout] = await Promise.all(['doctor', 'coach', 'player', 'scout'].map(signIn))
  const comments = `/product/account-subscriptions/${footballAccount}/users/u-207/comments-v2`
  const read = async (): Promise<UserComment[]> => (await doctor('POST', `${comments}/filtered`, ['medical'])).json()
  const input = { content: 'Fit again', tagIds: ['medical'], visibility: 'public' }
  // The player and the scout are refused both reading and writing, since either could otherwise
  // pass unnoticed.
  for (const stranger of [player, scout]) {
    expect((await stranger('POST', `${comments}/filtered`, ['medical'])).status).toBe(403)
    expect((await stranger('POST', comments, input)).status).toBe(403)
  }
  const before = await read()
  const { id } = await (await doctor('POST', comments, input)).json()
  expect(await read()).toHaveLength(before.length + 1)
  // The coach didn't write the comment, so the deletion fails and the comment must still be there
  // for the doctor to remove.
  expect((await coach('DELETE', `${comments}/${id}`)).status).toBe(403)
  expect((await doctor('DELETE', `${comments}/${id}`)).status).toBe(204)
  // Equality with the first list shows that the deletion took away the new comment and nothing
  // else.
  expect(await read()).toEqual(before)
})

test("a team's last game tells how long its players played", async () => {
  const coach = await openClub()('coach')
  const games = await (await coach('GET', `/product/football-teams/${firstTeamId}/football-games?limit=1`)).json()
  // The game's id is taken from the end of its link, the part after "/football-games/".
  const [, gameId] = games._embedded['kv:footballGame'][0]._links.self.href.split('/football-games/')
  const lineup = await (await coach('GET', `/product/games/${gameId}/football/teams/${firstTeamId}/lineup`)).json()
  const minutes = lineup.map(({ playedTime }: { playedTime: number }) => playedTime)
  expect(minutes.length).toBeGreaterThanOrEqual(11)
  // The longest time has to be 90, which also shows that the times are given in minutes and not in
  // seconds.
  expect(Math.max(...minutes)).toBe(90)
})
