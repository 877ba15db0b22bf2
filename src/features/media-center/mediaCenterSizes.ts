export const CATEGORY_WIDTH = 230
export const CATEGORY_HEIGHT = 150
export const DOC_WIDTH = 230
export const DOC_HEIGHT = 230
/** Of the glyph in place of a picture. */
export const PICTURE_ICON_SIZE = 50
