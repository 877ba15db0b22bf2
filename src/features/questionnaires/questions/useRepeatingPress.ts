import { useEffect, useRef } from 'react'

const firstDelay = 500
const acceleration = 25
const leastDelay = 10

/** Acts at once when a button is pressed, and again and again, ever faster, while it is held. */
export const useRepeatingPress = (act: () => void) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latest = useRef(act)
  useEffect(() => {
    latest.current = act
  })
  const stop = () => clearTimeout(timer.current)
  useEffect(() => () => clearTimeout(timer.current), [])

  const repeatAfter = (delay: number) => {
    const nextDelay = Math.max(leastDelay, delay - acceleration)
    timer.current = setTimeout(() => {
      latest.current()
      repeatAfter(nextDelay)
    }, nextDelay)
  }
  const isHeld = useRef(false)
  const start = () => {
    stop()
    isHeld.current = true
    latest.current()
    repeatAfter(firstDelay)
  }
  /** Screen readers press without holding. */
  const onPress = () => {
    if (!isHeld.current) latest.current()
    isHeld.current = false
  }
  return { onPressIn: start, onPressOut: stop, onPress }
}
