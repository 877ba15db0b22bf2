/*
 * Keeps the system's setting in one variable that every user of the hook reads. Each subscription
 * asks for the current value and follows changes; until an answer comes, it's false.
 */
import { useSyncExternalStore } from 'react'
import { AccessibilityInfo } from 'react-native'

let isReduced = false

const subscribe = (report: () => void) => {
  const set = (value: boolean) => {
    isReduced = value
    report()
  }
  AccessibilityInfo.isReduceMotionEnabled().then(set, () => undefined)
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', set)
  return () => subscription.remove()
}

/** The user asked the system for less movement. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced)
