/*
 * Turns selected exercises into the API's input: a missing duration becomes null, and a value
 * whose parameter is unknown is dropped, having no id to send.
 */
import type { TrainingExerciseInput } from '#/api/services/exercises'
import type { SelectedExercise } from './trainingRecords'

export const convertExercisesToInput = (exercises: SelectedExercise[]): TrainingExerciseInput[] =>
  exercises.map(({ id, order, duration, parameters }) => ({
    id,
    order,
    duration: duration ?? null,
    parameters: (parameters ?? []).flatMap(({ parameter, value }) =>
      parameter ? { parameterId: parameter.id, value } : [],
    ),
  }))
