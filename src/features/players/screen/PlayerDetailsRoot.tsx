/*
 * Wires up the screen of one player from the route's params. The loader and the tabs read the
 * player's store, so they must stay inside `PlayerContextProvider`. The providers sit outside the
 * loader and therefore stay mounted while it shows a spinner or an error in place of the tabs.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { PlayerCareerContextProvider } from '#/features/career/PlayerCareerContextProvider'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PlayerContextProvider } from './PlayerContextProvider'
import { PlayerDefaultLoader } from './PlayerDefaultLoader'
import { PlayerDetailsTabs } from './PlayerDetailsTabs'
import { PlayerMedicalProvider } from './PlayerMedicalProvider'

/**
 * Defined once outside the component, so the provider gets the same function on every render.
 */
const leave = () => Navigation.onPop()

/** Everything about one player of the club. */
export const PlayerDetailsRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'PlayerDetails'>>()
  return (
    <ScreenWrapper>
      <PlayerCareerContextProvider>
        <PlayerContextProvider playerId={params.playerId} onExit={leave}>
          <PlayerMedicalProvider>
            <PlayerDefaultLoader navigation={navigation}>
              <PlayerDetailsTabs initialRouteName={params.initialRouteName} />
            </PlayerDefaultLoader>
          </PlayerMedicalProvider>
        </PlayerContextProvider>
      </PlayerCareerContextProvider>
    </ScreenWrapper>
  )
}
