import { onNavigateToScoutingEntity } from '#/club/scouting/onNavigateToScoutingEntity'
import { AppFeature, type GameContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { AccountGamesContextProvider } from './AccountGamesContextProvider'
import { AccountGamesList } from './AccountGamesList'

/** Without a game the wizard creates one. */
const openWizard = (gameId?: string, injectedContext?: GameContext) =>
  Navigation.onNavigate('GameWizard', gameId ? { gameId, injectedContext } : undefined)

/** The games that the account has entered, with the ways to their pages and their wizard. */
export const AccountGamesRoot = () => (
  <FeatureUpdater featureId={AppFeature.GameV2}>
    <AccountGamesContextProvider>
      <AccountGamesList onNavigateToEntity={onNavigateToScoutingEntity} onNavigateToGameCrud={openWizard} />
    </AccountGamesContextProvider>
  </FeatureUpdater>
)
