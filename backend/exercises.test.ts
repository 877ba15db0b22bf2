import { expect, test } from 'vitest'
import { type ExerciseFilters, type FoundExercises, setSearchPayload } from '#/api/services/exercises'
import type { ExerciseOutput, FoundExercise } from '#/club/exercises/exerciseRecords'
import { ExerciseSorts, SportId } from '#/model/enums'
import { clubId } from './demo/club'
import { openClub } from './testClub'

const openExercises = () => {
  const signIn = openClub()
  return async (name: string) => {
    const request = await signIn(name)
    const send = async <Answer>(method: string, path: string, body?: object): Promise<Answer> =>
      (await request(method, path, body)).json()
    const search = (filters: Partial<ExerciseFilters>) => {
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
  const [coach, other] = await Promise.all(['coach', 'both'].map(openExercises()))
  const own = { clubId, hasSourcePremium: true }

  const { total } = await coach.search(own)
  expect(total).toBeGreaterThan(40)
  expect((await coach.search({ ...own, page: 3 })).exercises).toHaveLength(total - 40)

  const idea = { ...own, personnal: true, title: 'idea' }
  expect((await coach.search(idea)).total).toBe(2)
  expect((await other.search(idea)).total).toBe(0)

  const federal = await coach.search({ sources: ['xrf'] })
  expect([...new Set(federal.exercises.map(({ code }) => code))]).toEqual(['xrf'])
  const community = await coach.search({ community: true, hasSourcePremium: true })
  expect([...new Set(community.exercises.map(({ code }) => code))]).toEqual(['user'])
})

test('an edit replaces the whole sheet', async () => {
  const { send } = await openExercises()('coach')
  const path = '/product/exercises-v2/ex-rondo-5-v-2'
  const { base } = await send<ExerciseOutput>('GET', path)
  await send('PUT', path, { base, exerciseOption: { exerciseDescription: 'New' } })

  expect((await send<ExerciseOutput>('GET', path)).exerciseOption).toEqual({ exerciseDescription: 'New' })
})
