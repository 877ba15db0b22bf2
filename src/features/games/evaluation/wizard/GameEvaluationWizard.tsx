/*
 * Sets up the wizard's screen. The user id comes from the route and goes to the provider, which
 * creates the store for the body below it; the squads do not travel with the route.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { GameEvaluationWizardBody } from './GameEvaluationWizardBody'
import { GameEvaluationWizardContextProvider } from './GameEvaluationWizardContextProvider'

/**
 * Kept outside the component, so each render passes the same function.
 */
const leave = () => Navigation.onPop()

/** Staff review the players of a game one after the other and save them together. */
export const GameEvaluationWizard = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'GameEvaluationWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <GameEvaluationWizardContextProvider userId={params.userId} onLeave={leave}>
        <GameEvaluationWizardBody />
      </GameEvaluationWizardContextProvider>
    </ScreenWrapper>
  )
}
