import type { ProcessedProfile } from '#/session/profile/processProfile'

/** Without the teams that the user doesn't see. */
export const getTeamNames = (teamIds: string[] | null | undefined, teamsMap: ProcessedProfile['teamsMap']): string =>
  (teamIds ?? []).flatMap((teamId) => teamsMap[teamId]?.fullName ?? []).join(', ')
