/*
 * Wires the screen of one game: it reads the ids from the route, opens the game's store and puts
 * the tabs behind the loader. The nesting matters, since the loader and the tabs read the context
 * that the provider sets up.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { LegacyGameContextProvider } from './LegacyGameContextProvider'
import { LegacyGameDefaultLoader } from './LegacyGameDefaultLoader'
import { LegacyGameTabs } from './LegacyGameTabs'

/**
 * Kept outside the component, so the store gets the same function on every render.
 */
const leave = () => Navigation.onPop()

/** The screen of a game that belongs to one team. */
export const LegacyGameRoot = () => {
  // Passed down to the loader, which sets the title and the buttons on this screen's header.
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'LegacyGame'>>()
  const { gameId } = params
  // The route may lack a team, while the provider and the tabs require a string.
  const teamId = params.teamId ?? ''
  return (
    <ScreenWrapper>
      <FeatureUpdater featureId="game">
        <LegacyGameContextProvider teamId={teamId} gameId={gameId} onGoBack={leave}>
          {(game, isCoach) => (
            <LegacyGameDefaultLoader navigation={navigation} teamId={teamId} gameId={gameId}>
              <LegacyGameTabs game={game} isCoach={isCoach} teamId={teamId} gameId={gameId} />
            </LegacyGameDefaultLoader>
          )}
        </LegacyGameContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
