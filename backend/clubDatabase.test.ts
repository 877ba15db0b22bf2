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
  expect(clubs).toHaveLength(pagination.total - 50)
  expect(await list('countryCode=IE')).toMatchObject({ clubs: [{ name: 'Ashdown Academy' }], pagination: { total: 1 } })
  expect((await scout('GET', `${footballAccount}/clubs`)).status).toBe(403)
})

test('only who has entered a competition deletes it', async () => {
  const [scout, other] = [await signIn('scout'), await signIn('both')]
  const talentDays = `${scoutingAccount}/competitions/c-9`
  expect((await other('DELETE', talentDays)).status).toBe(403)
  expect((await scout('DELETE', talentDays)).status).toBe(204)
  const search = { pagination: { offset: 0, limit: 30 }, sources: [] }
  const own = await (await scout('POST', `${scoutingAccount}/competitions/list`, search)).json()
  expect(own.competitions).toEqual([])
})
