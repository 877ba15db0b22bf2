import { onTestFinished, vi } from 'vitest'

/** From here to the end of the test the app's delays pass only when the returned function is told so, in milliseconds. */
export const holdClock = () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  return (duration: number) => void vi.advanceTimersByTime(duration)
}
