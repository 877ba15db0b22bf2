/**
 * Null in a browser, so whoever draws the button must check first.
 */
export const CastButton = null
