/*
 * Mounts the wizard as a screen: the route's params become the inputs of the context provider, and
 * leaving pops the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingPlayerWizard } from './ScoutingPlayerWizard'
import { ScoutingPlayerWizardContextProvider } from './ScoutingPlayerWizardContextProvider'

const leave = () => Navigation.onPop()

export const ScoutingPlayerWizardRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingPlayerWizard'>>()
  // onLeave comes after the spread, so no route param can replace it.
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <ScoutingPlayerWizardContextProvider {...params} onLeave={leave}>
        <ScoutingPlayerWizard />
      </ScoutingPlayerWizardContextProvider>
    </ScreenWrapper>
  )
}
