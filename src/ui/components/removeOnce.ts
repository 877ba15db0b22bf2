import { longestDoubleTap } from '#/platform/longestDoubleTap'

let isPausing = false

/** For lists that delete without asking: the next entry moves up to where the second of two quick taps lands. */
export const removeOnce = (remove: () => void) => {
  if (isPausing) return
  isPausing = true
  const goOn = () => {
    isPausing = false
  }
  // Counted once the list is drawn anew: an old phone hands over the second tap only then.
  setTimeout(() => setTimeout(goOn, longestDoubleTap))
  remove()
}
