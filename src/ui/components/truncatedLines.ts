/** From here on most titles would lose their end. */
const largeFontScale = 1.3

/** How many lines a text has that is cut off after one: of large letters, two. */
export const getTruncatedLines = (fontScale: number) => (fontScale < largeFontScale ? 1 : 2)
