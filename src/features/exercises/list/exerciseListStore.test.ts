/*
 * Runs the list's store without a view, against mocked library functions. The helper open creates
 * a store, mounts it and runs its watches; the tests then call actions or swap props and look at
 * the state and the recorded calls. Watches are run by hand here, so a test that changes props
 * calls runWatches before it checks the outcome. The store is a shared variable that each test
 * assigns and afterEach unmounts.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { ExerciseSorts, PlatformContext, Products, SportId } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { getExerciseConfiguration, getExerciseSourcesByProduct } from '../exerciseConfiguration'
import { configExerciseList, type ExerciseListInputs, FILTERS_PREFERENCE } from './exerciseListStore'

const sources = getExerciseSourcesByProduct([], SportId.Football)
const config = getExerciseConfiguration(PlatformContext.PRO, Products.Pro, SportId.Football, sources)
/**
 * The timer fires after the pending promise callbacks, so the mocks' answers have reached the
 * state by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const createExercise = (id: string): Exercise => ({
  id,
  source: 'search',
  tags: [],
  searchOptions: {},
  base: { title: id, duration: 60 },
  visuals: [],
  taxonomies: {},
  parameters: [{ parameter: { id: 'load' }, order: 0, defaultValue: 5 }],
})
const [a, b, c] = ['a', 'b', 'c'].map(createExercise)
const entries = ['a', 'b', 'c'].map((id, order) => ({ id, order, parameters: [] }))

/**
 * The given inputs are spread last, so a test can replace any of the defaults.
 */
const open = (inputs: Partial<ExerciseListInputs> = {}) => {
  const props: ExerciseListInputs = {
    config,
    connectedUserId: 'me',
    sportId: SportId.Football,
    teamIds: ['team'],
    reloadExercises: null,
    onLazyGetTaxonomies: async () => undefined,
    onSearchExercises: vi.fn(async () => undefined),
    onLazySearchExercises: vi.fn(async () => undefined),
    onLoadMoreExercises: vi.fn(async () => undefined),
    onSearchExerciseWithIds: vi.fn(async (ids: string[]) => ids.map(createExercise)),
    onLazySearchExerciseWithIds: vi.fn(async (ids: string[]) => ids.map(createExercise)),
    onUpdateTrainingExercises: vi.fn(async () => []),
    onSelectedExercisesChange: vi.fn(),
    ...inputs,
  }
  const store = createStore(configExerciseList, props)
  store.mount()
  store.runWatches()
  const getState = () => store.getView().state
  return { ...store, ...store.actions, props, getState, getIds: () => getState().selectedExercises.map(({ id }) => id) }
}

let store: ReturnType<typeof open>
beforeEach(() => userPreferences.init())
afterEach(() => store.unmount())

test('exercises are chosen, moved and removed by their place, one of them twice', () => {
  store = open()
  for (const exercise of [a, b, c, a]) store.onAddExercise(exercise)
  // Takes c from place 2 and puts it at 0: a, b, c, a becomes c, a, b, a.
  store.onChangeExerciseOrder(2, 0)
  expect(store.getIds()).toEqual(['c', 'a', 'b', 'a'])
  // Removes the first a. The other one stays, and with it the record that both share in the map.
  store.onRemoveExercise(1)
  expect(store.getIds()).toEqual(['c', 'b', 'a'])
  expect(store.getState().selectedExercisesMap).toHaveProperty('a')
  expect(store.props.onSelectedExercisesChange).toHaveBeenLastCalledWith([
    expect.objectContaining({ id: 'c', order: 0, duration: 60, parameters: [{ parameter: { id: 'load' }, value: 5 }] }),
    expect.objectContaining({ id: 'b', order: 1 }),
    expect.objectContaining({ id: 'a', order: 2 }),
  ])
  store.onSwitchSlideSelection()
  // The last of the three removals empties the list, which sets selectionOpen to false and drops
  // the last record.
  for (const _ of [a, b, c]) store.onRemoveExercise(0)
  expect(store.getState()).toMatchObject({ selectionOpen: false, selectedExercisesMap: {} })
})

test('a list built anew with the same content takes nothing back', () => {
  store = open({ selectedExercises: entries })
  store.onAddExercise(a)
  // The clone is a new object with the same JSON text, so the watch takes nothing over and the
  // added a survives.
  store.setProps({ ...store.props, selectedExercises: structuredClone(entries) })
  store.runWatches()
  expect(store.getIds()).toEqual(['a', 'b', 'c', 'a'])
})

test('an exercise that the library no longer has is asked for once', async () => {
  store = open({ selectedExercises: entries, onSearchExerciseWithIds: vi.fn(async () => [a, b]) })
  // Once the answer is in, c is a key of the map with the value undefined; the next step depends
  // on that.
  await settle()
  // The joined ids change from a_b_c to a_b_c_a, so the watch runs, but a, b and c are all keys of
  // the map and nothing is fetched.
  store.setProps({ ...store.props, selectedExercises: [...entries, { id: 'a', order: 3 }] })
  store.runWatches()
  expect(store.props.onSearchExerciseWithIds).toHaveBeenCalledOnce()
})

test('a value changed in a training is saved at once; a failure leaves the old one', async () => {
  const trainingInfo = { trainingId: 'training', teamId: 'team', seasonId: 'season' }
  const changed = { ...entries[1], duration: 90 }
  // Answers the three entries sent with two, which shows that the answer becomes the state and not
  // the list that was sent.
  const saved = [entries[0], changed]
  const onUpdateTrainingExercises = vi
    .fn()
    .mockResolvedValueOnce(saved)
    .mockRejectedValueOnce(new Error('no reception'))
  // The entries come in reversed and are sorted by their order, so the former list in the save
  // call equals entries.
  store = open({
    displaySelectedOnly: true,
    selectedExercises: [...entries].reverse(),
    trainingInfo,
    onUpdateTrainingExercises,
  })
  expect(store.props.onSearchExercises).not.toHaveBeenCalled()
  await store.onChangeExerciseParameters(1, changed)
  const edited = [entries[0], changed, entries[2]]
  expect(onUpdateTrainingExercises).toHaveBeenCalledWith('training', 'team', 'season', edited, entries)
  await store.onChangeExerciseParameters(1, { ...changed, duration: 5 })
  expect(store.getState().selectedExercises).toEqual(saved)
})

test('filters search at once and are remembered; the community keeps the club’s teams', async () => {
  // Has to be set before open, because the filters are read when the state is created. The team
  // that isn't among teamIds is dropped, and other must outlive a save.
  userPreferences.init({
    [FILTERS_PREFERENCE]: { teamIds: ['team', 'of another sport'], sort: ExerciseSorts.Date, other: 1 },
  })
  store = open()
  const { listFilters } = store.getState()
  expect(listFilters).toMatchObject({ section: 'club', teams: ['team'], sort: ExerciseSorts.Date })
  // Choosing personnal adds the user as author, while club stays true because it follows the
  // section and not the subsections.
  store.onSubmitFilters({ ...listFilters, subSections: { club: false, personnal: true }, title: 'rondo' })
  expect(store.props.onSearchExercises).toHaveBeenLastCalledWith(
    expect.objectContaining({ club: true, personnal: true, authorIds: ['me'], sources: {}, title: 'rondo' }),
    1,
  )
  // No teams are submitted here, yet 'team' must still be stored at the end.
  store.onSubmitFilters({
    ...listFilters,
    section: 'community',
    subSections: { community: true, xrf: false },
    sort: ExerciseSorts.Usage,
    teams: [],
  })
  expect(store.props.onSearchExercises).toHaveBeenLastCalledWith(
    expect.objectContaining({ club: false, sources: { community: true } }),
    1,
  )
  await settle()
  expect(userPreferences.get(FILTERS_PREFERENCE)).toEqual({ teamIds: ['team'], sort: ExerciseSorts.Usage, other: 1 })
})

test('an account without a library searches nothing', () => {
  // This configuration offers no section, so the search action ends before it calls the library.
  store = open({ config: getExerciseConfiguration(PlatformContext.CLASSIC, Products.Classic, SportId.Football) })
  expect(store.props.onSearchExercises).not.toHaveBeenCalled()
  expect(store.getView().loading).toBe(false)
})
