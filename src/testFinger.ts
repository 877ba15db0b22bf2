import { cdp } from 'vitest/browser'

type Point = { x: number; y: number }
type Touch = 'touchStart' | 'touchMove' | 'touchEnd'

const steps = 8
const restMs = 100

/** The test runner shows the page scaled. */
const getScale = () => (window.frameElement?.getBoundingClientRect().width ?? innerWidth) / innerWidth

const touch = (type: Touch, points: Point[]) => {
  const scale = getScale()
  const touchPoints = points.map(({ x, y }) => ({ x: x * scale, y: y * scale }))
  return cdp().send('Input.dispatchTouchEvent', { type, touchPoints })
}

/** Lays a finger on the screen until the returned function lifts it. */
export const hold = async (point: Point) => {
  await touch('touchStart', [point])
  return () => touch('touchEnd', [])
}

/** Draws a finger over the screen in real touches, so that the browser scrolls as it does for a user. */
export const drag = async (from: Point, to: Point) => {
  await touch('touchStart', [from])
  for (let step = 1; step <= steps; step++) {
    const moveTo = (start: number, end: number) => start + ((end - start) * step) / steps
    await touch('touchMove', [{ x: moveTo(from.x, to.x), y: moveTo(from.y, to.y) }])
  }
  // A finger that rests before it lifts leaves nothing moving.
  await new Promise((resolve) => setTimeout(resolve, restMs))
  await touch('touchEnd', [])
}
