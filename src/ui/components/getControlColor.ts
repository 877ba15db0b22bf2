import { getContrastRatio } from '#/ui/theme/colors'
import type { Theme } from '#/ui/theme/generateTheme'

const leastContrastWithWhite = 1.3

/** The colour of a switch or check box, whose white mark would be lost on a colour close to white. */
export const getControlColor = (color: string, { textSecondaryColor }: Theme) =>
  getContrastRatio(color, '#ffffff') < leastContrastWithWhite ? textSecondaryColor : color
