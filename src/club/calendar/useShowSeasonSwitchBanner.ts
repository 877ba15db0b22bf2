import { useState } from 'react'
import { useSdk } from '#/session/SdkContext'
import { LocalStorage } from '#/session/storage/LocalStorage'

/** Holds the season for which the user has put the big message away. */
const DISMISSED_SEASON_KEY = 'lastActiveSeasonIdSeasonSwitchMessage'

/** Whether to point out at length that a newer season has begun. */
export const useShowSeasonSwitchBanner = () => {
  const { seasonId, lastActiveSeasonId, seasons } = useSdk()
  const [show, setShow] = useState(false)
  const check = async () => {
    const isBehind =
      Boolean(seasonId && lastActiveSeasonId) &&
      seasonId !== lastActiveSeasonId &&
      seasons.some(({ id }) => id === lastActiveSeasonId)
    setShow(isBehind && (await LocalStorage.getJSON<string>(DISMISSED_SEASON_KEY)) !== lastActiveSeasonId)
  }
  const dismiss = () => {
    LocalStorage.setJSON(DISMISSED_SEASON_KEY, lastActiveSeasonId)
  }
  return [show, check, dismiss] as const
}
