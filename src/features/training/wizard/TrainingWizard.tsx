import { StyleSheet, View } from 'react-native'
import { confirmReload } from '#/forms/confirmReload'
import { Wizard } from '#/forms/Wizard'
import { CenterView } from '#/navigation/views/CenterView'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import type { SelectedExercise } from '../trainingRecords'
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
  const { isSaving, isPlayerSession, staffSelection, teamId } = wizard
  const refresh = async () => {
    if (!wizard.isEdited || (await confirmReload())) await wizard.onRefresh()
  }
  const panels = computeWizardPanelsDefinition({
    ...navigation,
    isPlayerSession,
    staffSelection,
    onRefresh: refresh,
    onPressExercise: (exercise) => onNavigateExercise(exercise, teamAccountSubscriptionMap[teamId ?? '']),
  })
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={wizard.isLoading}
      showError={wizard.hasFailed}
      errorProps={{ onReload: wizard.onInit, onExit: onLeave }}
      isViewDisabled={isSaving}
    >
      {isSaving && (
        <CenterView>
          <Spinner />
        </CenterView>
      )}
      {/* It stays in place: after a failure everything is as it was entered. */}
      <View style={isSaving ? styles.hidden : styles.shown}>
        <Wizard
          panels={panels}
          defaultActivePanelId={panels[wizardIndex ?? 0]?.id}
          isLoading={isSaving}
          onLeave={onLeave}
          onDone={() => wizard.onDone()}
        />
      </View>
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: 'none' },
})
