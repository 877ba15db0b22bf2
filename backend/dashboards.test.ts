/*
 * Tests dashboards and reports from the side of a coach, a player and a doctor: who may read or
 * send what, and which figures they then get. The requests of a test build on each other, because
 * reading, sharing and creating a report change what the next search returns.
 */
import { expect, test } from 'vitest'
import { footballAccount } from './demo/club'
import { openClub } from './testClub'

const signIn = openClub()

const account = `/performance/account-subscriptions/${footballAccount}`
/**
 * A full first page: ten reports at most, with no filters.
 */
const firstPage = { filters: {}, pagination: { offset: 0, limit: 10 } }

test('a player reads the reports shared with him, and nothing else of the account', async () => {
  const [coach, player] = [await signIn('coach'), await signIn('player')]
  const { snapshots, pagination } = await (await player('POST', '/performance/search-snapshots', firstPage)).json()
  expect(snapshots).toHaveLength(10)
  // More than a page has to exist, otherwise the unread search further down could not show that
  // paging and filtering work together.
  expect(pagination.total).toBeGreaterThan(10)
  const [{ id, read }] = snapshots
  expect(read).toBe(false)

  // Opening the figures is what marks the report as read, so the search for unread ones after it
  // must no longer contain this id.
  const { charts } = await (await player('GET', `/performance/snapshots/${id}/figures`)).json()
  expect(charts.some(({ rows }: { rows: object[] }) => rows.length > 0)).toBe(true)
  const unread = { ...firstPage, filters: { read: false } }
  const left = await (await player('POST', '/performance/search-snapshots', unread)).json()
  expect(left.snapshots.map((snapshot: { id: string }) => snapshot.id)).not.toContain(id)

  // The player can read through the personal paths but is refused on each of these account paths,
  // even for a report shared with him.
  expect((await player('POST', `${account}/search-snapshots`, firstPage)).status).toBe(403)
  expect((await player('GET', `${account}/dashboard/dashboard-game/figures`)).status).toBe(403)
  expect((await player('DELETE', `${account}/snapshots/${id}`)).status).toBe(403)

  // Empty lists withdraw the sharing altogether. The report then answers 404 to the player, as if
  // it didn't exist.
  await coach('PUT', `${account}/snapshots/${id}/sharing`, { users: [], groups: [] })
  expect((await player('GET', `/performance/snapshots/${id}/figures`)).status).toBe(404)
})

test('the figures of a dashboard are those of its period', async () => {
  const coach = await signIn('coach')
  // Adds up the rows of the dashboard's first chart over the given number of days up to now.
  const countTime = async (days: number) => {
    const startDate = new Date(Date.now() - days * 24 * 60 * 60 * 1000).toISOString()
    const period = new URLSearchParams({ startDate, endDate: new Date().toISOString() })
    const { charts } = await (await coach('GET', `${account}/dashboard/dashboard-game/figures?${period}`)).json()
    return charts[0].rows.reduce((sum: number, { value }: { value: number }) => sum + value, 0)
  }
  expect(await countTime(28)).toBeGreaterThan(0)
  // The longer period contains the shorter one, so its sum can only grow if the earlier four weeks
  // are counted too.
  expect(await countTime(56)).toBeGreaterThan(await countTime(28))
})

test('a coach reports on a game: whom it is shared with reads the figures as they were sent', async () => {
  const [coach, player, doctor] = [await signIn('coach'), await signIn('player'), await signIn('doctor')]
  // One report about a game is enough, as only its link is needed to ask for new figures.
  const game = { filters: { contexts: ['game'] }, pagination: { offset: 0, limit: 1 } }
  const { snapshots } = await (await coach('POST', `${account}/search-snapshots`, game)).json()
  const { id, type } = snapshots[0].links[0]
  const asked = { links: [{ id, type }], dashboardId: 'dashboard-game' }
  const data = await (await coach('POST', `${account}/snapshot-generation/compute`, asked)).json()
  // Takes the first person in the minutes, whose value is followed through the rest of the test.
  const [[userId, figure]] = Object.entries(data.snapshotData.results.minutes) as [string, { sessionValue: number }][]
  expect(figure.sessionValue).toBeGreaterThan(0)

  // The report is cut down to this one person, so that the figures read later show whether the
  // data sent was kept or computed anew.
  const own = data.allPlayers.filter((person: { userId: string }) => person.userId === userId)
  const report = {
    title: 'Own report',
    dashboardId: 'dashboard-game',
    data: JSON.stringify({ ...data, allPlayers: own }),
    links: [{ id, type, startDate: '2024-06-11T08:00:00.000Z' }],
    statusId: null,
    sharing: { groups: [], users: [{ userId: 'u-200', role: 'viewer' }] },
  }
  const created = await (await coach('POST', `${account}/snapshots`, report)).json()
  // The start date sent with the link comes back as its date, and the team is added by the server,
  // since the report doesn't name one.
  expect(created.links).toMatchObject([{ date: '2024-06-11T08:00:00.000Z', teamId: expect.any(String) }])
  const found = await (await player('POST', '/performance/search-snapshots', firstPage)).json()
  // The new report stands first in the player's list and is unread, because it was shared with his
  // user id.
  expect(found.snapshots[0]).toMatchObject({ id: created.id, read: false })
  const { charts } = await (await player('GET', `/performance/snapshots/${created.id}/figures`)).json()
  // An array in toMatchObject must have the same length, so this also proves that nobody but the
  // chosen person appears.
  expect(charts[0].rows).toMatchObject([{ id: userId, value: figure.sessionValue }])

  // A link to an unknown game gives 404, and the doctor may not create reports.
  const nothing = { ...asked, links: [{ id: 'gone', type }] }
  expect((await coach('POST', `${account}/snapshot-generation/compute`, nothing)).status).toBe(404)
  expect((await doctor('POST', `${account}/snapshots`, report)).status).toBe(403)
  // One report with an empty title among two is enough to make the group request fail with 400.
  const groups = { createDashboardSnapshotInputs: [report, { ...report, title: '' }] }
  expect((await coach('POST', `${account}/snapshots-group`, groups)).status).toBe(400)
})
