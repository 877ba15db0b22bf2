const leastTouchSize = 44

/** The margin that makes a control of this size large enough for a finger. */
export const getTouchMargin = (size: number) => Math.max(0, (leastTouchSize - size) / 2)

/** Between neighbours of this size, whose touch margins may not overlap: the later one would win. */
export const getTouchGap = (size: number) => 2 * getTouchMargin(size)
