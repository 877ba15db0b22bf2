/*
 * Takes the route's params and passes them to the provider of the create-players store, with the
 * wizard inside it. One leave function serves both the feature gate and the store, so the screen
 * closes the same way from either.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { CreateScoutingPlayersContextProvider } from './CreateScoutingPlayersContextProvider'
import { CreateScoutingPlayersWizard } from './CreateScoutingPlayersWizard'

/**
 * Declared outside the component to stay the same function: the wizard's alert effect depends on
 * onLeave.
 */
const leave = () => Navigation.onPop()

/** Creates several players of a foreign team at once. */
export const CreateScoutingPlayersRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'CreateScoutingPlayers'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={AppFeature.Scouting} onLeave={leave}>
        <CreateScoutingPlayersContextProvider {...params} onLeave={leave}>
          <CreateScoutingPlayersWizard />
        </CreateScoutingPlayersContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
