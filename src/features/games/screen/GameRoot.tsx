/*
 * Reads the route's params and nests the providers that the screen of a game relies on. The game's
 * store is outermost, since the loader and the tabs read it, and the events store wraps them both.
 * The loader gets the navigation object to fill the header, and the tabs get it to control the
 * orientation.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { GameContextProvider } from '../GameContextProvider'
import { GameEventsContextProvider } from '../GameEventsContextProvider'
import { GameDefaultLoader } from './GameDefaultLoader'
import { GameRootTabs } from './GameRootTabs'

/**
 * Kept outside the component, so the provider gets the same function at each render.
 */
const leave = () => Navigation.onPop()

/** The screen of one game in one of its contexts. */
export const GameRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'Game'>>()
  // A ctx of null becomes undefined below, so the provider sees a single form of a missing
  // context.
  const { gameId, ctx, label, accountSubscriptionId, preSelectedAssignationId, displayVideo } = params
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId="gameV2">
        <GameContextProvider
          gameId={gameId}
          context={ctx ?? undefined}
          accountSubscriptionId={accountSubscriptionId}
          preSelectedAssignationId={preSelectedAssignationId}
          onGoBack={leave}
        >
          <GameEventsContextProvider accountSubscriptionId={accountSubscriptionId}>
            <GameDefaultLoader navigation={navigation} defaultLabel={label}>
              <GameRootTabs navigation={navigation} displayVideo={displayVideo} />
            </GameDefaultLoader>
          </GameEventsContextProvider>
        </GameContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
