/*
 * Shows the exercise library as a tab of the bottom bar.
 */
import { ExerciseListRoot } from './ExerciseListRoot'

export const ExercisesTabRoot = () => <ExerciseListRoot type="BottomTab" />
