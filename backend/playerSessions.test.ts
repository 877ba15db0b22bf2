/*
 * Tests the rights and results of trainings, player sessions and monitoring events by sending
 * requests as a signed-in player or coach. Each test opens a club of its own, and what one request
 * creates is read, changed or deleted by the next, so the order inside a test matters.
 */
import { expect, test } from 'vitest'
import type { TrainingTag } from '#/club/training/trainingRecords'
import { CalendarEventTypes } from '#/model/enums'
import { createSeasons } from './demo/season'
import { openClub } from './testClub'

const trainings = '/product/football-teams/100/seasons/25/trainings'
const checks = '/product/teams/100/seasons/25/monitoring-events'

test('players record sessions for themselves alone; coaches see them; a training stays a matter for coaches', async () => {
  const signIn = openClub()
  const [player, coach] = [await signIn('player'), await signIn('coach')]
  const record = (playerId: string, isPlayerSession: boolean) =>
    player('POST', trainings, {
      theme: 'Gym',
      date: new Date(),
      duration: 60,
      isPlayerSession,
      players: [{ playerId }],
    })
  // The two requests fail for different reasons: the first is a session for somebody else, the
  // second names the player's own id but is a plain training, which players may not create.
  expect([(await record('p-202', true)).status, (await record('p-200', false)).status]).toEqual([403, 403])

  const session = await (await record('p-200', true)).json()
  expect(await (await coach('GET', `${trainings}/${session.id}`)).json()).toEqual(session)
  // The request sent just the player id, so the last name shows that the backend filled it in.
  expect(session).toMatchObject({ isPlayerSession: true, players: [{ playerId: 'p-200', lastName: 'Berger' }] })
  expect((await player('DELETE', `${trainings}/${session.id}`)).status).toBe(204)
})

test('a training keeps its tags of every kind, and its day before the next game is known', async () => {
  const coach = await openClub()('coach')
  const tagIds = ['pressing', 'match-day-2']
  const input = { date: new Date(), duration: 60, players: [], tagIds }
  const { tags } = await (await coach('POST', trainings, input)).json()
  // Comparing whole lists checks that no tag is lost and that the order of the input is kept.
  expect(tags.map(({ taxonomy }: TrainingTag) => taxonomy.taxonomyId)).toEqual(tagIds)

  const season = '/product/football-teams/100/seasons/25'
  // The games are sorted by time because the recommendation depends on the next game, and the
  // earliest one has no other game of the team before it.
  const [firstGame] = createSeasons(new Date())
    .filter(({ type, teamId }) => type === CalendarEventTypes.GameV2 && teamId === '100')
    .map(({ startDate }) => Date.parse(startDate))
    .sort((one, other) => one - other)
  // A day has 86,400,000 milliseconds, so this is exactly two days before that game, which has to
  // yield match-day-2.
  const date = new Date(firstGame - 2 * 86_400_000).toISOString()
  const recommended = await coach('GET', `${season}/training-tags-recommendation?date=${date}`)
  expect(await recommended.json()).toEqual(['match-day-2'])
})

test('players see a monitoring event while it is visible to them, and change nothing', async () => {
  const signIn = openClub()
  const [player, coach] = [await signIn('player'), await signIn('coach')]
  const input = { title: 'Check', type: 'wellness', date: new Date(), duration: 15, players: ['p-200'] }
  expect((await player('POST', checks, input)).status).toBe(403)

  const { id, playerInfos } = await (await coach('POST', checks, input)).json()
  // The player infos are keyed by player id, so the keys show who was invited.
  expect(Object.keys(playerInfos)).toEqual(['p-200'])
  const path = `${checks}/${id}`
  // The input says nothing about visibility, so this also checks that a new event can be seen by
  // its player.
  expect([(await player('GET', path)).status, (await player('DELETE', path)).status]).toEqual([200, 403])
  await coach('PATCH', path, { visibleToPlayers: false })
  // A hidden event is answered with 404 rather than 403, as if it didn't exist.
  expect((await player('GET', path)).status).toBe(404)
})
