import { useEffect, useState } from 'react'

/** Lets a running transition and its animations begin. */
const delay = 100

const run = <Arguments extends unknown[], Result>(compute: (...args: Arguments) => Result, args: Arguments) => {
  try {
    return compute(...args)
  } catch (error) {
    console.warn('A computation failed', error)
    return null
  }
}

/**
 * The result of a heavy, pure function, computed apart from the drawing. From the drawing with other arguments on it is
 * loading; a list made while drawing is another one each time, so its owner has to keep it.
 */
export const useDeferredCompute = <Arguments extends unknown[], Result>(
  compute: (...args: Arguments) => Result,
  ...args: Arguments
): { data: Result; loading: false } | { data: null; loading: boolean } => {
  'use no memo'
  const [published, setPublished] = useState<{ args: Arguments; data: Result | null } | null>(null)
  useEffect(() => {
    const timer = setTimeout(() => setPublished({ args, data: run(compute, args) }), delay)
    return () => clearTimeout(timer)
  }, args)
  const isCurrent = published?.args.every((value, index) => Object.is(value, args[index]))
  return isCurrent && published ? { data: published.data as never, loading: false } : { data: null, loading: true }
}
