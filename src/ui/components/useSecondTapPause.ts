import { useEffect, useState } from 'react'

const longestDoubleTap = 400
const followers = new Set<() => void>()

export const tellWindowClosed = () => {
  for (const pause of followers) pause()
}

/**
 * True for a moment after the caller has come or a window has closed: many people tap twice by habit, and the second tap
 * is meant for what was there before.
 */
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
