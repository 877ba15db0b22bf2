import { placeholderScreen } from '#/navigation/placeholderScreen'
import type { ExerciseListProps } from './list/exerciseListProps'

export type { ExerciseListProps }

/** Stands in trainings until the exercises of a session can be chosen and shown there. */
export const ExerciseList = placeholderScreen<ExerciseListProps>('ExerciseList')
