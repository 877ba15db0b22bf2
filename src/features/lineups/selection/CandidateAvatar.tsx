/*
 * Shows a player of a game as an avatar, with the captain's icon as its badge only for the
 * captain.
 */
import type { GamePlayer } from '#/features/games/gameRecords'
import { translatePlayer } from '#/i18n/labels'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CaptainIcon } from '../pitch/CaptainIcon'

/**
 * Used for the icon and for the avatar's badge alike, so both have to change together.
 */
const badgeSize = 15

export const CandidateAvatar = ({ player: { participant, isCaptain } }: { player: GamePlayer }) => (
  <UserAvatar
    userId={participant.userInfo.id}
    name={translatePlayer(participant.userInfo, true)}
    badge={isCaptain ? <CaptainIcon size={badgeSize} /> : undefined}
    badgeSize={badgeSize}
  />
)
