/*
 * Prepares the events of a game for a list: puts them in order, cuts them into periods with the
 * score at each break, and finds the label of each event. The grouping does no sorting itself and
 * takes periods as they first appear, so it expects events already in order of play. The score map
 * is looked up by event id and holds the score after that event.
 */
import { extractGameEvents, removeStartingLineupFromEvents } from '#/api/helpers/gameEvents'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { GameEventTypeDefinition as Definition, GameEventType } from '#/model/enums'
import type { LegacyGame, ListedGameEvent } from '../legacyGameRecords'
import { type GameScore, type GameScoreMap, isOwnGoal } from '../legacyGameScore'

type Id = string | null | undefined

export type GameEventSection = {
  id: string
  /** Without one the section has no heading. */
  title: string | null
  /**
   * Empty in the closing section, which only carries the final score.
   */
  data: ListedGameEvent[]
  /**
   * The score when the section begins, not when it ends.
   */
  score: GameScore
  isLast?: boolean
}

const noScore: GameScore = { ownScore: 0, advScore: 0 }

/** All events in the order of play. A minute of added time belongs before the same minute of the next period. */
export const listGameEvents = (gameEvent: LegacyGame['gameEvent'], teamId: Id): ListedGameEvent[] =>
  (extractGameEvents(gameEvent, teamId) as ListedGameEvent[]).sort(
    (one, other) => one.minute - other.minute || (one.period ?? 0) - (other.period ?? 0),
  )

/** Events without a period are in no section, but have counted. */
export const computeGameEventByPeriod = (
  events: ListedGameEvent[] | null | undefined,
  scoreMap: GameScoreMap,
): GameEventSection[] => {
  const played = removeStartingLineupFromEvents(events)
  // An event whose id the map lacks counts as 0-0.
  const getScoreAfter = (event?: ListedGameEvent) => scoreMap[event?.id ?? ''] ?? noScore
  // With nothing but starting lineups there is no closing section either.
  if (played.length === 0) return []
  // A Set keeps the order of insertion, so the period of the earliest event comes first.
  const periods = [...new Set(played.map(({ period }) => period))].filter((period) => period !== undefined)
  const groups = periods.map((period) => played.filter((event) => event.period === period))
  // Each period takes the score after the last event of the group before it. If period 1 ends at
  // 1-0, section '2' starts with 1-0 under its end-of-period heading. The closing section looks at
  // the last event played, even one without a period.
  return [
    ...periods.map((period, index) => ({
      id: String(period),
      title: (period ?? 0) > 1 ? translate('game.end_of_period') : null,
      data: groups[index],
      score: getScoreAfter(groups[index - 1]?.at(-1)),
    })),
    { id: 'end', title: translate('game.end_of_game'), data: [], score: getScoreAfter(played.at(-1)), isLast: true },
  ]
}

export const filterGameEventByLineupType = (events: ListedGameEvent[]) =>
  events.filter(({ type }) => type === GameEventType.LINEUPS)

/** The formation that the team had before a change. */
export const findPreviousLineupDefinition = (
  eventId: Id,
  lineupEvents: ListedGameEvent[] | null | undefined,
  teamId: Id,
): ListedGameEvent | null => {
  if (!eventId || !teamId) return null
  // Formations of the other team are dropped first, so that the neighbour in the list is the
  // team's own previous one.
  const ofTeam = (lineupEvents ?? []).filter((event) => event.teamId === teamId)
  // The first formation gives index -1 and an unknown id gives -2. Neither exists in an array, so
  // both end as null.
  return ofTeam[ofTeam.findIndex(({ id }) => id === eventId) - 1] ?? null
}

const labelGoal = (event: ListedGameEvent, ownTeamId: Id) => {
  const name = translateUserName(event.userScorerInfo)
  // The imported isOwnGoal and the flag event.isOwnGoal answer different questions. If the helper
  // says yes, the flag marks an opponent's own goal, and without it the scorer is named. If it
  // says no, the flag marks an own goal by the named player, and without it the goal is the
  // opponent's.
  if (isOwnGoal(event, ownTeamId)) return event.isOwnGoal ? translate('game.opponent_own_goal') : name
  return event.isOwnGoal ? translate('game.own_goal', { name }) : translate('game.opponent_goal')
}

/** What an event is called in the list. */
export const extractEventLabel = (event: ListedGameEvent, ownTeamId: Id): string | null => {
  switch (event.type) {
    case GameEventType.CARDS:
    case GameEventType.DECISIVE_STOPS:
      return translateUserName(event.userInfo)
    case GameEventType.SHOTS:
      return event.typeDefinition === Definition.SHOT_CONCEDED
        ? translate('game.opponent_shot')
        : translateUserName(event.userInfo)
    case GameEventType.LINEUPS:
      return translate(
        event.typeDefinition === Definition.LINEUPS ? 'game.lineup_switch' : 'game.opponent_lineup_switch',
      )
    case GameEventType.SUBSTITUTION:
      return translateUserName(event.userInInfo)
    case GameEventType.GOALS:
      return labelGoal(event, ownTeamId)
    default:
      return null
  }
}
