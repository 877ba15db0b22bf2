import type { SelectedExercise } from '#/club/training/trainingRecords'
import type { ExerciseTrainingInfo } from '#/navigation/routes'

export type ExerciseListProps = {
  /** Whose exercise configuration applies. */
  accountSubscriptionId?: string | null
  /** Of a training. */
  selectedExercises?: SelectedExercise[]
  onSelectedExercisesChange?: (exercises: SelectedExercise[]) => void
  /** Shows the selected exercises alone. */
  displaySelectedOnly?: boolean
  /** Lets parameters be edited and saved. */
  trainingInfo?: ExerciseTrainingInfo
  disabledParamsEdition?: boolean
  isLazy?: boolean
  loading?: boolean
  emptyMessage?: string
  exerciseVisibleToPlayers?: boolean
  displayExerciseVisibleToPlayers?: boolean
  onRefreshSelectedExercises?: () => Promise<unknown>
  /** Lets exercises of the library be chosen. */
  enabledSelection?: boolean
  disabledCards?: boolean
  /** The page around the list scrolls. */
  disabledScroll?: boolean
  /** Begins with those that are selected, not with the library. */
  defaultSelection?: boolean
  /** The session's minutes, to compare with the exercises' own. */
  entityTotalDuration?: number | null
  onChangeEntityDuration?: (minutes: number) => void
  onExerciseVisibleToPlayersChange?: (isVisible: boolean) => void
  /** Exercises can be created. */
  enabledEdition?: boolean
  onPressCreate?: () => void
  onPressExercise?: (
    exercise: { id: string; base?: { title?: string | null } | null },
    index?: number,
    entry?: SelectedExercise,
  ) => void
}
