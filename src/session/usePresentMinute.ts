import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'

const MINUTE_IN_MS = 60_000

const getPresentMinute = () => Math.floor(Date.now() / MINUTE_IN_MS) * MINUTE_IN_MS

/** One clock for all views. */
const listeners = new Set<() => void>()
const report = () => {
  for (const listener of listeners) listener()
}

/** Reports each full minute, and when the app is there again: a sleeping phone's timers stand still. */
const startClock = () => {
  let timer: ReturnType<typeof setTimeout>
  const wait = () => {
    timer = setTimeout(
      () => {
        wait()
        report()
      },
      MINUTE_IN_MS - (Date.now() % MINUTE_IN_MS),
    )
  }
  wait()
  const subscription = AppState.addEventListener('change', report)
  return () => {
    clearTimeout(timer)
    subscription.remove()
  }
}

let stopClock = () => {}

/** For whatever the system tells when asked, and says no word of when it changes. */
export const subscribeToClock = (listener: () => void) => {
  if (listeners.size === 0) stopClock = startClock()
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
    if (listeners.size === 0) stopClock()
  }
}

/**
 * When the present minute began, in milliseconds. A drawing is kept for as long as its inputs are the same, so whatever
 * depends on the clock takes this as an input.
 */
export const usePresentMinute = (): number => useSyncExternalStore(subscribeToClock, getPresentMinute)
