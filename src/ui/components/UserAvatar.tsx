import { Avatar, type AvatarProps } from './Avatar'
import { type AvatarSourceOptions, useAvatarSource } from './useAvatarSource'

type HandedOn = Pick<
  AvatarProps,
  'badge' | 'badgeIconName' | 'badgeSize' | 'badgeStyle' | 'borderWidth' | 'borderColor' | 'allowGalleryClick'
>

export type UserAvatarProps = AvatarSourceOptions &
  HandedOn & {
    name?: string | null
    shirtNumber?: number | string | null
    /** Shows a picture as it is now, not the one of the day. */
    disabledCache?: boolean
    avatarProps?: AvatarProps
  }

/** The profile picture of a user or player. */
export const UserAvatar = ({
  name,
  shirtNumber,
  disabledCache,
  avatarProps,
  avatarSize,
  userId,
  playerId,
  hideAvatar,
  avatarUrl,
  accountSubscriptionId,
  teamId,
  ...props
}: UserAvatarProps) => {
  const source = useAvatarSource(
    { avatarSize, userId, playerId, hideAvatar, avatarUrl, accountSubscriptionId, teamId },
    disabledCache,
  )
  const [initial] = name?.trim() ?? ''
  return (
    <Avatar
      size="sm"
      source={source}
      disabledBackgroundBadge={Boolean(props.badge)}
      // The address stays the same when the picture changes.
      cachePolicy={disabledCache ? 'memory' : undefined}
      {...props}
      {...avatarProps}
    >
      {shirtNumber && shirtNumber !== '0' ? String(shirtNumber) : initial}
    </Avatar>
  )
}
