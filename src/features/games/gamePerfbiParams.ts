/*
 * Builds the parameters with which a game's performance dashboard opens. Children with a
 * questionnaire count as assignments; the chosen one decides the session, its type and the users,
 * and without one the game itself and its listed players are used. All assignments are also
 * offered as sessions sorted by start date, sharing one metadata object of the game.
 */
import { findFullPeriod } from '#/club/games/gameDurations'
import type { GameAssignment, GameV2 } from '#/club/games/gameRecords'
import { getUserId, listPlayers } from '#/club/games/teamSheets'
import { compareTexts } from '#/model/compareTexts'
import { SessionType } from '#/model/enums'

const getLabel = ({ scouts, questionnaire }: GameAssignment) => {
  // Only the first scout is named: Lou Marin with the questionnaire Striker gives 'Lou Marin -
  // Striker', and no scout gives 'Striker'.
  const [scout] = scouts
  const label = questionnaire?.label ?? ''
  return scout ? `${[scout.firstName, scout.lastName].filter(Boolean).join(' ')} - ${label}` : label
}

const getMetadata = (game: GameV2) => {
  const { event, context, competition, competitionType, sportId, teams, info } = game
  const [home, away] = [teams.home?.team, teams.away?.team]
  return {
    id: event.batchId,
    gameContext: context,
    competition,
    competitionType: competitionType && { ...competitionType, sportId },
    gameLogo: { homeUrl: home?.logoUrl, awayUrl: away?.logoUrl },
    teamNames: { home: home?.name, away: away?.name },
    score: findFullPeriod(info.periods)?.score,
    pitchSurfaceId: info.pitchSurfaceId,
    weatherId: info.weatherId,
  }
}

/** For the performance dashboard of a game, or of one scout's assignment: the first one where none is named. */
export const getGamePerfbiParams = (game: GameV2 | null | undefined, assignmentEventId?: string | null) => {
  if (!game) return null
  const { event, teams } = game
  const assignments = (game.children ?? []).filter(({ questionnaire }) => questionnaire)
  // The default follows the order of children, not the dates. A named id is kept even if no
  // assignment matches; the session then has that id and an empty userIds list rather than the
  // game's players.
  const assignmentId = assignmentEventId ?? assignments[0]?.event.id
  const assignment = assignments.find((candidate) => candidate.event.id === assignmentId)
  const gameMetadata = getMetadata(game)
  return {
    date: event.startDate,
    sessionId: assignmentId ?? event.id,
    userIds: assignmentId ? (assignment?.observedPlayers ?? []).map(({ id }) => id) : listPlayers(teams).map(getUserId),
    label: `${teams.home?.team?.name ?? ''} - ${teams.away?.team?.name ?? ''}`,
    gameContext: game.context,
    sessionType: assignmentId ? SessionType.ScoutingEvent : SessionType.GameV2,
    sessions:
      assignments.length === 0
        ? null
        : assignments
            .map((candidate) => ({
              id: candidate.event.id,
              label: getLabel(candidate),
              startDate: candidate.event.startDate,
              endDate: candidate.event.endDate,
              type: SessionType.ScoutingEvent,
              gameMetadata,
              additionalData: {},
            }))
            .sort((one, other) => compareTexts(one.startDate, other.startDate)),
  }
}
