import type { ExerciseMap } from '#/club/exercises/exerciseRecords'
import { placeholderScreen } from '#/navigation/placeholderScreen'
import type { ExerciseListProps } from '../list/exerciseListProps'
import type { ExerciseListActions } from '../list/exerciseListStore'

export type ExerciseSelectionProps = Pick<
  ExerciseListProps,
  | 'selectedExercises'
  | 'entityTotalDuration'
  | 'onChangeEntityDuration'
  | 'disabledCards'
  | 'loading'
  | 'onPressExercise'
  | 'exerciseVisibleToPlayers'
  | 'onExerciseVisibleToPlayersChange'
  | 'displayExerciseVisibleToPlayers'
> &
  Pick<ExerciseListActions, 'onRemoveExercise' | 'onChangeExerciseOrder' | 'onSetIndexModalParameters'> & {
    exerciseMap: ExerciseMap
  }

/** The exercises chosen for a session. */
export const ExerciseSelection = placeholderScreen<ExerciseSelectionProps>('ExerciseSelection')
