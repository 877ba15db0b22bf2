/*
 * Connects the wizard to its route and closes the screen in the same way whether the user finishes
 * or leaves.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { PlayerWizard } from './PlayerWizard'

const leave = () => Navigation.onPop()

export const PlayerWizardRoot = () => {
  // The params may be missing altogether; playerId is then undefined and the wizard creates a
  // player.
  const { params } = useRoute<RouteProp<RouteParams, 'PlayerWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <PlayerWizard playerId={params?.playerId} onDone={leave} onLeave={leave} />
    </ScreenWrapper>
  )
}
