import { cdp } from 'vitest/browser'

type Point = { x: number; y: number }
type Touch = 'touchStart' | 'touchMove' | 'touchEnd'

const steps = 8
const restMs = 100

/** Draws a finger over the screen in real touches, so that the browser scrolls as it does for a user. */
export const drag = async (from: Point, to: Point) => {
  // The test runner shows the page scaled.
  const scale = (window.frameElement?.getBoundingClientRect().width ?? innerWidth) / innerWidth
  const touch = (type: Touch, touchPoints: Point[]) => cdp().send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', [{ x: from.x * scale, y: from.y * scale }])
  for (let step = 1; step <= steps; step++) {
    const moveTo = (start: number, end: number) => (start + ((end - start) * step) / steps) * scale
    await touch('touchMove', [{ x: moveTo(from.x, to.x), y: moveTo(from.y, to.y) }])
  }
  // A finger that rests before it lifts leaves nothing moving.
  await new Promise((resolve) => setTimeout(resolve, restMs))
  await touch('touchEnd', [])
}
