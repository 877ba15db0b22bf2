import { useSdk } from '#/session/SdkContext'
import { useAccount } from '../AccountContext'
import { useGameV2 } from '../GameV2Context'
import { type GameTabMap, getAvailableGameTabs } from './gameTabs'

/** Which tabs the open game offers; null until it is loaded. */
export const useAvailableGameTabs = (): GameTabMap | null => {
  const { featureAccess, lockerModeEnabled } = useSdk()
  const hasSportDescriptor = useAccount(({ sportGameDescriptor }) => Boolean(sportGameDescriptor))
  const { game, gamePermissions } = useGameV2(({ game, gamePermissions }) => ({ game, gamePermissions }))
  return game && getAvailableGameTabs(gamePermissions, featureAccess, game, hasSportDescriptor, lockerModeEnabled)
}
