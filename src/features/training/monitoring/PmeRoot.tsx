/*
 * Reads the event and team from the route and nests provider, loader and tabs. The provider has to
 * be outermost, because the loader and the tabs both read its store.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { PmeContextProvider } from './PmeContextProvider'
import { PmeDefaultLoader } from './PmeDefaultLoader'
import { PmeRootTabs } from './PmeRootTabs'

/**
 * Defined outside the component, so the store gets the same function on each render.
 */
const leave = () => Navigation.onPop()

/** The screen of one monitoring event of a team. */
export const PmeRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'Pme'>>()
  const { featureAccess } = useSdk()
  // The team may be absent from the params. A team without a known role counts as not coached by
  // the user, which hides the coach's controls.
  const { monitoringEventId, teamId = '' } = params
  return (
    <ScreenWrapper>
      <PmeContextProvider
        teamId={teamId}
        monitoringEventId={monitoringEventId}
        isCoach={featureAccess.roleByTeam[teamId]?.isCoach ?? false}
        onGoBack={leave}
      >
        <PmeDefaultLoader navigation={navigation}>
          <PmeRootTabs teamId={teamId} monitoringEventId={monitoringEventId} />
        </PmeDefaultLoader>
      </PmeContextProvider>
    </ScreenWrapper>
  )
}
