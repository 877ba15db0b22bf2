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
  // A clock that was put back must not lock the app for days.
  return last <= now && now < nextTry ? nextTry : null
}

/** Counts a try before its code is looked at, so that closing the app in between is no way round. */
export const startTry = async (now = Date.now()): Promise<number | null> => {
  const failures = (await LocalStorage.getJSON<Failures>(FAILURES_KEY)) ?? { count: 0, last: now }
  const nextTry = getNextTry(failures, now)
  if (nextTry === null) await LocalStorage.setJSON(FAILURES_KEY, { count: failures.count + 1, last: now })
  return nextTry
}

export const forgetTries = () => LocalStorage.deleteValue(FAILURES_KEY)
