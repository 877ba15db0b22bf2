import { LocalStorage } from '#/session/storage/LocalStorage'

/** Outlives a restart; signing out deletes it. */
const FAILURES_KEY = 'lockerModeFailures'

/** `last` in milliseconds since 1970. */
type Failures = { count: number; last: number }

const freeTries = 5
const firstWait = 30_000
const longestWait = 3_600_000

/** When the next try is allowed; null means now. Each wait is twice the last one. */
const getNextTry = ({ count, last }: Failures, now: number): number | null => {
  if (count < freeTries) return null
  const nextTry = last + Math.min(firstWait * 2 ** (count - freeTries), longestWait)
  return now < nextTry ? nextTry : null
}

/** Counts a try before its code is looked at, so that closing the app in between is no way round. */
export const startTry = async (now = Date.now()): Promise<number | null> => {
  const { count, last } = (await LocalStorage.getJSON<Failures>(FAILURES_KEY)) ?? { count: 0, last: now }
  // Whoever puts the clock back waits anew: neither is that a way round, nor does it lock the app for days.
  const failures = { count, last: Math.min(last, now) }
  const nextTry = getNextTry(failures, now)
  await LocalStorage.setJSON(FAILURES_KEY, nextTry === null ? { count: count + 1, last: now } : failures)
  return nextTry
}

export const forgetTries = () => LocalStorage.deleteValue(FAILURES_KEY)
