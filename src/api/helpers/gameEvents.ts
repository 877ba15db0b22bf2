/*
 * Turns the lists of events of a game, one per family, into a single timeline seen from one team.
 * `families` holds what is known of each family, and `typesByDefinition` is derived from it and
 * from the card colours for the way back. `extractGameEvents` is the main path: it drops unknown
 * lists, names each event through `defineEvent` and sorts by minute. The helpers at the end work
 * on the `type` it sets.
 */
import { translate } from '#/i18n/toolkit'
import { CardType, GameEventTypeDefinition as Definition, GameEventInputKey, GameEventType } from '#/model/enums'

type Text = string | null | undefined
/**
 * `type` in a raw lineup event is the kind of lineup; `extractGameEvents` moves it to `lineupType`
 * and puts the family in its place.
 */
export type GameEventRecord = {
  id?: string
  minute: number
  teamId?: string
  type?: string
  cardColorId?: string
  isOwnGoal?: boolean
  [field: string]: unknown
}
/**
 * The keys are values of `GameEventType`; lists under other keys are ignored.
 */
export type GameEventLists = Readonly<Record<string, GameEventRecord[] | null | undefined>>
export type LegacyGameEvent = GameEventRecord & {
  type: GameEventType
  typeDefinition: Definition | null
  lineupType?: string
}

const cardDefinitions: Record<string, Definition | undefined> = {
  [CardType.Yellow]: Definition.YELLOW_CARDS,
  [CardType.Red]: Definition.RED_CARDS,
  [CardType.Green]: Definition.GREEN_CARDS,
  [CardType.White]: Definition.WHITE_CARD,
  [CardType.Blue]: Definition.BLUE_CARDS,
}
export const findCardsEventTypeFromCardColor = (cardColorId: Text): Definition | null =>
  cardDefinitions[cardColorId ?? ''] ?? null

/** Whether the goal counts for the team: its own goals don't, the other side's own goals do. */
export const isOwnGoalComputed = (goal: Pick<GameEventRecord, 'teamId' | 'isOwnGoal'>, teamId: Text): boolean =>
  (goal.teamId === teamId) !== Boolean(goal.isOwnGoal)

/**
 * `own` is null for cards, whose colour decides. Without `others`, both sides share the `own`
 * definition.
 */
type Family = { inputKey: GameEventInputKey; own: Definition | null; others?: Definition }

/** Each family of events: its path segment, and its definition seen from the own and from the other side. */
const families: Record<GameEventType, Family> = {
  [GameEventType.CARDS]: { inputKey: GameEventInputKey.CARDS, own: null },
  [GameEventType.GOALS]: { inputKey: GameEventInputKey.GOALS, own: Definition.GOALS, others: Definition.GOAL_CONCEDED },
  [GameEventType.SUBSTITUTION]: { inputKey: GameEventInputKey.SUBSTITUTION, own: Definition.SUBSTITUTION },
  [GameEventType.DECISIVE_STOPS]: { inputKey: GameEventInputKey.DECISIVE_STOPS, own: Definition.DECISIVE_STOPS },
  [GameEventType.LINEUPS]: {
    inputKey: GameEventInputKey.LINEUPS,
    own: Definition.LINEUPS,
    others: Definition.OPP_LINEUPS,
  },
  [GameEventType.FAULTS]: { inputKey: GameEventInputKey.FAULTS, own: Definition.FAULT },
  [GameEventType.TRIES]: { inputKey: GameEventInputKey.TRIES, own: Definition.TRY, others: Definition.TRY_CONCEDED },
  [GameEventType.DROPS]: { inputKey: GameEventInputKey.DROPS, own: Definition.DROP, others: Definition.DROP_CONCEDED },
  [GameEventType.PENALTIES]: {
    inputKey: GameEventInputKey.PENALTIES,
    own: Definition.PENALTY,
    others: Definition.PENALTY_CONCEDED,
  },
  [GameEventType.EXCLUSIONS]: { inputKey: GameEventInputKey.EXCLUSIONS, own: Definition.EXCLUSIONS },
  [GameEventType.SHOTS]: { inputKey: GameEventInputKey.SHOTS, own: Definition.SHOT, others: Definition.SHOT_CONCEDED },
}
/**
 * `Object.hasOwn` keeps a text such as "constructor" from finding an inherited member.
 */
const familyOf = (type: Text): Family | undefined =>
  Object.hasOwn(families, type ?? '') ? families[type as GameEventType] : undefined

/**
 * Both sides of a family lead back to the same type, and each card colour leads to CARDS. A new
 * colour or family needs an entry in the tables above only.
 */
const typesByDefinition = new Map<string, GameEventType>([
  ...Object.values(cardDefinitions).flatMap((card) => (card ? [[card, GameEventType.CARDS] as const] : [])),
  ...Object.entries(families).flatMap(([type, { own, others }]) =>
    [own, others].flatMap((definition) => (definition ? [[definition, type as GameEventType] as const] : [])),
  ),
])

export const transformGameEventKeyToInputKey = (type: Text): GameEventInputKey | null =>
  familyOf(type)?.inputKey ?? null

export const findGameEventTypeFromGameEventDef = (definition: Text): GameEventType | null =>
  typesByDefinition.get(definition ?? '') ?? null

/**
 * An unknown definition gives null and is never looked up as a translation key.
 */
export const translateGameEventDefinition = (definition: Text): string | null =>
  typesByDefinition.has(definition ?? '') ? translate(`game.definitions.${definition}`) : null

const defineEvent = (type: GameEventType, event: GameEventRecord, teamId: Text): Definition | null => {
  if (type === GameEventType.CARDS) return findCardsEventTypeFromCardColor(event.cardColorId)
  const { own, others } = families[type]
  // For team A, an own goal by B gives GOALS and an own goal by A gives GOAL_CONCEDED. Other
  // families go by `teamId` alone.
  const isOwn = type === GameEventType.GOALS ? isOwnGoalComputed(event, teamId) : event.teamId === teamId
  return isOwn ? own : (others ?? own)
}

/** The events of a game in one list, by rising minute, named as the given team sees them. */
export const extractGameEvents = (gameEvent: GameEventLists | null | undefined, teamId: Text): LegacyGameEvent[] =>
  Object.entries(gameEvent ?? {})
    .flatMap(([key, events]) => {
      if (!familyOf(key) || !events) return []
      const type = key as GameEventType
      // `type` has to follow the spread of the event, or a raw `type` would replace the family.
      // The sort below is stable, so events of the same minute keep the order of their lists.
      return events.map((event) => ({
        ...event,
        ...(type === GameEventType.LINEUPS && { lineupType: event.type }),
        type,
        typeDefinition: defineEvent(type, event, teamId),
      }))
    })
    .sort((a, b) => a.minute - b.minute)

/**
 * Goes by family, so conceded goals and tries count as well.
 */
const scoringTypes: string[] = [GameEventType.GOALS, GameEventType.TRIES, GameEventType.DROPS, GameEventType.PENALTIES]
export const isGoalEventType = (event: { type?: string }) => scoringTypes.includes(event.type ?? '')

/**
 * Lineup events after minute 0 stay in the list.
 */
export const removeStartingLineupFromEvents = <Event extends { type?: string; minute: number }>(
  events: Event[] | null | undefined,
): Event[] => (events ?? []).filter(({ type, minute }) => type !== GameEventType.LINEUPS || minute !== 0)
