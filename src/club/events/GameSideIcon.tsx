/*
 * Picks an airplane for an away game, a house for a home game and the sport's own icon for
 * anything else.
 */
import { GameSide } from '#/model/enums'
import { GameIcon } from '#/ui/components/GameIcon'
import { Icon } from '#/ui/components/Icon'
import type { SportIconProps } from '#/ui/components/SvgIcon'

type Props = SportIconProps & { side?: GameSide | null }

/** Where a team plays; the sport's game where that isn't told. */
export const GameSideIcon = ({ side, sportId, size, color }: Props) => {
  if (side === GameSide.Away) return <Icon name="airplane" size={size} color={color} />
  if (side === GameSide.Home) return <Icon name="home" size={size} color={color} />
  // Null, undefined and any other side end here, the one case that uses `sportId`.
  return <GameIcon sportId={sportId} size={size} color={color} />
}
