/*
 * Draws a confederation's logo, fitted whole into a square of 20 unless told otherwise, with an
 * icon as fallback.
 */
import type { ScoutingConfederation } from '#/club/scouting/ScoutingContext'
import { Image } from '#/ui/components/Image'

type Props = { confederation: ScoutingConfederation; size?: number }

export const ConfederationsLogo = ({ confederation: { logoUrl }, size = 20 }: Props) => (
  <Image
    source={{ uri: logoUrl }}
    contentFit="contain"
    fallbackIcon="image"
    iconSize={size}
    style={{ width: size, height: size, zIndex: 1 }}
  />
)
