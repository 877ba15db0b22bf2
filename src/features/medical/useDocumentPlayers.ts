/*
 * Returns a list of one player, or an empty one while the players map does not hold this user. The
 * effect asks for the players after mounting; a failed request is swallowed, so the screen gets no
 * error from here.
 */
import { useEffect } from 'react'
import type { DocumentPlayer } from '#/club/documents/documentRecords'
import { usePlayers } from '#/club/players/PlayersContext'
import { noOp } from '#/session/PreferenceManager'

/** The player whose documents a screen lists, once he is known. */
export const useDocumentPlayers = (userId: string): (DocumentPlayer & { teamIds: string[] })[] => {
  const { player, onLazyGetPlayers } = usePlayers(({ usersMap, onLazyGetPlayers }) => ({
    player: usersMap[userId],
    onLazyGetPlayers,
  }))
  useEffect(() => {
    onLazyGetPlayers().catch(noOp)
  }, [onLazyGetPlayers])
  if (!player) return []
  const { playerId, firstName, lastName, teams } = player
  return [{ userId, playerId, firstName, lastName, teamIds: teams.map(({ teamId }) => teamId) }]
}
