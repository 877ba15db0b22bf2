import { useEffect, useState } from 'react'
import { useAccount } from '#/club/account/AccountContext'
import { type GameTabMap, getAvailableGameTabs, isGameIsInPast } from '#/club/games/gameTabs'
import { useSdk } from '#/session/SdkContext'
import { useGameV2 } from '../GameV2Context'

/** No screen stays open longer, and timers of more than some weeks end at once. */
const longestWait = 24 * 60 * 60 * 1000

/** Also once a game begins while its screen is open, as it is beside the pitch. */
const useHasStarted = (startDate: string | null | undefined): boolean => {
  const [begunDate, setBegunDate] = useState<string | null>(null)
  useEffect(() => {
    if (!startDate) return
    const wait = Date.parse(startDate) - Date.now()
    if (!(wait > 0 && wait < longestWait)) return
    const timer = setTimeout(() => setBegunDate(startDate), wait)
    return () => clearTimeout(timer)
  }, [startDate])
  return isGameIsInPast(startDate) || (Boolean(startDate) && begunDate === startDate)
}

/** Which tabs the open game offers; null until it is loaded. */
export const useAvailableGameTabs = (): GameTabMap | null => {
  const { featureAccess, lockerModeEnabled } = useSdk()
  const hasSportDescriptor = useAccount(({ sportGameDescriptor }) => Boolean(sportGameDescriptor))
  const { game, gamePermissions } = useGameV2(({ game, gamePermissions }) => ({ game, gamePermissions }))
  const hasStarted = useHasStarted(game?.event.startDate)
  return (
    game &&
    getAvailableGameTabs(gamePermissions, featureAccess, game, hasSportDescriptor, lockerModeEnabled, hasStarted)
  )
}
