/*
 * Reads the session and team from the route and builds the screen around them. The provider has to
 * enclose the tabs, because they read the session store through its context. The default loader
 * sits between the two, and the exercise context encloses just the tabs.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { ExerciseContextProvider } from '#/features/exercises/ExerciseContextProvider'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { PlayerSessionContextProvider } from './PlayerSessionContextProvider'
import { PlayerSessionDefaultLoader } from './PlayerSessionDefaultLoader'
import { PlayerSessionTabs } from './PlayerSessionTabs'

/**
 * Kept outside the component, so the provider gets the same function on every render.
 */
const leave = () => Navigation.onPop()

/** The screen of one session that a player recorded for himself. */
export const PlayerSessionRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'PlayerSession'>>()
  const { featureAccess } = useSdk()
  // A team without an entry in roleByTeam counts as not coached by the user, so isCoach falls back
  // to false.
  const { playerSessionId, teamId = '' } = params
  return (
    <ScreenWrapper>
      <PlayerSessionContextProvider
        teamId={teamId}
        playerSessionId={playerSessionId}
        isCoach={featureAccess.roleByTeam[teamId]?.isCoach ?? false}
        onGoBack={leave}
      >
        <PlayerSessionDefaultLoader navigation={navigation}>
          <ExerciseContextProvider>
            <PlayerSessionTabs />
          </ExerciseContextProvider>
        </PlayerSessionDefaultLoader>
      </PlayerSessionContextProvider>
    </ScreenWrapper>
  )
}
