/*
 * Decides by three checks in order, where the first two settle the answer before roster or teams
 * are looked at.
 */
import type { PlayerMap } from '#/club/players/PlayersContext'
import type { SdkContextValue } from '#/session/SdkContext'

type Session = Pick<SdkContextValue, 'profileUserType' | 'featureAccess' | 'allTeamsMap'>

/** Whether the player's page is the club's own, not the scouting one. */
export const hasClubPage = (
  { profileUserType, featureAccess, allTeamsMap }: Session,
  ownPlayers: PlayerMap,
  userId: string,
  teamId?: string | null,
) => {
  if (profileUserType === 'scout') return false
  if (!featureAccess.scouting.actions.create_player) return true
  // With the roster feature on, a known player or a known team is enough.
  return featureAccess.feature.effectif && Boolean(ownPlayers[userId] || allTeamsMap[teamId ?? ''])
}
