/*
 * Takes the same calls as the phone's casting but never calls a follower, not even with a first
 * state; each gets the same `unfollow`, which does nothing.
 */
import type { CastSession, CastState } from './casting'

type Report<T> = (value: T) => void

const unfollow = () => undefined

/** A browser casts nothing. */
export const casting = {
  isAvailable: () => false,
  getState: async (): Promise<CastState | null> => null,
  followState: (_report: Report<CastState | null>) => unfollow,
  followSession: (_report: Report<CastSession | null>) => unfollow,
}
