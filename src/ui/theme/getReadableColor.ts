import { darken, getContrastRatio, lighten } from './colors'
import type { Theme } from './generateTheme'

const readableContrast = 4.5
const shades = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6]

/** Many colours are made for icons and areas: as a text, a yellow one would be lost on a light screen. */
export const getReadableColor = (
  color: string,
  { background, isDark, textColor }: Pick<Theme, 'background' | 'isDark' | 'textColor'>,
): string => {
  const change = isDark ? lighten : darken
  const isReadable = (shade: string) =>
    [background.paper, background.default].every((surface) => getContrastRatio(shade, surface) >= readableContrast)
  return shades.map((amount) => change(color, amount)).find(isReadable) ?? textColor
}
