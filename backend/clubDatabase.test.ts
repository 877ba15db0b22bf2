/*
 * Tests the club database routes through a signed-in client: paging and filtering of clubs,
 * deletion of competitions, and the squads of national teams. A shared opener signs people in by
 * name, and signIn narrows it to paths below the game account.
 */
import { expect, test } from 'vitest'
import { footballAccount, scoutingAccount } from './demo/club'
import { openClub } from './testClub'

const open = openClub()
const signIn = async (name: string) => {
  const send = await open(name)
  return (method: string, path: string, body?: object) => send(method, `/game/account-subscriptions/${path}`, body)
}

test('an account lists the clubs that it has entered, page by page or of one country', async () => {
  const scout = await signIn('scout')
  const list = async (query: string) => (await scout('GET', `${scoutingAccount}/clubs?${query}`)).json()
  const { clubs, pagination } = await list('limit=50&offset=50')
  // The second page of 50 holds the remainder: with 70 clubs in total it would have 20.
  expect(clubs).toHaveLength(pagination.total - 50)
  expect(await list('countryCode=IE')).toMatchObject({ clubs: [{ name: 'Ashdown Academy' }], pagination: { total: 1 } })
  expect((await scout('GET', `${footballAccount}/clubs`)).status).toBe(403)
})

test('only who has entered a competition deletes it', async () => {
  const [scout, other] = [await signIn('scout'), await signIn('both')]
  const talentDays = `${scoutingAccount}/competitions/c-9`
  // The refusal is tried first, while the competition still exists; after the deletion there would
  // be nothing left to refuse.
  expect((await other('DELETE', talentDays)).status).toBe(403)
  expect((await scout('DELETE', talentDays)).status).toBe(204)
  // An empty list of sources asks for the account's own competitions.
  const search = { pagination: { offset: 0, limit: 30 }, sources: [] }
  const own = await (await scout('POST', `${scoutingAccount}/competitions/list`, search)).json()
  expect(own.competitions).toEqual([])
})

test('each national team of a country can be opened, and the men have a squad', async () => {
  // Uses the plain opener, because the later paths begin with /scouting and not with the prefix
  // that signIn adds.
  const scout = await open('scout')
  const { teams } = await (
    await scout('GET', `/game/account-subscriptions/${scoutingAccount}/national-teams/826`)
  ).json()
  const account = `/scouting/account-subscriptions/${scoutingAccount}`
  const countPlayers = async ({ id }: { id: string }) => {
    const { seasons } = await (await scout('GET', `${account}/search/clubs/${id}`)).json()
    const { players } = await (await scout('GET', `${account}/teams/${id}/seasons/${seasons[0].id}/squad`)).json()
    return players.length
  }
  const counts = await Promise.all(teams.map(countPlayers))
  expect(counts).toHaveLength(4)
  // Only the largest squad has to exceed 20 players; the others need merely open.
  expect(Math.max(...counts)).toBeGreaterThan(20)
})
