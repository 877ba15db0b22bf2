/*
 * Builds the ordered list of wizard panels from the session's settings. onRefresh and
 * onNavigateTemplates are taken out for the panels that need them, and what remains of the
 * settings goes to the exercise panel. Titles are translated during the call, not when the module
 * loads.
 */
import { StaffSelection } from '#/club/training/trainingRecords'
import type { WizardPanel } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { TrainingConvocationPanel } from './TrainingConvocationPanel'
import { TrainingExercisePanel, type TrainingExercisePanelProps } from './TrainingExercisePanel'
import { TrainingInfoPanel } from './TrainingInfoPanel'
import { TrainingStaffPanel } from './TrainingStaffPanel'

type Settings = TrainingExercisePanelProps & {
  isPlayerSession: boolean
  staffSelection: StaffSelection | null | undefined
  onRefresh: () => Promise<unknown>
  onNavigateTemplates: (selectedTemplateId?: string) => void
}

const look = { hasPaperBackground: true, allowDoneHeader: true }

export const computeWizardPanelsDefinition = ({
  isPlayerSession,
  staffSelection,
  onRefresh,
  onNavigateTemplates,
  ...exercises
}: Settings): WizardPanel[] => {
  // Hidden rather than left out, so the panels keep their positions when the selection changes to
  // or from Specific. A null selection hides it too.
  const staff: WizardPanel = {
    id: 'staffs',
    title: translate('staff_select.label'),
    hidden: staffSelection !== StaffSelection.Specific,
    children: <TrainingStaffPanel />,
    ...look,
  }
  // A player session, by contrast, has no staff entry at all: three panels instead of four, and
  // the later ones move up one index.
  return [
    {
      id: 'informations',
      title: translate('informations'),
      children: <TrainingInfoPanel onRefresh={onRefresh} onNavigateTemplates={onNavigateTemplates} />,
      ...look,
    },
    ...(isPlayerSession ? [] : [staff]),
    {
      id: 'convocations',
      title: translate('convocation.title'),
      children: <TrainingConvocationPanel onRefresh={onRefresh} />,
      ...look,
    },
    {
      id: 'exercices',
      title: translate('exercises'),
      allowDoneFooter: true,
      children: <TrainingExercisePanel {...exercises} />,
      ...look,
    },
  ]
}
