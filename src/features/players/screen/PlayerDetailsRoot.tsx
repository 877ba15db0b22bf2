import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PlayerCareerContextProvider } from '../career/PlayerCareerContextProvider'
import { PlayerMedicalProvider } from '../medical/PlayerMedicalProvider'
import { PlayerContextProvider } from './PlayerContextProvider'
import { PlayerDefaultLoader } from './PlayerDefaultLoader'
import { PlayerDetailsTabs } from './PlayerDetailsTabs'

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
