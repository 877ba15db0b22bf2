const SHORTEST_SWIPE = 65

/** The page to which a pager goes when the finger leaves it: never farther than the next one. */
export const getPageOfSwipe = (startOffset: number | null, endOffset: number, pageWidth: number): number => {
  const page = endOffset / pageWidth
  if (startOffset === null || Math.abs(endOffset - startOffset) < SHORTEST_SWIPE) return Math.round(page)
  return endOffset < startOffset ? Math.floor(page) : Math.ceil(page)
}
