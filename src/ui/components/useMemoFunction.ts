import { useMemo } from 'react'

/** The function's result for these arguments, computed again only when one of them changes. */
export const useMemoFunction = <Arguments extends unknown[], Result>(
  compute: (...args: Arguments) => Result,
  ...args: Arguments
): Result => {
  'use no memo'
  // Callers write the function in place, so it is another one each time.
  return useMemo(() => compute(...args), args)
}
