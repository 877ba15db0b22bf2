/**
 * Gives the gallery's background color and the thumbnail measures in layout points.
 */
export const GALLERY_COLOR = '#000000'
export const THUMBNAIL_SIZE = 60
export const THUMBNAIL_MARGIN = 5
