/*
 * Tests the activity feed through its route: paging, the search for one entity, a new note at the
 * top, and the refusal of somebody from outside the account.
 */
import { expect, test } from 'vitest'
import type { ActivityLog } from '#/features/activity/activityFeed'
import { footballAccount, scoutingAccount } from './demo/club'
import { openClub } from './testClub'

test('the feed goes on after the last activity, narrows to an entity, and tells what has just happened', async () => {
  const [scout, player] = await Promise.all(['scout', 'player'].map(openClub()))
  const address = `/activity/account-subscriptions/${scoutingAccount}/search`
  const read = async (search: object): Promise<ActivityLog[]> =>
    (await (await scout('POST', address, { count: 20, ...search })).json()).logs

  const all = await read({ count: 40 })
  // The first page holds the logs 0 to 19 of the 40, so the one at 19 is the last that was seen
  // and the second page has to start at 20.
  const [first, next] = [await read({}), await read({ refId: all[19].id })]
  expect([...first, ...next]).toEqual(all)
  expect(new Set(all.map(({ id }) => id)).size).toBe(40)

  const ofShortlist = await read({ parameters: [{ type: 'shortlist', id: 'sl-month' }] })
  expect(ofShortlist.map(({ entityType }) => entityType)).toEqual(['shortlist'])

  // Written only after the pages were compared, as a new note comes in at the top and would shift
  // them.
  const note = { context: 'scouting', title: 'Seen in the rain', content: '', tags: [], links: [] }
  await scout('POST', `/notes/account-subscriptions/${scoutingAccount}/notes`, note)
  expect((await read({ count: 1 }))[0].label).toContain('Seen in the rain')
  const addressOfPlayer = `/activity/account-subscriptions/${footballAccount}/search`
  expect((await player('POST', addressOfPlayer, { count: 1 })).status).toBe(403)
})
