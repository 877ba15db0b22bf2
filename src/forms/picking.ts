import { useState, useSyncExternalStore } from 'react'

let pickCount = 0
const listeners = new Set<() => void>()

const changeCount = (change: number) => {
  pickCount += change
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
const getCount = () => pickCount

/** Phones prepare pictures for seconds after their gallery has closed. */
export const reportPicking = async <Result>(request: () => Promise<Result>): Promise<Result> => {
  changeCount(1)
  try {
    return await request()
  } finally {
    changeCount(-1)
  }
}

/** Whatever is saved now would lack what was picked since the caller has come. */
export const useIsPicking = () => {
  const [countBefore] = useState(getCount)
  return useSyncExternalStore(subscribe, getCount, getCount) > countBefore
}
