/*
 * Draws a logo whole within a square, with a fallback icon of the same size.
 */
import { Image } from '#/ui/components/Image'

export const TeamLogo = ({ logoUrl, size }: { logoUrl?: string | null; size: number }) => (
  <Image
    source={{ uri: logoUrl }}
    style={{ width: size, height: size }}
    contentFit="contain"
    fallbackIcon="image-outline"
    iconSize={size}
  />
)
