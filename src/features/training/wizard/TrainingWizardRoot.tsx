/*
 * Takes the wizard's props as one object and splits them: four named props go straight to
 * TrainingWizard, the rest to TrainingWizardProvider. wizardIndex and onLeave reach both. The
 * exercise context lies inside the provider and around the wizard, so the wizard renders below
 * both.
 */
import { ExerciseContextProvider } from '#/features/exercises/ExerciseContextProvider'
import { TrainingWizard, type TrainingWizardNavigation } from './TrainingWizard'
import { TrainingWizardProvider } from './TrainingWizardProvider'
import type { TrainingWizardInputs } from './trainingWizardStore'

export type TrainingWizardRootProps = TrainingWizardInputs & TrainingWizardNavigation

export const TrainingWizardRoot = ({
  onNavigateExercise,
  onNavigateTemplates,
  onPressCreateExercise,
  enabledCreateExercise,
  ...inputs
}: TrainingWizardRootProps) => (
  <TrainingWizardProvider {...inputs}>
    <ExerciseContextProvider>
      <TrainingWizard
        wizardIndex={inputs.wizardIndex}
        onLeave={inputs.onLeave}
        onNavigateExercise={onNavigateExercise}
        onNavigateTemplates={onNavigateTemplates}
        onPressCreateExercise={onPressCreateExercise}
        enabledCreateExercise={enabledCreateExercise}
      />
    </ExerciseContextProvider>
  </TrainingWizardProvider>
)
