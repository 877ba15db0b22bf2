/*
 * Checks the store of the exercise library: searching with pages, lazy searching, looking up by
 * id, deleting, and saving a training that colleagues change too. Requests collect in sent in the
 * order they were made, and tests answer or refuse them by that position, which lets late answers
 * overtake newer ones. The last two tests need no store and check the search's input and the
 * comparison of filters directly. Each opened store is unmounted afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { TrainingExerciseInput } from '#/api/services/exercises'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { ExerciseSorts, PlatformContext, Products, SportId } from '#/model/enums'
import { createStore } from '#/store/engine'
import type { ExerciseSearchFilters } from './ExerciseContext'
import { convertFiltersToInput, isSameFilters } from './exerciseSearch'
import { configExercises } from './exerciseStore'

/**
 * The tags stand as b, a; the lazy search below gives them as a, b and must still count as the
 * same search.
 */
const filters: ExerciseSearchFilters = {
  tags: ['b', 'a'],
  sources: {},
  club: true,
  personnal: false,
  sort: ExerciseSorts.Likes,
  locale: '',
  teamIds: [],
}
const rondo = { ...filters, title: 'rondo' }
const session = { sportId: SportId.Football, club: { clubId: 'club' }, product: Products.Pro }
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = () => {
  const { dao, sent } = createTestClient()
  const onSetReloadExercises = vi.fn()
  const onSetTrainingViewState = vi.fn()
  const store = createStore(configExercises, {
    ...session,
    dao,
    locale: 'en-GB',
    platform: PlatformContext.PRO,
    accountSubscriptionOrganizationMap: {},
    acls: [],
    onSetReloadExercises,
    onSetTrainingViewState,
  })
  store.mount()
  // Waits after answering, so that the state can be read as soon as the call is awaited.
  const answer = (index: number, total: number, ids: string[]) => {
    sent[index].answer({ total, exercises: ids.map((id) => ({ exerciseInfo: { id } })) })
    return settle()
  }
  const getState = () => store.getView().state
  return {
    ...store,
    ...store.actions,
    sent,
    answer,
    getState,
    getIds: () => getState().exercises.map(({ id }) => id),
    onSetReloadExercises,
    onSetTrainingViewState,
  }
}

let store: ReturnType<typeof open>
// The question mark covers a run in which no test has opened a store.
afterEach(() => store?.unmount())

test('pages follow one another, and one that failed is asked for again', async () => {
  store = open()
  store.onSearchExercises(filters, 1)
  await store.answer(0, 41, ['1'])
  // 41 exercises at 20 a page make 3 pages, the last with a single one.
  expect(store.getState()).toMatchObject({ currentPage: 1, totalPages: 3, totalExercises: 41 })

  const failing = store.onLoadMoreExercises()
  store.sent[1].refuse()
  await expect(failing).rejects.toBeTruthy()
  store.onLoadMoreExercises()
  // Offset 20 is the second page again: the refused request didn't move the current page on.
  expect(store.sent[2].body).toMatchObject({ offset: 20 })
  await store.answer(2, 41, ['2'])
  expect(store.getIds()).toEqual(['1', '2'])
  expect(store.getState().exerciseMap).toHaveProperty('2')
})

test('only the latest search fills the list, and no page of an older one', async () => {
  store = open()
  store.onSearchExercises(filters, 1)
  await store.answer(0, 41, ['old'])
  store.onLoadMoreExercises()
  store.onSearchExercises({ ...filters, title: 'press' }, 1)
  store.onSearchExercises(rondo, 1)
  // The requests are the first search, its second page, press and rondo, at 0 to 3. They are
  // answered from the newest to the oldest, so each later answer would overwrite the list if it
  // weren't ignored.
  await store.answer(3, 1, ['rondo'])
  await store.answer(2, 1, ['press'])
  await store.answer(1, 41, ['late'])
  expect(store.getIds()).toEqual(['rondo'])
})

test('a lazy search reuses what answers it, and nothing after a failure', async () => {
  store = open()
  store.onSearchExercises(filters, 1)
  await store.answer(0, 41, ['1'])
  store.onLoadMoreExercises()
  await store.answer(1, 41, ['2'])
  // The answer comes from the state after two loaded pages, and the count below shows that no
  // third request went out.
  expect(await store.onLazySearchExercises({ ...filters, tags: ['a', 'b'] })).toMatchObject({ totalExercises: 41 })
  expect(store.sent).toHaveLength(2)

  const failing = store.onLazySearchExercises(rondo)
  // Other filters start at the first page, although two pages of the former search were loaded.
  expect(store.sent[2].body).toMatchObject({ offset: 0 })
  store.sent[2].refuse()
  await expect(failing).rejects.toBeTruthy()
  store.onLazySearchExercises(rondo)
  // The refused search isn't remembered as an answer, so the same filters send a fourth request.
  expect(store.sent).toHaveLength(4)
})

test('exercises are looked up by their ids without touching the list, and a deleted one leaves it', async () => {
  store = open()
  store.onSearchExercises(filters, 1)
  await store.answer(0, 2, ['1', '2'])
  const lookup = store.onSearchExerciseWithIds(['3'], true)
  // The lookup is answered with a plain array of full exercises, not with a total and rows as a
  // search is.
  store.sent[1].answer([{ id: '3', base: {}, visuals: [], taxonomies: {} }])
  expect(await lookup).toMatchObject([{ id: '3' }])
  expect(store.getIds()).toEqual(['1', '2'])

  store.onDeleteExercise('1')
  store.sent[2].answer(null)
  await settle()
  expect(store.getIds()).toEqual(['2'])
  // The screens that show exercises are told once to load them again.
  expect(store.onSetReloadExercises).toHaveBeenCalledOnce()
})

const players = (id: string, order: number, value: number): SelectedExercise => ({
  id,
  order,
  duration: null,
  parameters: [{ parameter: { id: 'players' }, value }],
})
/**
 * The exercise a stands at 0 and at 2 with different values, so merging by id alone would give
 * both the same one.
 */
const opened = [players('a', 0, 7), players('b', 1, 8), players('a', 2, 9)]

// Each row holds what the colleague did, the training as it is when the save begins, and what must
// be written. The change made here is a's first value, from 7 to 12, so it has to appear in each
// result next to the colleague's.
test.each([
  ['changes another value', [opened[0], players('b', 1, 14), opened[2]], ['a 12', 'b 14', 'a 9']],
  ['adds an exercise', [...opened, players('new', 3, 5)], ['a 12', 'b 8', 'a 9', 'new 5']],
  ['takes one out', [opened[0], players('a', 1, 9)], ['a 12', 'a 9']],
])('a colleague %s while one value is changed here', async (_what, present, saved) => {
  store = open()
  const edited = [players('a', 0, 12), opened[1], opened[2]]
  const saving = store.onUpdateTrainingExercises('t', 'T', 's', edited, opened)
  // Leaving the screen at once must not stop the save, which still has its second request to send.
  store.unmount()
  // The first request reads the training as it is now; the second writes the merged list.
  store.sent[0].answer({ exercises: present })
  await settle()
  const body = store.sent[1].body as TrainingExerciseInput[]
  expect(body.map(({ id, parameters }) => `${id} ${parameters[0].value}`)).toEqual(saved)
  // Orders are counted anew from 0, so no gap remains where the colleague took b out.
  expect(body.map(({ order }) => order)).toEqual(saved.map((_, index) => index))
  store.sent[1].answer(null)
  await saving
  // The saved list is handed on with its training's id, by which an open details screen knows
  // whether it is meant.
  const savedExercises = { trainingId: 't', exercises: expect.objectContaining({ length: saved.length }) }
  expect(store.onSetTrainingViewState).toHaveBeenCalledWith({ savedExercises })
})

// Community alone doesn't count as a chosen source, so the flag stays on for Pro. A further source
// turns it off, and so does another product.
test.each([
  [{}, Products.Pro, true],
  [{ community: true }, Products.Pro, true],
  [{ community: true, xrf: true }, Products.Pro, false],
  [{ community: true }, Products.Classic, false],
])('sources %o of the product %s: premium exercises %s', (sources, product, hasSourcePremium) => {
  expect(convertFiltersToInput({ ...filters, sources }, 1, { ...session, product })).toMatchObject({ hasSourcePremium })
})

test('a source that is off differs from an absent one, other teams make no difference', () => {
  expect(isSameFilters(filters, { ...filters, teamIds: ['team'] })).toBe(true)
  // An absent source and one set to false both search without it, yet they serialize differently.
  expect(isSameFilters(filters, { ...filters, sources: { xrf: false } })).toBe(false)
})
