/*
 * Reports an animated number at once and on each change, until the returned function is called.
 */
import type { AnimatedNumber } from './followAnimation'

export const followAnimation = (animated: AnimatedNumber, onChange: (value: number) => void) => {
  // The listener tells only of later changes, so the present value is read first, through a method
  // that the types don't show.
  onChange((animated as unknown as { __getValue: () => number }).__getValue())
  const listener = animated.addListener(({ value }) => onChange(value as number))
  return () => animated.removeListener(listener)
}
