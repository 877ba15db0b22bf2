import { useAccount } from '#/club/account/AccountContext'
import { type GameTabMap, getAvailableGameTabs } from '#/club/games/gameTabs'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { useGameV2 } from '../GameV2Context'

/** Which tabs the open game offers; null until it is loaded. Some come once it begins, while coaches wait for it. */
export const useAvailableGameTabs = (): GameTabMap | null => {
  const { featureAccess, lockerModeEnabled } = useSdk()
  const hasSportDescriptor = useAccount(({ sportGameDescriptor }) => Boolean(sportGameDescriptor))
  const { game, gamePermissions } = useGameV2(({ game, gamePermissions }) => ({ game, gamePermissions }))
  const now = usePresentMinute()
  return game && getAvailableGameTabs(gamePermissions, featureAccess, game, hasSportDescriptor, lockerModeEnabled, now)
}
