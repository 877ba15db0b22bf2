import { useEffect, useState } from 'react'
import { longestDoubleTap } from '#/platform/longestDoubleTap'

const followers = new Set<() => void>()

export const tellWindowClosed = () => {
  for (const pause of followers) pause()
}

/** True for a moment after the caller has come or a window has closed, in which a second tap may still be on its way. */
export const useSecondTapPause = (ms = longestDoubleTap) => {
  const [isPausing, setIsPausing] = useState(true)
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const pause = () => {
      clearTimeout(timer)
      setIsPausing(true)
      timer = setTimeout(() => setIsPausing(false), ms)
    }
    pause()
    followers.add(pause)
    return () => {
      clearTimeout(timer)
      followers.delete(pause)
    }
  }, [ms])
  return isPausing
}
