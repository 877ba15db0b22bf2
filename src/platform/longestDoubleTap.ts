/** In milliseconds. Many people tap twice by habit, and the second tap meets what the first one has brought. */
export const longestDoubleTap = 400
