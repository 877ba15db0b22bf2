/*
 * Tests the exercise library through its HTTP paths, from search to deletion. The helper signs
 * people in to one club and gives each a raw send and a search with defaults. The last test needs
 * the trainings as well, so it works with plain requests instead.
 */
import { expect, test } from 'vitest'
import { type ExerciseFilters, type FoundExercises, setSearchPayload } from '#/api/services/exercises'
import type { ExerciseOutput, FoundExercise } from '#/club/exercises/exerciseRecords'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { ExerciseSorts, SportId } from '#/model/enums'
import { clubId } from './demo/club'
import { openClub } from './testClub'

/**
 * openClub runs once for each call, so people who sign in through the same returned function work
 * on the same club.
 */
const openExercises = () => {
  const signIn = openClub()
  return async (name: string) => {
    const request = await signIn(name)
    const send = async <Answer>(method: string, path: string, body?: object): Promise<Answer> =>
      (await request(method, path, body)).json()
    const search = (filters: Partial<ExerciseFilters>) => {
      // Defaults that a search can override, because its filters are spread after them. The page
      // sums in the tests count on the limit of 20.
      const common = { sportId: SportId.Football, sort: ExerciseSorts.Alphabetical, page: 1, limit: 20 }
      return send<FoundExercises<FoundExercise>>(
        'POST',
        '/search/exercises-v2',
        setSearchPayload({ ...common, ...filters }),
      )
    }
    return { send, search }
  }
}

test('each library is searched by itself, page by page, and private exercises are their author’s', async () => {
  // openExercises() is evaluated once, before map runs, so both people share one club and differ
  // only in who is asking.
  const [coach, other] = await Promise.all(['coach', 'both'].map(openExercises()))
  const own = { clubId, hasSourcePremium: true }

  const { total } = await coach.search(own)
  expect(total).toBeGreaterThan(40)
  // With 20 to a page, the third starts after 40, so 47 exercises would leave 7. This works for
  // totals from 41 to 60; the line above secures the lower end.
  expect((await coach.search({ ...own, page: 3 })).exercises).toHaveLength(total - 40)

  const idea = { ...own, personnal: true, title: 'idea' }
  expect((await coach.search(idea)).total).toBe(2)
  expect((await other.search(idea)).total).toBe(0)

  const federal = await coach.search({ sources: ['xrf'] })
  // The set reduces the page to its distinct sources: a single exercise from elsewhere makes the
  // test fail, and so does an empty page.
  expect([...new Set(federal.exercises.map(({ code }) => code))]).toEqual(['xrf'])
  const community = await coach.search({ community: true, hasSourcePremium: true })
  expect([...new Set(community.exercises.map(({ code }) => code))]).toEqual(['user'])
})

test('an edit replaces the whole sheet', async () => {
  const { send } = await openExercises()('coach')
  const path = '/product/exercises-v2/ex-rondo-5-v-2'
  const { base } = await send<ExerciseOutput>('GET', path)
  // Leaves out all of exerciseOption but the description, so a save that merged old and new would
  // show up in the comparison below.
  await send('PUT', path, { base, exerciseOption: { exerciseDescription: 'New' } })

  expect((await send<ExerciseOutput>('GET', path)).exerciseOption).toEqual({ exerciseDescription: 'New' })
})

test("players don't see the exercises that their coach hides; one that is deleted keeps its name in trainings", async () => {
  const signIn = openClub()
  const [coach, player] = [await signIn('coach'), await signIn('player')]
  const base = { title: 'Relay', duration: 600 }
  const { id } = await (await coach('POST', '/product/exercises-v2', { base })).json()
  const trainings = '/product/football-teams/100/seasons/25/trainings'
  const exercises = [{ id, duration: 600, order: 0, parameters: [] }]
  // The entry carries no title, so any title read later was found by the backend. The
  // exerciseVisibility of "coach" is what empties the player's list.
  const input = { date: new Date(), duration: 60, players: [], exercises, exerciseVisibility: 'coach' }
  const training = await (await coach('POST', trainings, input)).json()
  // Deleted only after the training is saved, so that the title can no longer be looked up in the
  // library when the training is read.
  await coach('DELETE', `/product/exercises-v2/${id}`)
  const readTitles = async (read: typeof coach) => {
    const session: TrainingSession = await (await read('GET', `${trainings}/${training.id}`)).json()
    return session.exercises?.map(({ title }) => title)
  }
  // The player must get an empty list, not a missing one: undefined would not equal [].
  expect([await readTitles(coach), await readTitles(player)]).toEqual([['Relay'], []])
})
