/*
 * Drives the details store through a test client whose requests wait in sent until a test answers
 * them, so that answers can come in a chosen order. The open helper builds the store from mock
 * inputs and mounts it, which already requests the exercise at the starting index; the first entry
 * of sent belongs to that load. Tests then call actions or change props, and check the state, the
 * requests and the mocks. The notifiers are set once for the whole file.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/useLocalStore'
import { configExerciseDetails, type ExerciseDetailsInputs } from './exerciseDetailsStore'

const notifyError = vi.fn()
setGlobalConfig({ notifyError, notifySuccess: vi.fn() })

/**
 * A timer fires after the promise callbacks that are already queued, so once this resolves the
 * store has handled the answers given before.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const answerOf = (id: string) => ({
  id,
  base: { title: `Title of ${id}` },
  visuals: [],
  taxonomies: {},
  parameters: [],
})
const players = { id: 'players', name: 'Players' }
const entry = (id: string, order: number, value: number): SelectedExercise => ({
  id,
  order,
  duration: 60,
  title: id,
  parameters: [{ parameter: players, value }],
})
/**
 * The exercise a stands here twice with different values, so its id alone can't tell which entry
 * is meant; the position must.
 */
const entries = [entry('a', 0, 1), entry('b', 1, 2), entry('a', 2, 3)]

const open = (inputs: Partial<ExerciseDetailsInputs> = {}) => {
  const { dao, sent } = createTestClient()
  const props: ExerciseDetailsInputs = {
    dao,
    sportId: 'football',
    locale: 'en-GB',
    exerciseIds: ['a', 'b', 'c'],
    reloadExercises: null,
    trainingNavigator: { reload: false },
    onSetTrainingViewState: vi.fn(),
    onLazyGetTaxonomies: async () => undefined,
    onUpdateTrainingExercises: vi.fn(async () => []),
    onDeleteExercise: vi.fn(async () => true),
    onCurrentExerciseChange: vi.fn(),
    onDelete: vi.fn(),
    ...inputs,
  }
  const store = createStore(configExerciseDetails, props)
  store.mount()
  // Changes are laid over the props of opening, so those of an earlier call don't carry over.
  // Watches are run by hand after the props are set.
  const change = (changes: Partial<ExerciseDetailsInputs>) => {
    store.setProps({ ...props, ...changes })
    store.runWatches()
  }
  const reload = (reloadExercises: string) => change({ reloadExercises })
  return { ...store, props, sent, change, reload, getState: () => store.getView().state }
}

test('moving goes round, and the exercise moved to last is shown whichever answer comes last', async () => {
  const { actions, sent, getState, reload } = open({ defaultIndex: 2 })
  actions.onExerciseChange(3)
  expect(getState().currentExerciseIndex).toBe(0)
  actions.onExerciseChange(-1)
  actions.onExerciseChange(1)
  expect(sent.map(({ request }) => request.match(/exercises-v2\/(\w)/)?.[1])).toEqual(['c', 'a', 'c', 'b'])
  // The answers come for b, c and a, at places 3, 0 and 1 of sent. The third request, the second
  // one for c, stays unanswered.
  for (const id of ['b', 'c', 'a']) sent[['c', 'a', '', 'b'].indexOf(id)]?.answer(answerOf(id))
  await settle()
  expect(getState()).toMatchObject({ currentExerciseIndex: 1, exercise: { id: 'b' } })

  reload('now')
  expect(sent.at(-1)?.request).toContain('exercises-v2/b')
})

test('a changed value is kept only once it is saved, beside what a colleague has saved', async () => {
  const trainingInfo = { teamId: 'T', trainingId: 't1', seasonId: 's1', canEditParam: true }
  const onUpdateTrainingExercises = vi.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue([])
  const { actions, change, getState, props } = open({
    trainingInfo,
    onUpdateTrainingExercises,
    parameters: entries,
    exerciseIds: ['a', 'b', 'a'],
    defaultIndex: 2,
  })
  const changed = entry('a', 2, 9)
  // The refused save is reported through the notifier and the awaited action still resolves,
  // otherwise the test would stop here.
  await actions.onUpdateExerciseParams(changed)
  expect(notifyError).toHaveBeenCalledWith('An error occurred while updating the exercises.')
  expect(props.onSetTrainingViewState).not.toHaveBeenCalled()

  await actions.onUpdateExerciseParams(changed)
  const edited = [entries[0], entries[1], changed]
  // The last argument is still the unedited list: the failed attempt before left nothing of the
  // value 9 in the state.
  expect(onUpdateTrainingExercises).toHaveBeenLastCalledWith('t1', 'T', 's1', edited, entries)
  expect(props.onSetTrainingViewState).toHaveBeenCalledWith({ reload: true })

  // The list as saved has a new exercise in front, which shifts the others by one. The first a
  // takes the values of the first saved a, the second those of the second, and the new one isn't
  // added.
  const exercises = [entry('new', 0, 5), entry('a', 1, 1), entry('b', 2, 7), entry('a', 3, 9)]
  change({ trainingNavigator: { reload: false, savedExercises: { trainingId: 'other', exercises: [] } } })
  expect(getState().parameters).toEqual(entries)
  change({ trainingNavigator: { reload: false, savedExercises: { trainingId: 't1', exercises } } })
  expect(getState().parameters).toEqual(exercises.slice(1))
})

test('a deleted exercise is left and not asked for again; one that stays is', async () => {
  const onDeleteExercise = vi.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue(true)
  const { actions, reload, sent, props } = open({ exerciseIds: ['a'], onDeleteExercise })
  await actions.onDeleteExercise('a')
  expect(props.onDelete).not.toHaveBeenCalled()
  reload('first')
  expect(sent).toHaveLength(2)

  // The deletion isn't awaited yet, so the reload falls while it is under way. The count of
  // requests stays at 2: one from mounting, one from the reload after the refused deletion.
  const deletion = actions.onDeleteExercise('a')
  reload('second')
  await deletion
  expect(props.onDelete).toHaveBeenCalled()
  expect(sent).toHaveLength(2)
})
