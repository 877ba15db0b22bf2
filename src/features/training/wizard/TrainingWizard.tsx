/*
 * Puts the steps of the training wizard into the shared event frame. Loading, saving and failure
 * are read from the wizard's store, the panels are computed for the kind of session and its staff
 * selection, and the frame gets both along with the callbacks. It has to be rendered inside
 * TrainingWizardProvider, which supplies the store.
 */
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { confirmReload } from '#/forms/confirmReload'
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import { useSdk } from '#/session/SdkContext'
import { computeWizardPanelsDefinition } from './computeWizardPanelsDefinition'
import { useTrainingWizard } from './TrainingWizardContext'

export type TrainingWizardNavigation = {
  onNavigateExercise: (
    exercise: Pick<SelectedExercise, 'id' | 'base'>,
    accountSubscriptionId: string | undefined,
  ) => void
  onNavigateTemplates: (selectedTemplateId?: string) => void
  onPressCreateExercise: () => void
  enabledCreateExercise: boolean
}

type Props = TrainingWizardNavigation & {
  /** The panel that is shown first, counting the hidden ones. */
  wizardIndex?: number
  onLeave: () => void
}

export const TrainingWizard = ({ wizardIndex, onLeave, onNavigateExercise, ...navigation }: Props) => {
  const { teamAccountSubscriptionMap } = useSdk()
  // hasFailed covers the first load and a refresh, but not saving. The team in the form comes
  // before the one the wizard was opened with, which fills in while the form has none.
  const wizard = useTrainingWizard(({ loadingMap, errorMap, informations, ...store }) => ({
    isLoading: Boolean(loadingMap.onInit),
    isSaving: Boolean(loadingMap.onCreateTraining || loadingMap.onEditTraining),
    hasFailed: Boolean(errorMap.onInit || errorMap.onRefresh),
    isPlayerSession: store.isPlayerSession,
    staffSelection: informations.staffSelection,
    teamId: informations.teamId ?? store.teamId,
    isEdited: store.isEdited,
    onInit: store.onInit,
    onRefresh: store.onRefresh,
    onDone: store.onDone,
  }))
  const { isPlayerSession, staffSelection, teamId } = wizard
  // Asks first if there are edits, since a reload would replace them. When the user declines, the
  // store is left as it is and the promise still resolves.
  const refresh = async () => {
    if (!wizard.isEdited || (await confirmReload())) await wizard.onRefresh()
  }
  const panels = computeWizardPanelsDefinition({
    ...navigation,
    isPlayerSession,
    staffSelection,
    onRefresh: refresh,
    // The subscription is undefined for a team that has none in the map, which the callback's type
    // allows.
    onPressExercise: (exercise) => onNavigateExercise(exercise, teamAccountSubscriptionMap[teamId ?? '']),
  })
  // The index is turned into a panel id here, so hidden panels before it do not shift the choice.
  // An index past the last panel gives no id.
  return (
    <EventWizardFrame
      isLoading={wizard.isLoading}
      isSaving={wizard.isSaving}
      hasFailed={wizard.hasFailed}
      onRetry={wizard.onInit}
      onLeave={onLeave}
      onDone={wizard.onDone}
      panels={panels}
      defaultActivePanelId={panels[wizardIndex ?? 0]?.id}
    />
  )
}
