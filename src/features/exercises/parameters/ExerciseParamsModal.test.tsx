/*
 * Runs the parameter form in a browser and checks what its owner receives, once by way of the
 * return key and once by way of the "Done" button. The exercise and the training entry overlap
 * only in part: "run" is in both, "players" only in the exercise and "gone" only in the entry.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { Exercise, ParameterDefinition } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { ExerciseDynamicParameterType, Units } from '#/model/enums'
import { ExerciseParamsModal } from './ExerciseParamsModal'

const { Distance, Number: Plain } = ExerciseDynamicParameterType
const run: ParameterDefinition = { id: 'run', name: 'Run', type: Distance, defaultDisplayUnit: Units.Kilometer }
const players: ParameterDefinition = { id: 'players', name: 'Players', type: Plain }
const gone: ParameterDefinition = { id: 'gone', name: 'Gone', type: Plain }

const exercise: Exercise = {
  id: 'rondo',
  source: 'full',
  tags: [],
  searchOptions: {},
  base: { title: 'Rondo', duration: 600 },
  visuals: [],
  taxonomies: {},
  parameters: [
    { parameter: run, order: 0 },
    { parameter: players, order: 1 },
  ],
}
const entry: SelectedExercise = {
  id: 'rondo',
  order: 2,
  title: 'Rondo',
  duration: 90,
  parameters: [
    { parameter: run, value: 2500 },
    { parameter: gone, value: 4 },
  ],
}

/**
 * Takes the form out of the tree on onClose, so a test can tell that it closed by a field leaving
 * the document.
 */
const Editor = ({ onChange }: { onChange: (entry: SelectedExercise) => void }) => {
  const [isOpen, setIsOpen] = useState(true)
  return (
    isOpen && (
      <ExerciseParamsModal
        isOpen
        exercise={exercise}
        exerciseParams={entry}
        onClose={() => setIsOpen(false)}
        onChangeExerciseParameters={onChange}
      />
    )
  )
}

test('the return key leads through the values and saves after the last', async () => {
  const onChange = vi.fn()
  await render(<Editor onChange={onChange} />)
  const distance = page.getByLabelText(/^Run/)
  // Stored as 2500, shown in kilometres.
  await expect.element(distance).toHaveValue('2.5')
  // The duration is the first field, so Enter there has to lead to the first parameter.
  await page.getByLabelText(/Secondes|Seconds/i).click()
  await userEvent.keyboard('{Enter}')
  await expect.element(distance).toHaveFocus()
  await distance.fill('8.04')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByLabelText('Players')).toHaveFocus()
  // Going on to the next field changes only the form's own state.
  expect(onChange).not.toHaveBeenCalled()
  await userEvent.keyboard('7{Enter}')
  // 8.04 comes back as 8040. "gone" was not touched and stays, although the exercise does not
  // define it, and "players" joins with its first value.
  expect(onChange).toHaveBeenCalledWith({
    ...entry,
    parameters: [
      { parameter: run, value: 8040 },
      { parameter: gone, value: 4 },
      { parameter: players, value: 7 },
    ],
  })
  await expect.element(distance).not.toBeInTheDocument()
})

test('"Done" takes the last digits along, and a cleared value out of the training', async () => {
  const onChange = vi.fn()
  await render(<Editor onChange={onChange} />)
  await page.getByLabelText('Gone').fill('')
  // Left unfinished and without Enter, so pressing "Done" has to bring it into the state before
  // saving.
  await page.getByLabelText(/^Run/).fill('1.')
  await page.getByText('Done').click()
  // "gone" was cleared and "players" never had a value, so neither is in the saved entry.
  expect(onChange).toHaveBeenCalledWith({ ...entry, parameters: [{ parameter: run, value: 1000 }] })
})
