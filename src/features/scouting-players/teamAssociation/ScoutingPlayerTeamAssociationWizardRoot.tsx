/*
 * Mounts the team association wizard as a screen: the player's id comes from the route params, and
 * leaving the wizard pops the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ScoutingPlayerTeamAssociationWizard } from './ScoutingPlayerTeamAssociationWizard'

/**
 * Defined outside the component, so each render passes the same function.
 */
const leave = () => Navigation.onPop()

export const ScoutingPlayerTeamAssociationWizardRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'ScoutingPlayerTeamAssociationWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <ScoutingPlayerTeamAssociationWizard userId={params.userId} onLeave={leave} />
    </ScreenWrapper>
  )
}
