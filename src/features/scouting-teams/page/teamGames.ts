/*
 * Builds the filters for two game queries about one team, without sending them. The calendar
 * covers a range of dates in both contexts, while the next games are counted from a moment in the
 * one context that fits the team.
 */
import dayjs from 'dayjs'
import { GAMES_LIMIT } from '#/club/scouting-players/upcomingGames'
import { GameContext, type GameLookup } from '#/model/enums'
import type { ClubSeason, ClubTeam } from './clubRecords'

const monthsAroundToday = 6
const wholeSeason = { offset: 0, limit: 1000 }

/** Asks for the whole schedule of a team; around today for a team without season. */
export const computeTeamCalendarPayload = (
  teamId: string | null | undefined,
  season: Partial<Pick<ClubSeason, 'startDate' | 'endDate'>> | null | undefined,
  locale: string,
  now = new Date(),
) => {
  // An empty id is treated like a missing one, and the caller gets null in place of a payload.
  if (!teamId) return null
  // Each end falls back on its own: a season with only a start date still ends six months after
  // now.
  const start = season?.startDate ? dayjs(season.startDate) : dayjs(now).subtract(monthsAroundToday, 'month')
  const end = season?.endDate ? dayjs(season.endDate) : dayjs(now).add(monthsAroundToday, 'month')
  // The range is widened to full local days before the conversion to UTC, so games late on the
  // last day are included.
  return {
    locale,
    dateFilters: {
      dateRange: {
        start: start.startOf('day').toISOString(),
        end: end.endOf('day').toISOString(),
        pagination: wholeSeason,
      },
    },
    participatingTeamIds: [teamId],
    contexts: [GameContext.Official, GameContext.Scouting],
  }
}

/** Asks for the games next to now. */
export const getNextGamesFilters = (
  team: { id: string; isOfficial?: ClubTeam['isOfficial'] },
  seasonId: string | null,
  lookup: GameLookup,
  locale: string,
  now = new Date(),
) => ({
  locale,
  dateFilters: { limit: { refDate: now.toISOString(), lookup, limit: GAMES_LIMIT } },
  participatingTeamIds: [team.id],
  seasonIds: seasonId ? [seasonId] : null,
  contexts: [team.isOfficial ? GameContext.Official : GameContext.Scouting],
})
