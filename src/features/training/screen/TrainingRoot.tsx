/*
 * Reads the training and team from the route, works out the user's role in that team and nests the
 * providers around the tabs. The order matters: the loader and the tabs read the training store,
 * so its provider encloses both, and the exercise context is mounted only once the loader lets its
 * children through.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { ExerciseContextProvider } from '#/features/exercises/ExerciseContextProvider'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { TrainingContextProvider } from '../TrainingContextProvider'
import { TrainingDefaultLoader } from './TrainingDefaultLoader'
import { TrainingTabs } from './TrainingTabs'

/**
 * Defined outside the component, so the provider gets the same function on each render.
 */
const leave = () => Navigation.onPop()

/** The screen of one training of a team. */
export const TrainingRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'Training'>>()
  // The role is looked up per team; a team without a role entry makes the user a player here.
  const { featureAccess } = useSdk()
  const { trainingId, teamId = '' } = params
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId={AppFeature.Training}>
        <TrainingContextProvider
          teamId={teamId}
          trainingId={trainingId}
          isCoach={featureAccess.roleByTeam[teamId]?.isCoach ?? false}
          onGoBack={leave}
        >
          <TrainingDefaultLoader navigation={navigation}>
            <ExerciseContextProvider>
              <TrainingTabs />
            </ExerciseContextProvider>
          </TrainingDefaultLoader>
        </TrainingContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
