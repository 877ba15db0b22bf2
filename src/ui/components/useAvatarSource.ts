import { useContext } from 'react'
import { SdkContext } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { getUrlOfProfilePicture } from './getUrlOfProfilePicture'
import type { PictureSource } from './Image'

export type AvatarSourceOptions = {
  /** The width asked of the image service. */
  avatarSize?: number
  userId?: string | null
  playerId?: string | null
  hideAvatar?: boolean
  avatarUrl?: string | null
  accountSubscriptionId?: string | null
  teamId?: string | null
}

/** The picture of a user or player. Its address changes every day and with the session, so that new pictures show. */
export const useAvatarSource = (options: AvatarSourceOptions, disabledCache = false): PictureSource => {
  const { avatarSize, userId, playerId, hideAvatar, avatarUrl, teamId } = options
  const sdk = useContext(SdkContext)
  const today = useToday()
  const accountSubscriptionId =
    options.accountSubscriptionId ||
    (teamId && sdk?.teamAccountSubscriptionMap[teamId]) ||
    sdk?.accountSubscriptionId ||
    sdk?.acls[0]?.accountSubscriptionId

  const getAddress = () => {
    if (hideAvatar) return null
    if (avatarUrl) return avatarUrl
    const id = userId || playerId
    if (!id || !sdk) return null
    return getUrlOfProfilePicture(sdk.dao.baseUri, accountSubscriptionId, id, userId ? 'user' : 'player', avatarSize)
  }
  const address = getAddress()
  // An address that holds the picture itself would be broken by a key.
  if (!address || disabledCache || address.startsWith('data:')) return { uri: address }
  const separator = address.includes('?') ? '&' : '?'
  const cacheKey = `${today}_${sdk?.sessionId ?? null}`
  return { uri: `${address}${separator}cache=${cacheKey}`, cache: 'force-cache' }
}
