/*
 * Puts the player page together from the route parameters. The order of nesting matters: the
 * loader and the tabs read the player store, so its provider must lie outside them, and the loader
 * holds the tabs back until there is a player.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { PlayerCareerContextProvider } from '#/features/career/PlayerCareerContextProvider'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingPlayerContextProvider } from './ScoutingPlayerContextProvider'
import { ScoutingPlayerDefaultLoader } from './ScoutingPlayerDefaultLoader'
import { ScoutingPlayerRootTabs } from './ScoutingPlayerRootTabs'

/**
 * Given to the store as `onGoBack`, which runs it when the button of the "not found" alert is
 * pressed.
 */
const leave = () => Navigation.onPop()

/** Everything that scouts know about one player. */
export const ScoutingPlayerRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingPlayer'>>()
  return (
    <ScreenWrapper>
      <ScoutingPlayerContextProvider userId={params.userId} onGoBack={leave}>
        <PlayerCareerContextProvider>
          <ScoutingPlayerDefaultLoader>
            <ScoutingPlayerRootTabs initialRouteName={params.initialRouteName} />
          </ScoutingPlayerDefaultLoader>
        </PlayerCareerContextProvider>
      </ScoutingPlayerContextProvider>
    </ScreenWrapper>
  )
}
