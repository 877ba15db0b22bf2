const leastTouchSize = 44

/** The margin that makes a control of this size large enough for a finger. */
export const getTouchMargin = (size: number) => Math.max(0, (leastTouchSize - size) / 2)
