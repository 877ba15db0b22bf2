/*
 * Connects the exercise list to the training store and derives what the user may see and do from
 * the single `isCoach` flag. Changes go to `onUpdateTrainingExercises`, and a refresh reads the
 * whole training again, since the exercises are taken from it.
 */
import { areExercisesVisible, listShownExercises } from '#/club/training/exerciseEntries'
import { useTraining } from '../TrainingContext'
import { SessionExercises } from './SessionExercises'

/** The tab of a training with its exercises, whose parameters a coach can change. */
export const TrainingExercises = () => {
  // Follows `onGetTraining`, the action that the list's refresh calls; the first load through
  // `onInit` is covered by `TrainingDefaultLoader`.
  const store = useTraining(({ loadingMap, ...value }) => ({
    trainingId: value.trainingId,
    teamId: value.teamId,
    isCoach: value.isCoach,
    training: value.training,
    isLoading: Boolean(loadingMap.onGetTraining),
    onGetTraining: value.onGetTraining,
    onUpdateTrainingExercises: value.onUpdateTrainingExercises,
  }))
  const { isCoach } = store
  return (
    <SessionExercises
      trainingId={store.trainingId}
      teamId={store.teamId}
      isCoach={isCoach}
      canEditParam={isCoach}
      disabledParamsEdition={!isCoach}
      exercises={listShownExercises(store.training, isCoach)}
      exerciseVisibleToPlayers={areExercisesVisible(store.training)}
      displayExerciseVisibleToPlayers={isCoach}
      loading={store.isLoading}
      onRefreshSelectedExercises={() => store.onGetTraining()}
      onSelectedExercisesChange={store.onUpdateTrainingExercises}
    />
  )
}
