/**
 * Carries a user's id with names that may each be missing.
 */
export type UserInfo = {
  id: string
  firstName?: string | null
  lastName?: string | null
  nickname?: string | null
}
