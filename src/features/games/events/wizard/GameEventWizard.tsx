/*
 * The screen for adding or editing a game event. It hands the route's params to the wizard's store
 * as inputs, together with the current breakpoint and a way to leave, and the view below reads
 * them from there. Leaving pops the screen, whether the feature wrapper or the wizard asks for it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useWindowDimensions } from 'react-native'
import { MinorAppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { getBreakpointFromWidth } from '#/ui/components/useBreakpoint'
import { GameEventsWizardContextProvider } from './GameEventsWizardContextProvider'
import { GameEventsWizardView } from './GameEventsWizardView'

const leave = () => Navigation.onPop()

/** Adds an event to the game on the screen below, or edits one. */
export const GameEventWizard = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'GameEventWizard'>>()
  // Follows the window, so a resize or rotation can change the layout that is chosen.
  const { width } = useWindowDimensions()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId={MinorAppFeature.GameEventsCrud} onLeave={leave}>
        <GameEventsWizardContextProvider {...params} screenSize={getBreakpointFromWidth(width)} onLeave={leave}>
          <GameEventsWizardView />
        </GameEventsWizardContextProvider>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
