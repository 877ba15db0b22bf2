/*
 * Computes the offset and height of each exercise card up front, adding up the heights in list
 * order.
 */
import type { Exercise } from '#/club/exercises/exerciseRecords'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { getHeightOfExercise } from '../card/exerciseCardLayout'

export type ExerciseLayout = { offset: number; height: number; id: string; index: number }

export const getExerciseOffset = (previous?: ExerciseLayout) => (previous ? previous.offset + previous.height : 0)

/** Where each card of the list stands. */
export const calcultateExerciseLayout = (
  exercises: Exercise[],
  exerciseParameters: SelectedExercise[] | null | undefined,
  enabledSelection: boolean,
  paddingVertical: number,
): ExerciseLayout[] => {
  const layout: ExerciseLayout[] = []
  for (const [index, exercise] of exercises.entries()) {
    // Values are matched by position, so exerciseParameters must follow the order of exercises.
    const height = getHeightOfExercise(exercise, enabledSelection, exerciseParameters?.[index], paddingVertical)
    // Heights of 100 and 120 give offsets 0 and 100. At index 0, layout[-1] is undefined, so the
    // first card stands at 0.
    layout.push({ offset: getExerciseOffset(layout[index - 1]), height, id: exercise.id, index })
  }
  return layout
}
