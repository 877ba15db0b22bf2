/*
 * Connects the training wizard to the app's navigation. The route's parameters become the wizard's
 * inputs, and its callbacks are turned into moves between screens, so the wizard needs no
 * knowledge of routes. When an update is done, the training view is marked for a reload.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { TrainingWizardRoot, type TrainingWizardRootProps } from './TrainingWizardRoot'

/**
 * These callbacks need nothing from a render, so they are made once and keep their identity. The
 * two props left out of the type depend on hooks and are added in the component.
 */
const navigation: Omit<TrainingWizardRootProps, 'onUpdateDone' | 'enabledCreateExercise'> = {
  onLeave: () => Navigation.onPop(),
  onUpdateSideEffect: () => Navigation.onPop(),
  // Replaces the wizard instead of opening on top of it, so that going back from the new training
  // does not lead to the filled form.
  onCreateSideEffect: ({ id }, teamId) => Navigation.onReplace('Training', { trainingId: id, teamId }),
  onNavigateExercise: ({ id, base }, accountSubscriptionId) =>
    Navigation.onNavigate('ExerciseDetails', { accountSubscriptionId, exerciseIds: [id], title: base?.title }),
  onNavigateTemplates: (selectedTemplateId) =>
    Navigation.onNavigate('TemplateList', { selectedTemplateId, type: 'session' }),
  onPressCreateExercise: () => Navigation.onNavigate('ExerciseWizard'),
}

/** Plans a training of a team, or changes one. */
export const TrainingCrud = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'TrainingCrud'>>()
  const { featureAccess } = useSdk()
  const { onSetTrainingViewState } = useNavigatorContext()
  // The route's parameters are spread first, so a callback wins over a parameter of the same name.
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={AppFeature.Training} onLeave={navigation.onLeave}>
        <TrainingWizardRoot
          {...params}
          {...navigation}
          onUpdateDone={() => onSetTrainingViewState({ reload: true })}
          enabledCreateExercise={featureAccess.manageExercise}
        />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
