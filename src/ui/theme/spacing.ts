export const THEME_SPACING = 4
export const THEME_SPACING_2 = 8
export const THEME_SPACING_3 = 12
export const THEME_SPACING_4 = 16
/** Between the blocks of a screen. */
export const VIEW_SPACING = 8
export const CARD_PADDING = 12
