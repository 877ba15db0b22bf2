/*
 * Finds and changes events in a game's lists without altering the game passed in. Updates and
 * removals share one helper that copies the game, its gameEvent and the list concerned, so a
 * comparison by reference sees the change while the other lists are reused. The formation lookup
 * only reads.
 */
import type { GameEventType, LineupType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

export type LegacyGameEvent = {
  id: string
  teamId?: string | null
  minute?: number | null
  type?: string | null
  lineupDefinitionId?: string | null
  [field: string]: unknown
}
/** The events of a game that belongs to one team, one list for each type. */
export type GameWithEvents = { gameEvent?: { [Type in GameEventType]?: LegacyGameEvent[] | null } | null }

const changeEvents = <Game extends Maybe<GameWithEvents>>(
  game: Game,
  type: Maybe<GameEventType>,
  change: (events: LegacyGameEvent[]) => LegacyGameEvent[],
): Game => {
  // An empty list still counts and can take its first event. Without a type, game or list the very
  // same game comes back.
  const events = type && game?.gameEvent?.[type]
  return events ? { ...game, gameEvent: { ...game?.gameEvent, [type]: change(events) } } : game
}

export const computeGameAfterGameEventsUpdate = <Game extends Maybe<GameWithEvents>>(
  game: Game,
  type: Maybe<GameEventType>,
  event: Maybe<LegacyGameEvent>,
): Game => {
  if (!event) return game
  // A known id is replaced where it stands; a new event goes to the end, whatever its minute.
  return changeEvents(game, type, (events) =>
    events.some(({ id }) => id === event.id)
      ? events.map((known) => (known.id === event.id ? event : known))
      : [...events, event],
  )
}

export const computeGameAfterGameEventsRemoved = <Game extends Maybe<GameWithEvents>>(
  game: Game,
  type: Maybe<GameEventType>,
  eventId: Maybe<string>,
): Game => changeEvents(game, type, (events) => events.filter(({ id }) => id !== eventId))

/** The formation with which the team began. */
export const extractFirstGameLineupDefinitionEvent = (
  game: Maybe<GameWithEvents>,
  teamId: Maybe<string>,
  lineupType?: LineupType,
): LegacyGameEvent | undefined =>
  game?.gameEvent?.lineups?.find(
    (event) => event.teamId === teamId && event.minute === 0 && (!lineupType || event.type === lineupType),
  )
