/*
 * Finds the sheet whose team id equals the owning team's and reduces its players to id and names.
 */
import type { DocumentPlayer } from '#/club/documents/documentRecords'
import type { GameV2 } from '#/club/games/gameRecords'

/** The players of the account's own team: documents can concern them. */
export const convertGameToDocumentUsers = (game: GameV2 | null | undefined): DocumentPlayer[] => {
  const teamId = game?.owningTeam?.teamId
  if (!teamId) return []
  const side = [game.teams.away, game.teams.home].find((sheet) => sheet?.team?.teamId === teamId)
  // Participants without userInfo drop out, since flatMap flattens their empty array away.
  return (side?.players?.players ?? []).flatMap(({ participant: { userInfo } }) =>
    userInfo ? { userId: userInfo.id, firstName: userInfo.firstName ?? '', lastName: userInfo.lastName ?? '' } : [],
  )
}
