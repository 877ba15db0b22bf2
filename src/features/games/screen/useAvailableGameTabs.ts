import { useAccount } from '#/club/account/AccountContext'
import { type GameTabMap, getAvailableGameTabs } from '#/club/games/gameTabs'
import { useSdk } from '#/session/SdkContext'
import { useGameV2 } from '../GameV2Context'

/** Which tabs the open game offers; null until it is loaded. */
export const useAvailableGameTabs = (): GameTabMap | null => {
  const { featureAccess, lockerModeEnabled } = useSdk()
  const hasSportDescriptor = useAccount(({ sportGameDescriptor }) => Boolean(sportGameDescriptor))
  const { game, gamePermissions } = useGameV2(({ game, gamePermissions }) => ({ game, gamePermissions }))
  return game && getAvailableGameTabs(gamePermissions, featureAccess, game, hasSportDescriptor, lockerModeEnabled)
}
