/*
 * Runs the wizard's store against a test client that records each request and lets the test answer
 * it by hand. A test starts an action, waits until the request is in the list, answers it and then
 * checks the state or the next request. Updates take three requests in all: the first load, a
 * fresh read before saving, and the update itself. Uploads, the alert and the callbacks are mocks.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { ExerciseOutput } from '#/club/exercises/exerciseRecords'
import { ExerciseSource, ExerciseVisibility } from '#/model/enums'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import { configExerciseWizard, type ExerciseWizardProps } from './exerciseWizardStore'

vi.mock('#/platform/alert')

/**
 * Has what the wizard shows no field for, such as an objective, a drawing and a level, so a lost
 * value shows up in the update. The visuals are listed out of order on purpose.
 */
const exercise: ExerciseOutput = {
  id: 'e',
  base: {
    title: 'Rondo',
    duration: 600,
    exercise: 'drawn',
    visibility: ExerciseVisibility.Publ,
    source: ExerciseSource.User,
    locale: 'fr-FR',
    sportId: 'football',
    teamIds: ['100'],
  },
  exerciseOption: {
    objective: 'Keep the ball',
    material: 'Cones',
    effortRecoveryTime: '90',
    exerciseDescription: 'Old',
  },
  visuals: [
    { visualId: 'v2', imageUrl: 'https://club/2', order: 2 },
    { visualId: 'v1', imageUrl: 'https://club/1', order: 1, exerciseEditorContent: 'drawing' },
  ],
  taxonomies: {
    keyword: [{ taxonomyId: 'warm-up' }],
    'xrf-limb': [{ taxonomyId: 'leg' }],
    'xrx-level': [{ taxonomyId: 'expert' }],
  },
  parameters: [{ parameter: { id: 'load', name: 'Load' }, order: 3, defaultValue: 5000 }],
}

const onDone = vi.fn()
const onSetReloadExercises = vi.fn()
const onUploadFile = vi.fn()

/**
 * Builds and mounts a store for one test. Without an id it creates an exercise, with one it edits.
 * The state is read through a function, because a value taken once would not follow later actions.
 */
const open = (exerciseId?: string) => {
  const { dao, sent } = createTestClient()
  const store = createStore(configExerciseWizard, {
    exerciseId,
    onDone,
    dao,
    locale: 'en-GB',
    accountSubscriptionId: 'acc',
    sportId: 'football',
    exerciseConfiguration: { clubTaxoGroupIds: ['xrf-limb', 'xrx-level'] } as ExerciseConfiguration,
    onLazyGetTaxonomies: async () => undefined,
    onUploadFile,
    onSetReloadExercises,
  } as ExerciseWizardProps)
  store.mount()
  return { ...store, sent, read: () => store.getView().state }
}

// The mocks are shared by all tests, so calls of an earlier one would otherwise be counted again.
beforeEach(() => vi.clearAllMocks())

test('a changed title leaves everything else on the sheet as it is by now', async () => {
  const { actions, sent, read } = open('e')
  // The promise is kept and awaited only after the answer; awaiting it at once would never end.
  const loading = actions.onGetExercise()
  sent[0].answer(exercise)
  await loading
  expect(read().formData).toMatchObject({ tags: ['warm-up'], limbs: ['leg'], effortRecoveryTime: 90 })

  actions.onFormChange('title', 'Wide rondo')
  actions.onCreateOrUpdateExercise()
  await expect.poll(() => sent.length).toBe(2)
  // The exercise has changed in the meantime: its duration is now 900 instead of 600.
  sent[1].answer({ ...exercise, base: { ...exercise.base, duration: 900 } })
  await expect.poll(() => sent.length).toBe(3)
  // The edited title and the newer duration are both there. The level comes back though no field
  // shows it, the order 3 of the parameter is kept, and the recovery time that was never set goes
  // out as null.
  expect(sent[2].body).toEqual({
    base: { ...exercise.base, title: 'Wide rondo', duration: 900 },
    exerciseOption: { ...exercise.exerciseOption, seriesRecoveryDuration: null },
    taxonomies: ['warm-up', 'leg', 'expert'],
    visuals: [
      { visualId: 'v1', imageUrl: 'https://club/1', order: 1, exerciseEditorContent: 'drawing' },
      { visualId: 'v2', imageUrl: 'https://club/2', order: 2 },
    ],
    parameters: [{ parameter: 'load', order: 3, defaultValue: 5000 }],
  })
})

test('a tag of a group that has no field in this sport can be taken off', async () => {
  const { actions, sent, read } = open('e')
  // This group has a field in the form but isn't among the club's groups here, so its taxonomy is
  // loaded as a tag and the field stays empty.
  const light = { ...exercise, taxonomies: { exercice_intensity: [{ taxonomyId: 'light' }] } }
  const loading = actions.onGetExercise()
  sent[0].answer(light)
  await loading
  expect(read().formData).toMatchObject({ tags: ['light'], intensities: [] })
  actions.onFormChange('tags', [])
  actions.onCreateOrUpdateExercise()
  await expect.poll(() => sent.length).toBe(2)
  sent[1].answer(light)
  await expect.poll(() => sent.length).toBe(3)
  // If the id were added back as one without a field, the list would not be empty.
  expect(sent[2].body).toMatchObject({ taxonomies: [] })
})

test('an exercise is created though a video got lost on its way, which the coach is told', async () => {
  // Sizes are in bytes: small has 1, the other two have 10 * 2 ** 20 = 10485760 each.
  const file = (id: string, size: number) => ({ id, name: id, uri: id, size, mimeType: 'video/mp4', base64: 'AAAA' })
  const [small, large, lost] = [file('small', 1), file('large', 10 * 2 ** 20), file('lost', 10 * 2 ** 20)]
  // Only the upload of lost fails; large gets an address.
  onUploadFile.mockImplementation(async ({ id }) => {
    if (id === 'lost') throw new Error('Error HTTP 503')
    return { url: `https://club/${id}` }
  })
  const { actions, sent } = open()
  actions.onFormChange('title', 'New')
  actions.onVisualToUploadChange([small, large, lost].map((entry) => ({ id: entry.id, name: entry.id, file: entry })))
  const saving = actions.onCreateOrUpdateExercise()
  // No exercise is read first, so the creation is the first request. The small file travels inside
  // the input, the large one as the address of its upload, and the lost one is left out, with the
  // rest numbered 1 and 2.
  await expect.poll(() => sent.length).toBe(1)
  expect(sent[0].body).toMatchObject({
    visuals: [
      { order: 1, fileInput: { content: 'AAAA', mimeType: 'video/mp4', filename: 'small' } },
      { order: 2, imageUrl: 'https://club/large' },
    ],
    base: { title: 'New', visibility: 'club', teamIds: null },
    parameters: null,
  })
  sent[0].answer({})
  await saving
  expect(onSetReloadExercises).toHaveBeenCalledOnce()
  // The exercise is saved and the lists are told to reload, but the wizard waits until the coach
  // has seen the alert.
  expect(onDone).not.toHaveBeenCalled()
  // Presses the first button of the first alert, whose buttons are the third argument.
  vi.mocked(alert).mock.calls[0]?.[2]?.[0].onPress?.()
  expect(onDone).toHaveBeenCalledOnce()
})

test('parameters keep one order while they are added, moved and removed', async () => {
  const { actions, sent, read } = open()
  const loading = actions.onGetDynamicParameters()
  sent[0].answer({ parameters: ['a', 'b', 'c'].map((id) => ({ id, name: id })) })
  await loading
  actions.onAddDynamicParameter('b')
  actions.onAddDynamicParameter('b')
  actions.onAddAllDynamicParameters()
  const list = () => read().dynamicParametersData.map(({ parameter, order }) => `${parameter}${order}`)
  // The second b was ignored, and adding all appended only a and c behind the b that was there.
  expect(list()).toEqual(['b0', 'a1', 'c2'])
  actions.onMoveDynamicParameter('b', 2)
  actions.onMoveDynamicParameter('unknown', 0)
  // Moving b to position 2 shifts the others up and numbers all of them anew; the unknown id
  // changes nothing.
  expect(list()).toEqual(['a0', 'c1', 'b2'])
  actions.onRemoveDynamicParameter('a')
  // Removing the first entry closes the gap, so the numbers start at 0 again.
  expect(list()).toEqual(['c0', 'b1'])
})
