/*
 * The screen around the game wizard: it reads the route's parameters and decides where the user
 * goes afterwards. Leaving pops the screen, whether from the wizard or from the updater around it,
 * while a finished game leads on to its own screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { LegacyGameWizard } from './LegacyGameWizard'
import type { LegacyGameWizardInputs } from './legacyGameWizardStore'

/**
 * Defined outside the component, like the handler below, so that both keep their identity between
 * renders.
 */
const leave = () => Navigation.onPop()

const openGame: LegacyGameWizardInputs['onDone'] = ({ id }, teamId) =>
  Navigation.onPopToPreviousScreenOrReplace('LegacyGame', { teamId, gameId: id, label: translate('event_types.game') })

export const LegacyGameWizardRoot = () => {
  // The route may come without parameters; with no `gameId` the wizard enters a new game instead
  // of editing one.
  const { params } = useRoute<RouteProp<RouteParams, 'LegacyGameWizard'>>()
  return (
    <ScreenWrapper haveNoHeader havePaperBottom>
      <FeatureUpdater featureId="game" onLeave={leave}>
        <LegacyGameWizard gameId={params?.gameId} teamId={params?.teamId} onDone={openGame} onLeave={leave} />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
