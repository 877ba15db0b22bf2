/*
 * Renders ExerciseDetailsView in a browser with a hand-made session and mocked callbacks. The
 * cases cover an exercise on its own, the same one within a training, and the opening of pictures
 * in the gallery. They share one exercise and the open helper, and each overrides only the props
 * it is about.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { ExerciseSource } from '#/model/enums'
import { SdkContext, type SdkContextValue } from '#/session/SdkContext'
import { ExerciseDetailsView, type ExerciseDetailsViewProps } from './ExerciseDetailsView'

/**
 * An inline image, so the pictures need no network.
 */
const dot = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

const drawPictures = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    visualId: `${index}`,
    order: index,
    imageUrl: dot,
    mimeType: 'image/gif',
    originalFilename: `Picture ${index}`,
  }))

const players = { id: 'players', name: 'Players' }
/**
 * Each value feeds an assertion: 720 is shown as '12min', u15 is translated through the taxonomy
 * map, own-tag is missing from that map and appears as it is, and the empty purpose must leave no
 * card.
 */
const exercise: Exercise = {
  id: 'rondo',
  source: 'full',
  tags: [],
  searchOptions: {},
  author: 'A.Lopez',
  authorInfos: {},
  base: { title: 'Rondo', duration: 720 },
  exerciseOption: { objective: 'Keep the ball', purpose: '', dimensions: '8 x 8 m' },
  visuals: [],
  taxonomies: { level: [{ taxonomyId: 'u15' }], unknown: [{ taxonomyId: 'own-tag' }] },
  parameters: [{ parameter: players, order: 0, defaultValue: 7 }],
}

/**
 * Only the dao part is filled in; the cast hides the rest from the type checker, so a component
 * that reads more of the session needs it added here.
 */
const session = { dao: { baseUri: '', storageUris: [] } } as unknown as SdkContextValue

/**
 * Renders the view and returns the two mocks for inspection. The given props are spread last and
 * so replace the defaults, including the mocks.
 */
const open = async (props: Partial<ExerciseDetailsViewProps>) => {
  const onNavigateVisuals = vi.fn()
  const onShowParamModal = vi.fn()
  const all = {
    loading: false,
    haveError: false,
    exercise,
    exerciseIds: ['rondo'],
    currentExerciseIndex: 0,
    disabledParamsEdition: false,
    taxonomyMap: { u15: { id: 'u15', value: 'Under 15', groupId: 'level' } },
    groupTranslations: { level: 'Level' },
    config: {
      sheetGroupIds: ['level'],
      consultationMainOrder: [
        ['duration', 'load'],
        ['level', 'dimensions'],
      ],
    },
    onNavigateVisuals,
    onShowParamModal,
    ...props,
  } as unknown as ExerciseDetailsViewProps
  const screen = await render(
    <SdkContext value={session}>
      <ExerciseDetailsView {...all} />
    </SdkContext>,
  )
  return { screen, onNavigateVisuals, onShowParamModal }
}

test('the library’s exercise shows its own values, which nobody can change here', async () => {
  const { screen } = await open({})
  // Exact matching is needed because a loose '7' could also match inside a longer text.
  for (const text of ['A.Lopez', '12min', '7', 'Under 15', '8 x 8 m', 'own-tag', 'Keep the ball'])
    await expect.element(screen.getByText(text, { exact: true })).toBeVisible()
  expect(screen.getByText('Purpose').query()).toBeNull()
  // Without trainingInfo the chips are disabled, and none may be exposed as a button.
  expect(screen.getByRole('button', { name: /Players|Duration/ }).query()).toBeNull()
})

test('in a training its values count, also where it has none', async () => {
  // The entry stands at index 0, like the exercise's id. Its 12 replaces the default of 7, and its
  // null duration must not fall back to 720. The changed source replaces the person by the federal
  // label.
  const { screen, onShowParamModal } = await open({
    exercise: { ...exercise, base: { ...exercise.base, source: ExerciseSource.XRF } },
    parameters: [{ id: 'rondo', order: 0, duration: null, parameters: [{ parameter: players, value: 12 }] }],
    trainingInfo: { teamId: 'T', trainingId: 't', canEditParam: true },
  })
  // The pattern would also match a '12min' chip, so finding one button depends on the duration
  // being absent.
  await screen.getByRole('button', { name: /12/ }).click()
  expect(onShowParamModal).toHaveBeenCalled()
  expect(screen.getByText('12min').query()).toBeNull()
  await expect.element(screen.getByText('XRF')).toBeVisible()
  expect(screen.getByText('A.Lopez').query()).toBeNull()
})

// Columns are picture count, pressed index, expected gallery length and expected position. Three
// pictures are passed on whole, with position 1 kept; 26 exceed the limit of 25, so only the
// pressed one is passed, at position 0.
test.each([
  [3, 1, 3, 1],
  [26, 1, 1, 0],
])('of %i pictures, the one swiped to (%i) opens in a gallery of %i at %i', async (count, index, length, position) => {
  // The exact name matters with 26 pictures, where 'Picture 1' is also the beginning of 'Picture
  // 10'.
  const { screen, onNavigateVisuals } = await open({ exercise: { ...exercise, visuals: drawPictures(count) } })
  await screen.getByRole('button', { name: `Picture ${index}`, exact: true }).click()
  // If the callback was never called, entries is undefined and the test fails on the next line.
  const [entries, initialIndex] = onNavigateVisuals.mock.lastCall ?? []
  expect([entries.length, initialIndex, entries[initialIndex].label]).toEqual([length, position, `Picture ${index}`])
})
