/*
 * Wraps the user avatar to add a captain's badge that scales with the picture.
 */
import type { GamePlayer } from '#/club/games/gameRecords'
import { CaptainIcon } from '#/club/games/icons/CaptainIcon'
import { getAvatarSize } from '#/ui/components/getAvatarSize'
import { UserAvatar, type UserAvatarProps } from '#/ui/components/UserAvatar'

type Props = UserAvatarProps & { player?: GamePlayer | null }

const defaultBadgeSize = 16

/** Captains wear a badge. */
export const GamePlayerAvatar = ({ player, ...props }: Props) => {
  const size = props.avatarProps?.size
  // Half the avatar, so a picture of 24 would get a badge of 12; without a given size it is 16.
  const badgeSize = size ? getAvatarSize(size) / 2 : defaultBadgeSize
  return (
    <UserAvatar
      {...props}
      badge={player?.isCaptain ? <CaptainIcon size={badgeSize} /> : undefined}
      badgeSize={badgeSize}
    />
  )
}
