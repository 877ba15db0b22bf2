import type { EventVideoType, GameContext } from '#/model/enums'
import { isOfficialPlayer, type ScoutingPlayerRecord } from './scoutingPlayerRecords'

type GameTeam = { teamId?: string | null; name?: string | null; logoUrl?: string | null }

/** A game as searches list it. */
export type GameSearchItem = {
  genericEvent: { id: string; title?: string | null; startDate?: string | null }
  context?: GameContext
  contexts?: GameContext[] | null
  videoType?: EventVideoType | null
  home?: GameTeam | null
  away?: GameTeam | null
  competition?: { id?: string; name?: string | null } | null
  competitionType?: { id?: string; name?: string | null } | null
}

export const GAMES_LIMIT = 5

/** The next games of the player's team. */
export const getUpcomingGamesFilters = (player: ScoutingPlayerRecord, teamId: string, now: Date) => ({
  dateFilters: { limit: { refDate: now.toISOString(), lookup: 'future', limit: GAMES_LIMIT } },
  participatingTeamIds: [teamId],
  contexts: [isOfficialPlayer(player) ? 'official' : 'scouting'],
})
