import { expect, test } from 'vitest'
import { footballAccount } from './demo/club'
import { createServer } from './server'

const club = createServer()
const request = (method: string, path: string, token?: string, body?: object) =>
  club.request(path, {
    method,
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: body && JSON.stringify(body),
  })
const signIn = async (name: string) => {
  const login = await request('POST', '/login', undefined, { principal: `${name}@demo.club`, credential: 'demo-club' })
  const { jwtToken } = await login.json()
  return (method: string, path: string, body?: object) => request(method, path, jwtToken, body)
}

const account = `/performance/account-subscriptions/${footballAccount}`
const firstPage = { filters: {}, pagination: { offset: 0, limit: 10 } }

test('a player reads the reports shared with him, and nothing else of the account', async () => {
  const [coach, player] = [await signIn('coach'), await signIn('player')]
  const { snapshots, pagination } = await (await player('POST', '/performance/search-snapshots', firstPage)).json()
  expect(snapshots).toHaveLength(10)
  expect(pagination.total).toBeGreaterThan(10)
  const [{ id, read }] = snapshots
  expect(read).toBe(false)

  const { charts } = await (await player('GET', `/performance/snapshots/${id}/figures`)).json()
  expect(charts.some(({ rows }: { rows: object[] }) => rows.length > 0)).toBe(true)
  const unread = { ...firstPage, filters: { read: false } }
  const left = await (await player('POST', '/performance/search-snapshots', unread)).json()
  expect(left.snapshots.map((snapshot: { id: string }) => snapshot.id)).not.toContain(id)

  expect((await player('POST', `${account}/search-snapshots`, firstPage)).status).toBe(403)
  expect((await player('GET', `${account}/dashboard/dashboard-game/figures`)).status).toBe(403)
  expect((await player('DELETE', `${account}/snapshots/${id}`)).status).toBe(403)

  await coach('PUT', `${account}/snapshots/${id}/sharing`, { users: [], groups: [] })
  expect((await player('GET', `/performance/snapshots/${id}/figures`)).status).toBe(404)
})

test('the figures of a dashboard are those of its period', async () => {
  const coach = await signIn('coach')
  const countTime = async (days: number) => {
    const startDate = new Date(Date.now() - days * 24 * 60 * 60 * 1000).toISOString()
    const period = new URLSearchParams({ startDate, endDate: new Date().toISOString() })
    const { charts } = await (await coach('GET', `${account}/dashboard/dashboard-game/figures?${period}`)).json()
    return charts[0].rows.reduce((sum: number, { value }: { value: number }) => sum + value, 0)
  }
  expect(await countTime(28)).toBeGreaterThan(0)
  expect(await countTime(56)).toBeGreaterThan(await countTime(28))
})
