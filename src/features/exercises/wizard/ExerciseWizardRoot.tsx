/*
 * Mounts the wizard as a screen of its own: finishing and leaving both close it, and visuals open
 * in the gallery at the chosen index.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { useCloseScreen } from '#/navigation/useCloseScreen'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ExerciseWizard } from './ExerciseWizard'

/** Creates an exercise of the club, or edits one of one's own. */
export const ExerciseWizardRoot = () => {
  // The params may be missing as a whole; the wizard then gets no id and starts a new exercise.
  const { params } = useRoute<RouteProp<RouteParams, 'ExerciseWizard'>>()
  const leave = useCloseScreen()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <ExerciseWizard
        exerciseId={params?.exerciseId}
        onDone={leave}
        onLeave={leave}
        onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
      />
    </ScreenWrapper>
  )
}
