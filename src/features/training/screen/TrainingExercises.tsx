import { ExerciseList } from '#/features/exercises/ExerciseList'
import { translate as translateApp } from '#/i18n/app'
import { TrainingExerciseVisibility } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { useTraining } from '../TrainingContext'

/** The tab of a training with its exercises, whose parameters a coach can change. */
export const TrainingExercises = () => {
  const { seasonId, teamAccountSubscriptionMap } = useSdk()
  const store = useTraining(({ loadingMap, ...value }) => ({
    trainingId: value.trainingId,
    teamId: value.teamId,
    isCoach: value.isCoach,
    exercises: value.training?.exercises,
    exerciseVisibility: value.training?.exerciseVisibility,
    isLoading: Boolean(loadingMap.onGetTraining),
    onGetTraining: value.onGetTraining,
    onUpdateTrainingExercises: value.onUpdateTrainingExercises,
  }))
  const { trainingId, teamId, isCoach } = store
  const accountSubscriptionId = teamAccountSubscriptionMap[teamId]
  const trainingInfo = { teamId, trainingId, seasonId, canEditParam: isCoach, isPlayer: !isCoach }
  const exercises = [...(store.exercises ?? [])].sort((one, other) => one.order - other.order)
  const exerciseIds = exercises.map(({ id }) => id)
  return (
    <ExerciseList
      isLazy
      displaySelectedOnly
      trainingInfo={trainingInfo}
      accountSubscriptionId={accountSubscriptionId}
      disabledParamsEdition={!isCoach}
      emptyMessage={translateApp('training.no_exercise')}
      selectedExercises={exercises}
      exerciseVisibleToPlayers={store.exerciseVisibility !== TrainingExerciseVisibility.Coach}
      displayExerciseVisibleToPlayers={isCoach}
      loading={store.isLoading}
      onRefreshSelectedExercises={() => store.onGetTraining()}
      onSelectedExercisesChange={store.onUpdateTrainingExercises}
      onPressExercise={({ id, base }, index) =>
        Navigation.onNavigate('ExerciseDetails', {
          trainingInfo,
          accountSubscriptionId,
          parameters: exercises,
          exerciseIds,
          defaultIndex: index ?? exerciseIds.indexOf(id),
          title: base?.title,
        })
      }
    />
  )
}
