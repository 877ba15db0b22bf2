/*
 * Renders a session that holds the same exercise twice and one that the map does not know. It
 * checks that the actions name an entry by its position and that the session receives the total in
 * minutes.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { Exercise } from '#/club/exercises/exerciseRecords'
import { holdClock } from '#/testClock'
import { ExerciseSelection } from './ExerciseSelection'

const rondo: Exercise = {
  id: 'rondo',
  source: 'search',
  tags: [],
  searchOptions: {},
  base: { title: 'Rondo', duration: 600 },
  visuals: [],
  taxonomies: {},
  parameters: [],
}

test('each entry goes by its position, and the session takes over the total', async () => {
  const actions = {
    onRemoveExercise: vi.fn(),
    onChangeExerciseOrder: vi.fn(),
    onSetIndexModalParameters: vi.fn(),
    onChangeEntityDuration: vi.fn(),
    onPressExercise: vi.fn(),
  }
  // The durations add up to 870 seconds, as null counts as 0. "gone" is not in the map, so it
  // falls back to its own title.
  const selectedExercises = [
    { id: 'rondo', order: 0, duration: 600 },
    { id: 'gone', order: 1, duration: 270, title: 'Old sprint' },
    { id: 'rondo', order: 2, duration: null },
  ]
  await render(
    <ExerciseSelection
      {...actions}
      exerciseMap={{ rondo }}
      selectedExercises={selectedExercises}
      entityTotalDuration={10}
    />,
  )
  const pass = holdClock()
  // The next entry would have moved up to the second tap.
  await page.getByRole('button', { name: 'Remove' }).nth(2).dblClick()
  pass(500)
  // Two taps remove one entry, named by index 2 although the same id is also at index 0.
  expect(actions.onRemoveExercise.mock.calls).toEqual([[2]])
  await page.getByRole('button', { name: 'Move up' }).nth(2).click()
  expect(actions.onChangeExerciseOrder).toHaveBeenCalledWith(2, 1)
  // Each "Rondo" entry has two buttons of that name, the title and the document icon. Numbers 0
  // and 1 belong to the first entry, so number 2 is the title of the third.
  await page.getByRole('button', { name: 'Rondo' }).nth(2).click()
  expect(actions.onPressExercise).toHaveBeenCalledWith(rondo, 2, selectedExercises[2])
  await expect.element(page.getByText('Unknown exercise')).toBeVisible()
  // 870 seconds are 14.5 minutes, rounded up to 15.
  await page.getByRole('button', { name: 'Session: 15min' }).click()
  expect(actions.onChangeEntityDuration).toHaveBeenCalledWith(15)
})
