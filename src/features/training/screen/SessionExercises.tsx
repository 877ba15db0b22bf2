/*
 * Shows the chosen exercises of one session as a lazy list and opens the details screen from a
 * pressed one. The sorted array and the training info are built once per render and go to both the
 * list and the details route, so a position in one is a position in the other. Loading, refreshing
 * and saving stay with the caller, whose remaining props pass straight through to the list.
 */
import { sortExercises } from '#/club/training/exerciseEntries'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { ExerciseList } from '#/features/exercises/list/ExerciseList'
import type { ExerciseListProps } from '#/features/exercises/list/exerciseListProps'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'

/**
 * The omitted props are built inside the component, so a caller can't put a different order or
 * press handler in their place.
 */
type Props = Omit<ExerciseListProps, 'trainingInfo' | 'selectedExercises' | 'onPressExercise'> & {
  trainingId: string
  teamId: string
  isCoach: boolean
  /** The parameters of the exercises can be changed. */
  canEditParam: boolean
  exercises?: SelectedExercise[] | null
}

/** The exercises of a training or of a player's own session. */
export const SessionExercises = ({ trainingId, teamId, isCoach, canEditParam, exercises, ...listProps }: Props) => {
  const { seasonId, teamAccountSubscriptionMap } = useSdk()
  const accountSubscriptionId = teamAccountSubscriptionMap[teamId]
  const trainingInfo = { teamId, trainingId, seasonId, canEditParam, isPlayer: !isCoach }
  const ordered = sortExercises(exercises)
  // Keeps the order of `ordered`, since one index has to pick the same exercise from both. When
  // the list gives no index, the id's first position is used.
  const exerciseIds = ordered.map(({ id }) => id)
  return (
    <ExerciseList
      isLazy
      displaySelectedOnly
      trainingInfo={trainingInfo}
      accountSubscriptionId={accountSubscriptionId}
      emptyMessage={translateApp('training.no_exercise')}
      selectedExercises={ordered}
      {...listProps}
      onPressExercise={({ id, base }, index) =>
        Navigation.onNavigate('ExerciseDetails', {
          trainingInfo,
          accountSubscriptionId,
          parameters: ordered,
          exerciseIds,
          defaultIndex: index ?? exerciseIds.indexOf(id),
          title: base?.title,
        })
      }
    />
  )
}
