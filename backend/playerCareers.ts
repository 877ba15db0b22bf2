/*
 * Builds one person's record of finished games from two sources: game copies with lineups and
 * actions, and calendar events that are first described as legacy games. Each source has its own
 * reader, and both yield the same shape, or null if the person was neither a starter nor a
 * substitute. The seasons, competitions and teams are chosen last, because they depend on which
 * games the readers let through.
 */
import type { CareerGame, PlayerCareer } from '#/features/career/careerRecords'
import type { LegacyGame } from '#/features/legacy-games/legacyGameRecords'
import {
  CalendarEventTypes,
  CardType,
  GameContext,
  GameSide,
  PlayerCareerAppearance,
  PlayerCareerGameVersion,
  PlayerCompositionStatus,
} from '#/model/enums'
import { lineupDefinitions } from './demo/account'
import { seasons } from './demo/club'
import { accountCompetitions } from './demo/clubDatabase'
import type { ClubEvent } from './demo/clubEvents'
import { type GameCopy, teams } from './demo/games'
import { computePlayedMinutes } from './demo/legacyGames'
import { computePlayTimes } from './gamePlayTimes'

const { FullGame, SubstituteOn, SubstituteOff, UnusedSubstitute } = PlayerCareerAppearance
const { Starter, Substitute } = PlayerCompositionStatus
const fullTime = 90
const youthLeague = 'c-2'

/**
 * A starter with 90 minutes or more played the full game, and one with 89 counts as taken off. A
 * substitute with 0 minutes stayed unused. Both readers pass the same minutes that they report, so
 * the label and the number agree.
 */
const nameAppearance = (started: boolean, minutes: number) => {
  if (started) return minutes >= fullTime ? FullGame : SubstituteOff
  return minutes > 0 ? SubstituteOn : UnusedSubstitute
}

/**
 * Dates are compared as strings, which works as long as they share one ISO format. A date outside
 * every season, or the empty one that stands for a game without a start, falls back to the last
 * season in the list, and to an empty id if there are no seasons.
 */
const findSeason = (date: string) =>
  seasons.find(({ startDate, endDate }) => startDate <= date && date <= endDate)?.id ?? seasons.at(-1)?.id ?? ''

/**
 * A team that isn't in the list keeps its id and gets an empty name.
 */
const describeTeams = (homeTeamId: string, awayTeamId: string) => {
  const nameOf = (id: string) => teams.find(({ teamId }) => teamId === id)?.name ?? ''
  return { homeTeamId, awayTeamId, homeTeamName: nameOf(homeTeamId), awayTeamName: nameOf(awayTeamId) }
}

/** A game whose lineup and events are known. */
const readGame = (copy: GameCopy, userId: string): CareerGame | null => {
  const { game, actions, lineups } = copy
  const sides = [game.teams.home, game.teams.away]
  // Index 0 is the home side and 1 the away side, which decides the side reported below. A person
  // listed with any other status than starter or substitute doesn't count as part of the game.
  const sideIndex = sides.findIndex((side) =>
    side?.players?.players?.some(
      ({ participant, status }) => participant.userInfo.id === userId && (status === Starter || status === Substitute),
    ),
  )
  if (sideIndex < 0) return null
  const player = sides[sideIndex]?.players?.players?.find(({ participant }) => participant.userInfo.id === userId)
  const started = player?.status === Starter
  // Play times come in seconds by user id, and a user without an entry has 0. Rounding happens
  // before the appearance is named: 5,370 seconds are 89.5 minutes, become 90, and make a
  // starter's game a full one.
  const minutes = Math.round((computePlayTimes(copy, new Date())[userId] ?? 0) / 60)
  // The empty id for a side without a team keeps both values strings, as the lookup of names and
  // the count of goals expect.
  const [homeTeamId = '', awayTeamId = ''] = sides.map((side) => side?.team?.teamId ?? '')
  const lineup = lineups.find(({ playerPositions }) => playerPositions.some((place) => place.userId === userId))
  const count = (type: string) => actions.filter((action) => action.type === type && action.userId === userId).length
  // The score is counted from the goal actions that carry a team's id rather than read from a
  // stored result, so it changes with the actions.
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

/** A game that belongs to one team. */
const readLegacyGame = ({ id, startDate, game }: ClubEvent, played: LegacyGame, userId: string): CareerGame | null => {
  const player = played.gamePlayers?.lineupPlayers?.find((candidate) => candidate.userId === userId)
  // The pair of team ids is needed because it is spread into the two arguments of describeTeams.
  if (!game?.teamIds || !player || (player.status !== Starter && player.status !== Substitute)) return null
  // The lineup is searched by user id, but goals, cards and minutes refer to the player id, so
  // everything below uses the latter.
  const { playerId, positionId } = player
  const { goals = [], cards = [] } = played.gameEvent ?? {}
  const started = player.status === Starter
  const minutes = computePlayedMinutes(played)[playerId] ?? 0
  const countCards = (type: CardType) =>
    cards.filter((card) => card.playerId === playerId && card.cardColorId === type).length
  // Unlike in readGame, the score is the one stored with each team, with 0 where none is given. An
  // own goal isn't added to its scorer's goals.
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
    positionId: positionId ?? undefined,
    score: { home: played.homeTeam?.score ?? 0, away: played.awayTeam?.score ?? 0 },
    statistics: {
      goals: goals.filter((goal) => goal.playerScorerId === playerId && !goal.isOwnGoal).length,
      assists: goals.filter((goal) => goal.playerAssistingId === playerId).length,
      yellowCards: countCards(CardType.Yellow),
      redCards: countCards(CardType.Red),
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
  describeLegacyGame: (event: ClubEvent) => LegacyGame,
): PlayerCareer => {
  const now = new Date().toISOString()
  // A copy without an end date is compared as now < now, which is false, so it counts as not over.
  // The strict comparison of strings relies on end dates in the same UTC format that toISOString
  // writes.
  const own = copies.filter(
    (copy) => copy.accountSubscriptionId === accountSubscriptionId && (copy.game.event.endDate ?? now) < now,
  )
  const official = own.filter(({ game }) => game.context === GameContext.Official)
  // One event can have a copy in each context. The official copy wins: if event 7 has both, its
  // performance copy is skipped and the game counts once.
  const officialIds = new Set(official.map(({ game }) => game.event.id))
  const others = own.filter(({ game }) => game.context === GameContext.Performance && !officialIds.has(game.event.id))
  const legacy = events.filter(({ type, endDate }) => type === CalendarEventTypes.Game && endDate < now)
  // The order is official games, other copies, then legacy games; nothing sorts them by date. The
  // empty array makes flatMap drop the games for which a reader gave null.
  const games = [
    ...[...official, ...others].flatMap((copy) => readGame(copy, userId) ?? []),
    ...legacy.flatMap((event) => readLegacyGame(event, describeLegacyGame(event), userId) ?? []),
  ]
  // The callback returns a list so that one check fits both one id and two: a team is used if it
  // played at home or away in some game.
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
