/*
 * Derives scores from a game's events. One loop keeps two running totals and notes them under each
 * event's id, while the sport decides what an event is worth. Totals are held as own and
 * adversary, and only the label puts them in home and away order. Separately, a football game's
 * team scores can be replaced by a count of its goals.
 */
import { GameEventType, GameSide, SportId } from '#/model/enums'
import type { LegacyGame, ListedGameEvent } from './legacyGameRecords'

type Id = string | null | undefined

export type GameScore = { ownScore: number; advScore: number }
/** By event id, the score once the event has happened. */
export type GameScoreMap = Record<string, GameScore | undefined>

/**
 * TRY_TRANSFORMED is the full worth of a transformed try, not an extra on top of TRY.
 */
export const PointsRugby = { TRY: 5, TRY_TRANSFORMED: 7, KICK: 3 } as const

type ScoringEvent = Pick<ListedGameEvent, 'id' | 'type' | 'teamId' | 'isTransformed' | 'isSuccessful'>

/** Whether the point is the own team's, whoever scored it. */
export const isOwnGoal = ({ teamId }: Pick<ScoringEvent, 'teamId'>, ownTeamId: Id) => teamId === ownTeamId

/**
 * Events have to come in order of play, since each entry is the total so far.
 */
const countScores = (
  events: ScoringEvent[] | null | undefined,
  ownTeamId: Id,
  getPoints: (event: ScoringEvent) => number,
): GameScoreMap => {
  const scores: GameScoreMap = {}
  let [ownScore, advScore] = [0, 0]
  for (const event of events ?? []) {
    if (isOwnGoal(event, ownTeamId)) ownScore += getPoints(event)
    else advScore += getPoints(event)
    // A new object for each event keeps later points from altering earlier entries. Events worth 0
    // get an entry too.
    scores[event.id] = { ownScore, advScore }
  }
  return scores
}

export const computeRugbyGameScoreByEvent = (events: ScoringEvent[] | null | undefined, ownTeamId: Id) =>
  countScores(events, ownTeamId, ({ type, isTransformed, isSuccessful }) => {
    if (type === GameEventType.TRIES) return isTransformed ? PointsRugby.TRY_TRANSFORMED : PointsRugby.TRY
    const isKick = type === GameEventType.DROPS || type === GameEventType.PENALTIES
    return isKick && isSuccessful ? PointsRugby.KICK : 0
  })

export const computeGameScoreByEvent = (
  events: ScoringEvent[] | null | undefined,
  ownTeamId: Id,
  sportId: Id,
): GameScoreMap =>
  sportId === SportId.Rugby
    ? computeRugbyGameScoreByEvent(events, ownTeamId)
    : countScores(events, ownTeamId, ({ type }) => (type === GameEventType.GOALS ? 1 : 0))

/** The home team comes first. */
export const computeScoreLabel = ({ ownScore, advScore }: GameScore, side: GameSide | null | undefined) =>
  side === GameSide.Home ? `${ownScore} - ${advScore}` : `${advScore} - ${ownScore}`

/** A football game's score follows its goals, unless a federation has told it. */
export const withCurrentScore = (game: LegacyGame, sportId: Id): LegacyGame => {
  if (game.officialGameId || sportId !== SportId.Football) return game
  const goals = game.gameEvent?.goals ?? []
  // With no goals and no score but 0, the game is returned as it is, so a missing score does not
  // turn into 0.
  if (goals.length === 0 && !game.homeTeam?.score && !game.awayTeam?.score) return game
  const count = (team: LegacyGame['homeTeam']) => ({
    ...team,
    score: goals.filter(({ teamId }) => teamId === team?.teamId).length,
  })
  return { ...game, homeTeam: count(game.homeTeam), awayTeam: count(game.awayTeam) }
}
