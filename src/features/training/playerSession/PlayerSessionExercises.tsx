/*
 * Connects the shared exercise list to the session store. A changed selection goes back through
 * onUpdateTrainingExercises, which puts the exercises into the training held by the store, so the
 * next render shows them.
 */
import { SessionExercises } from '../screen/SessionExercises'
import { usePlayerSession } from './PlayerSessionContext'

/** The tab of a player's session with its exercises, whose parameters the player can change, too. */
export const PlayerSessionExercises = () => {
  const store = usePlayerSession(({ loadingMap, ...value }) => ({
    trainingId: value.playerSessionId,
    teamId: value.teamId,
    isCoach: value.isCoach,
    exercises: value.training?.exercises,
    isLoading: Boolean(loadingMap.onGetTraining),
    onGetTraining: value.onGetTraining,
    onUpdateTrainingExercises: value.onUpdateTrainingExercises,
  }))
  // The refresh is wrapped so that no argument of the list's callback reaches onGetTraining.
  return (
    <SessionExercises
      canEditParam
      trainingId={store.trainingId}
      teamId={store.teamId}
      isCoach={store.isCoach}
      exercises={store.exercises}
      loading={store.isLoading}
      onRefreshSelectedExercises={() => store.onGetTraining()}
      onSelectedExercisesChange={store.onUpdateTrainingExercises}
    />
  )
}
