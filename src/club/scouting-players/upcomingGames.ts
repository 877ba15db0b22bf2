/*
 * Builds the filters for a team's next five games from a given moment, among official or scouting
 * games depending on the player.
 */
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { isOfficialPlayer } from './isOfficialPlayer'

export const GAMES_LIMIT = 5

/** The next games of the player's team. */
export const getUpcomingGamesFilters = (player: ScoutingPlayerRecord, teamId: string, now: Date) => ({
  dateFilters: { limit: { refDate: now.toISOString(), lookup: 'future', limit: GAMES_LIMIT } },
  participatingTeamIds: [teamId],
  contexts: [isOfficialPlayer(player) ? 'official' : 'scouting'],
})
