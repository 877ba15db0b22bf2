/*
 * Picks players by team, and turns ids chosen beforehand into a selection map keyed by player id.
 */
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { SelectedPlayersMap } from '#/club/training/trainingRecords'

type Players = TeamSeasonPlayer[] | null | undefined
type Ids = readonly (string | null | undefined)[] | null | undefined

/**
 * An empty `teamIds` gives nobody here, and players without teams are left out.
 */
export const filterPlayersByTeamIds = (players: Players, teamIds: string[]): TeamSeasonPlayer[] =>
  (players ?? []).filter(({ teams }) => teams?.some(({ teamId }) => teamIds.includes(teamId)))

/**
 * A match on either id is enough.
 */
export const convertPreSelectedUserIdsToSelectedPlayers = (
  players: Players,
  userIds: Ids,
  playerIds?: Ids,
): SelectedPlayersMap =>
  Object.fromEntries(
    (players ?? [])
      .filter(({ userId, playerId }) => userIds?.includes(userId) || playerIds?.includes(playerId))
      .map(({ playerId }) => [playerId, true]),
  )
