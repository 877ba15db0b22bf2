import type { CareerGame, PlayerCareer } from '#/features/players/career/careerRecords'
import {
  CalendarEventTypes,
  GameContext,
  GameSide,
  PlayerCareerAppearance,
  PlayerCareerGameVersion,
  PlayerCompositionStatus,
  PlayerConvocationStatus,
} from '#/model/enums'
import { lineupDefinitions } from './demo/account'
import { seasons } from './demo/club'
import { accountCompetitions } from './demo/clubDatabase'
import { type ClubEvent, choose } from './demo/clubEvents'
import { type GameCopy, teams } from './demo/games'
import { computePlayTimes } from './gamePlayTimes'

const { FullGame, SubstituteOn, SubstituteOff, UnusedSubstitute } = PlayerCareerAppearance
const { Starter, Substitute } = PlayerCompositionStatus
const fullTime = 90
const youthLeague = 'c-2'

const nameAppearance = (started: boolean, minutes: number) => {
  if (started) return minutes >= fullTime ? FullGame : SubstituteOff
  return minutes > 0 ? SubstituteOn : UnusedSubstitute
}

const findSeason = (date: string) =>
  seasons.find(({ startDate, endDate }) => startDate <= date && date <= endDate)?.id ?? seasons.at(-1)?.id ?? ''

const describeTeams = (homeTeamId: string, awayTeamId: string) => {
  const nameOf = (id: string) => teams.find(({ teamId }) => teamId === id)?.name ?? ''
  return { homeTeamId, awayTeamId, homeTeamName: nameOf(homeTeamId), awayTeamName: nameOf(awayTeamId) }
}

/** A game whose lineup and events are known. */
const readGame = (copy: GameCopy, userId: string): CareerGame | null => {
  const { game, actions, lineups } = copy
  const sides = [game.teams.home, game.teams.away]
  const sideIndex = sides.findIndex((side) =>
    side?.players?.players?.some(
      ({ participant, status }) => participant.userInfo.id === userId && (status === Starter || status === Substitute),
    ),
  )
  if (sideIndex < 0) return null
  const player = sides[sideIndex]?.players?.players?.find(({ participant }) => participant.userInfo.id === userId)
  const started = player?.status === Starter
  const minutes = Math.round((computePlayTimes(copy, new Date())[userId] ?? 0) / 60)
  const [homeTeamId = '', awayTeamId = ''] = sides.map((side) => side?.team?.teamId ?? '')
  const lineup = lineups.find(({ playerPositions }) => playerPositions.some((place) => place.userId === userId))
  const count = (type: string) => actions.filter((action) => action.type === type && action.userId === userId).length
  const countGoals = (teamId: string) =>
    actions.filter((action) => action.type === 'goal' && action.teamId === teamId).length
  return {
    id: `career-${game.event.id}`,
    groupingId: game.event.id,
    gameVersion: PlayerCareerGameVersion.V2,
    context: game.context,
    date: game.event.startDate ?? '',
    seasonId: findSeason(game.event.startDate ?? ''),
    competitionId: game.competition?.id,
    side: sideIndex === 0 ? GameSide.Home : GameSide.Away,
    ...describeTeams(homeTeamId, awayTeamId),
    played: minutes > 0,
    started,
    appearance: nameAppearance(started, minutes),
    minutesPlayed: minutes,
    minutesTotal: fullTime,
    positionId: lineup?.playerPositions.find((place) => place.userId === userId)?.positionId,
    lineupName: lineupDefinitions.find(({ id }) => id === lineup?.lineupDefinitionId)?.name,
    videoType: game.videoType,
    score: { home: countGoals(homeTeamId), away: countGoals(awayTeamId) },
    statistics: {
      goals: count('goal'),
      assists: actions.filter(({ children }) =>
        children?.some((child) => child.type === 'assist' && child.userId === userId),
      ).length,
      yellowCards: count('yellow_card'),
      redCards: count('red_card'),
      shots: count('shot'),
    },
    officialLinks: [],
  }
}

/** Of the youth team's games nobody has written down more than who came. */
const readYouthGame = ({ id, startDate, game, answers }: ClubEvent, userId: string): CareerGame | null => {
  if (!game?.teamIds || !answers[userId] || answers[userId] === PlayerConvocationStatus.Denined) return null
  const part = choose(id + userId, 97) % 6
  const started = part > 1
  const minutes = [0, 15 + choose(id, 25), 55 + choose(id, 30)][part] ?? fullTime
  return {
    id,
    gameVersion: PlayerCareerGameVersion.V1,
    context: GameContext.Performance,
    date: startDate,
    seasonId: findSeason(startDate),
    competitionId: youthLeague,
    side: game.side,
    ...describeTeams(...game.teamIds),
    played: minutes > 0,
    started,
    appearance: nameAppearance(started, minutes),
    minutesPlayed: minutes,
    minutesTotal: fullTime,
    score: { home: choose(`home${id}`, 4), away: choose(`away${id}`, 4) },
    statistics: {
      goals: minutes > 0 && choose(`goal${id}${userId}`, 7) === 0 ? 1 : 0,
      assists: minutes > 0 && choose(`assist${id}${userId}`, 8) === 0 ? 1 : 0,
      yellowCards: minutes > 0 && choose(`card${id}${userId}`, 9) === 0 ? 1 : 0,
      redCards: 0,
    },
    officialLinks: [],
  }
}

/** Every game of one person that is over, with the seasons, competitions and teams that it takes to read them. */
export const readCareer = (
  userId: string,
  accountSubscriptionId: string,
  copies: GameCopy[],
  events: ClubEvent[],
): PlayerCareer => {
  const now = new Date().toISOString()
  const own = copies.filter(
    (copy) => copy.accountSubscriptionId === accountSubscriptionId && (copy.game.event.endDate ?? now) < now,
  )
  const official = own.filter(({ game }) => game.context === GameContext.Official)
  const officialIds = new Set(official.map(({ game }) => game.event.id))
  const others = own.filter(({ game }) => game.context === GameContext.Performance && !officialIds.has(game.event.id))
  const legacy = events.filter(({ type, endDate }) => type === CalendarEventTypes.Game && endDate < now)
  const games = [
    ...[...official, ...others].flatMap((copy) => readGame(copy, userId) ?? []),
    ...legacy.flatMap((event) => readYouthGame(event, userId) ?? []),
  ]
  const isUsed = (id: string, pick: (game: CareerGame) => (string | null | undefined)[]) =>
    games.some((game) => pick(game).includes(id))
  return {
    games,
    seasons: seasons
      .filter(({ id }) => isUsed(id, ({ seasonId }) => [seasonId]))
      .map(({ id, name, endDate }) => ({ seasonId: id, seasonName: name, endDate })),
    competitions: accountCompetitions
      .filter(({ id }) => isUsed(id, ({ competitionId }) => [competitionId]))
      .map(({ id, name, logoUrl, competitionType }) => ({
        competitionId: id,
        name,
        logoUrl,
        type: competitionType,
        officialLinks: [],
      })),
    teams: teams.filter(({ teamId }) => isUsed(teamId, ({ homeTeamId, awayTeamId }) => [homeTeamId, awayTeamId])),
  }
}
