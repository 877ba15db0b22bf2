/*
 * Lets all components that use the hook share one orientation listener. The first subscriber
 * starts it, each change goes to every function in `reports`, and the last one to leave ends it.
 */
import { addOrientationChangeListener, getOrientationAsync, Orientation } from 'expo-screen-orientation'
import { useSyncExternalStore } from 'react'

/**
 * Upright until the first reading arrives, and also when that reading fails. The last value is
 * kept after the listener has ended.
 */
let orientation = Orientation.PORTRAIT_UP
const reports = new Set<() => void>()
let unfollow: (() => void) | null = null

const follow = () => {
  const set = (next: Orientation) => {
    // The reading and the listener may both tell the same value; only a real change makes
    // components draw again.
    if (next === orientation) return
    orientation = next
    for (const report of reports) report()
  }
  getOrientationAsync().then(set, () => set(Orientation.PORTRAIT_UP))
  try {
    const subscription = addOrientationChangeListener(({ orientationInfo }) => set(orientationInfo.orientation))
    return () => subscription.remove()
  } catch {
    return () => undefined
  }
}

const subscribe = (report: () => void) => {
  reports.add(report)
  unfollow ??= follow()
  return () => {
    reports.delete(report)
    if (reports.size > 0) return
    unfollow?.()
    // Without this, `??=` would not start a new listener for the next subscriber.
    unfollow = null
  }
}

/** 1 portrait, 2 upside down, 3 landscape left, 4 landscape right; 0 while unknown. */
export const useOrientation = () => useSyncExternalStore(subscribe, () => orientation)
