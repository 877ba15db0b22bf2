/** A position so near to the next step counts as that step. */
const endOfStep = 0.95

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value))

/** The entry that owns a position on the track. */
export const calculatePositionIndex = (position: number, stepWidth: number, count: number) => {
  const steps = position / stepWidth
  const index = steps - Math.floor(steps) > endOfStep ? Math.ceil(steps) : Math.floor(steps)
  return count === 0 ? Math.max(0, index) : clamp(index, 0, count - 1)
}

export const getStepCentre = (index: number, stepWidth: number) => stepWidth * index + stepWidth / 2

/** Where the cursor is drawn: a magnet pulls it to the middle of its step. */
export const formatPosition = (
  position: number,
  trackWidth: number,
  stepWidth: number,
  count: number,
  isMagnet = false,
) => {
  const drawn = isMagnet ? getStepCentre(calculatePositionIndex(position, stepWidth, count), stepWidth) : position
  return clamp(drawn, 0, trackWidth)
}
