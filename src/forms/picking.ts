import { useState, useSyncExternalStore } from 'react'

let lastId = 0
const running = new Set<number>()
const listeners = new Set<() => void>()

const tell = () => {
  for (const listener of listeners) listener()
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => listeners.delete(listener)
}
const getNewest = () => Math.max(0, ...running)

/** Phones prepare pictures for seconds after their gallery has closed. */
export const reportPicking = async <Result>(request: () => Promise<Result>): Promise<Result> => {
  const id = ++lastId
  running.add(id)
  tell()
  try {
    return await request()
  } finally {
    running.delete(id)
    tell()
  }
}

/** Whatever is saved now would lack what was picked since the caller has come. */
export const useIsPicking = () => {
  const [idBefore] = useState(() => lastId)
  return useSyncExternalStore(subscribe, getNewest, getNewest) > idBefore
}
