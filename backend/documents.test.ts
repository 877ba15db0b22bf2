/*
 * Checks through the club's HTTP interface who can find a document. A coach and a doctor each
 * upload one, then a player, the doctor and a scout of another account search for them.
 */
import { expect, test } from 'vitest'
import { Assignment, CalendarEventTypes, FileType } from '#/model/enums'
import { firstTeamId, footballAccount, scoutingAccount } from './demo/club'
import { createSeasons } from './demo/season'
import { openClub } from './testClub'

const files = `/product/account-subscriptions/${footballAccount}/files`

/**
 * Opens one club and returns a function that signs people in to it. The test calls it once for all
 * four names; a call for each name would give each a club of its own, and nobody would find what
 * another had uploaded.
 */
const openDocuments = () => {
  const signIn = openClub()
  return async (name: string) => {
    const send = await signIn(name)
    // Returns only the ids. The path can be replaced in order to search another account.
    const find = async (search: object, path = `${files}/search`) => {
      const answer = await send('POST', path, { limit: 100, ...search })
      const found: { files: { id: string }[] } = await answer.json()
      return found.files.map(({ id }) => id)
    }
    return { send, find }
  }
}

test('a document is there for those whom it concerns, and for no other account', async () => {
  const names = ['coach', 'player', 'doctor', 'scout']
  const [coach, player, doctor, scout] = await Promise.all(names.map(openDocuments()))
  // The first match in a list that starts 455 days back, so a training in the past.
  const training = createSeasons(new Date()).find(
    ({ type, teamId }) => type === CalendarEventTypes.Training && teamId === firstTeamId,
  )
  const create = async (author: typeof coach, details: object) => {
    const input = { fileContent: 'AAAA', name: 'a.pdf', mimeType: 'application/pdf' }
    return (await (await author.send('POST', files, { title: 'A file', input, ...details })).json()).id
  }
  const forAll = await create(coach, {
    type: FileType.Training,
    assignment: Assignment.AssignedAndVisibleToAllPlayers,
    linkedEntityId: training?.id,
  })
  // The file is about this player but hidden from him, which is what the player's second search
  // below checks.
  const medical = await create(doctor, {
    type: FileType.Medical,
    userIds: ['u-200'],
    userIdsWithVisibility: [{ userId: 'u-200', canSee: false }],
  })

  expect(await player.find({ userIds: ['u-200'] })).toContain(forAll)
  expect(await player.find({ userIds: ['u-200'] })).not.toContain(medical)
  expect(await doctor.find({})).toEqual(expect.arrayContaining([forAll, medical]))
  expect(await scout.find({})).toEqual([])
  // An exact comparison: the scout finds his own account's one file and neither of the two new
  // ones.
  expect(await scout.find({}, `/product/account-subscriptions/${scoutingAccount}/files/search`)).toEqual([
    'note-attachment',
  ])
  // Besides finding nothing in the football account, the scout may not delete there even when he
  // knows the file's id.
  expect((await scout.send('DELETE', `${files}/${forAll}`)).status).toBe(403)
})
