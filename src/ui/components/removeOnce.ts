import { longestDoubleTap } from '#/platform/longestDoubleTap'

let lastRemoval = 0

/** For lists that delete without asking: the next entry moves up to where the second of two quick taps lands. */
export const removeOnce = (remove: () => void) => {
  const now = Date.now()
  if (Math.abs(now - lastRemoval) < longestDoubleTap) return
  lastRemoval = now
  remove()
}
