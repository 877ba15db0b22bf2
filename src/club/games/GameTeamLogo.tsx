/*
 * Draws a team's logo as a square of the given size, with an icon to fall back on.
 */
import { Image, type ImageProps } from '#/ui/components/Image'
import type { GameTeamInfo } from './gameRecords'

export type GameTeam = GameTeamInfo & { teamSide?: 'home' | 'away' | null }

/**
 * `imageProps` are spread last and win. A `style` among them replaces the width and height made
 * from `size`.
 */
type Props = { team?: GameTeam | null; size?: number; imageProps?: ImageProps }

const sideIcons = { home: 'home', away: 'airplane' }

/** Without a logo, an icon tells the side. */
export const GameTeamLogo = ({ team, size = 20, imageProps }: Props) => (
  <Image
    source={{ uri: team?.logoUrl }}
    style={{ width: size, height: size }}
    contentFit="contain"
    fallbackIcon={team?.teamSide ? sideIcons[team.teamSide] : 'shield-outline'}
    iconSize={size}
    {...imageProps}
  />
)
