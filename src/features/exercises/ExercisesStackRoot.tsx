/*
 * Shows the exercise library as a screen on the stack.
 */
import { ExerciseListRoot } from './ExerciseListRoot'

export const ExercisesStackRoot = () => <ExerciseListRoot type="Stack" />
