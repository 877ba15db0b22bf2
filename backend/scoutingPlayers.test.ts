/*
 * Plays scouting requests against a test club as different signed-in people, and checks each write
 * by what a later read returns. The first test shares a shortlist and a folder with a group, then
 * looks at them as somebody who isn't the owner. The second enters a club, its team and a player,
 * puts the player in the team's squad and reads the player back.
 */
import { expect, test } from 'vitest'
import { scoutingAccount } from './demo/club'
import { openClub } from './testClub'

const signIn = openClub()

const account = `/scouting/account-subscriptions/${scoutingAccount}`

test.each(['shortlists/sl-month', 'shortlist-folders/sf-youth'])('%s is shared with a group', async (path) => {
  const [owner, other] = [await signIn('scout'), await signIn('both')]
  const share = { users: [], groups: [{ groupId: 'sg-youth', role: 'viewer' }] }
  expect((await other('PUT', `${account}/${path}`, { share })).status).toBe(403)
  const { sharing } = await (await owner('PUT', `${account}/${path}`, { share })).json()
  expect(sharing.groups).toEqual([{ group: { id: 'sg-youth', name: 'Youth scouts' }, role: 'viewer' }])
  const tree = await (await other('GET', `${account}/shortlist-folders`)).json()
  // Lists outside folders and folders one level below the top are searched, so moving the demo
  // items elsewhere makes `find` come back empty.
  const shared = [...tree.shortLists, ...tree.folders.flatMap(({ subFolders }: typeof tree) => subFolders)]
  // The share named no users, so this role can come from the group alone.
  expect(shared.find(({ id }) => path.endsWith(id)).sharing.connectedUserRole).toBe('viewer')
})

test('a player joins a team that was only just entered', async () => {
  const scout = await signIn('scout')
  const team = { name: 'Pier Reserves', competitionType: 'club', ageCategory: 'pro', gender: 'M' }
  const clubInput = { name: 'Old Pier', countryCode: 'IE', teams: [team] }
  const { teams } = await (
    await scout('POST', `/game/account-subscriptions/${scoutingAccount}/clubs`, clubInput)
  ).json()
  const player = await (await scout('POST', `${account}/players`, { lastName: 'Doyle' })).json()
  const userIds = [player.korvelUserId]
  await scout('PUT', `${account}/teams/${teams[0].id}/seasons/season-2026/squad`, { userIds })
  const joined = await (await scout('GET', `${account}/players/${userIds[0]}`)).json()
  expect(joined.team).toMatchObject({ id: teams[0].id, name: 'Pier Reserves' })
})
