/*
 * Lets the user pick the exercises of a training. The selection, the duration and the visibility
 * to players come from the wizard's store, and changes go back through its actions. The duration
 * is the form's own value, so a change made here also shows in the information step and its
 * workload.
 */
import { sortExercises } from '#/club/training/exerciseEntries'
import { ExerciseList } from '#/features/exercises/list/ExerciseList'
import type { ExerciseListProps } from '#/features/exercises/list/exerciseListProps'
import { useReportEdited } from '#/forms/useReportEdited'
import { useSdk } from '#/session/SdkContext'
import { readNumber } from '../sessionInputs'
import { useTrainingWizard } from './TrainingWizardContext'

export type TrainingExercisePanelProps = {
  onPressExercise: NonNullable<ExerciseListProps['onPressExercise']>
  onPressCreateExercise: () => void
  /**
   * Passed on as the list's enabledEdition; the create callback is handed over either way.
   */
  enabledCreateExercise: boolean
}

export const TrainingExercisePanel = (props: TrainingExercisePanelProps) => {
  const { teamAccountSubscriptionMap } = useSdk()
  // A source is either a loaded training or a chosen template.
  const wizard = useTrainingWizard((store) => ({
    selectedExercises: store.selectedExercises,
    duration: store.informations.duration,
    teamId: store.informations.teamId,
    hasSource: Boolean(store.rawTraining || store.rawTemplate),
    isPlayerSession: store.isPlayerSession,
    exerciseVisibleToPlayers: store.exerciseVisibleToPlayers,
    isEdited: store.isEdited,
    onSelectedExercisesChange: store.onSelectedExercisesChange,
    onExerciseVisibleToPlayersChange: store.onExerciseVisibleToPlayersChange,
    onFormChange: store.onFormChange,
  }))
  const { selectedExercises } = wizard
  useReportEdited(wizard.isEdited)
  // defaultSelection needs a source as well as exercises: a template with 3 exercises gives true,
  // while 3 exercises picked by hand in a blank training give false. The choice of whether players
  // see the exercises is not displayed for a player's own session.
  return (
    <ExerciseList
      isLazy
      disabledCards
      enabledSelection
      selectedExercises={sortExercises(selectedExercises)}
      onSelectedExercisesChange={wizard.onSelectedExercisesChange}
      entityTotalDuration={readNumber(wizard.duration)}
      onChangeEntityDuration={(minutes) => wizard.onFormChange('duration', minutes)}
      defaultSelection={wizard.hasSource && selectedExercises.length > 0}
      accountSubscriptionId={teamAccountSubscriptionMap[wizard.teamId ?? '']}
      enabledEdition={props.enabledCreateExercise}
      displayExerciseVisibleToPlayers={!wizard.isPlayerSession}
      exerciseVisibleToPlayers={wizard.exerciseVisibleToPlayers}
      onExerciseVisibleToPlayersChange={wizard.onExerciseVisibleToPlayersChange}
      onPressExercise={props.onPressExercise}
      onPressCreate={props.onPressCreateExercise}
    />
  )
}
