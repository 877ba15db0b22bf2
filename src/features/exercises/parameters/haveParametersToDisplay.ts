/*
 * True with at least one parameter or a numeric duration, 0 included.
 */
import type { SelectedExercise } from '#/club/training/trainingRecords'

export const haveParametersToDisplay = (entry?: SelectedExercise | null): boolean =>
  Boolean(entry?.parameters?.length) || typeof entry?.duration === 'number'
