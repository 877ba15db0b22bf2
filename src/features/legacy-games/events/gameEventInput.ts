/*
 * Converts recorded events into form values and form values into the input to save. The table of
 * fields by definition decides what can be edited: a definition without an entry yields null in
 * both directions. Towards the form the table also picks the fields to copy; towards the input it
 * is only a gate, and the values pass through whole. Fields that follow from the definition are
 * then laid over them, so these win over what the form held.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import { CardType, GameEventTypeDefinition as Definition, SportId } from '#/model/enums'
import type { GameEventInput } from '../LegacyGameContext'
import type { ListedGameEvent } from '../legacyGameRecords'

type Id = string | null | undefined

/** What a form holds of an event. Numbers are as they were typed. */
export type EditableGameEvent = Omit<Partial<ListedGameEvent>, 'minute' | 'period' | 'teamId'> & {
  minute?: number | string | null
  period?: number | string | null
  teamId?: string | null
}

/** The unknown player of the other side. */
const ghostPlayer = 'ghost-player'
/**
 * The last minute that still defaults to period 1.
 */
const firstHalf = 45

/**
 * Partial on purpose: a definition that is not a card looks up undefined.
 */
const cardTypes: { [definition in Definition]?: CardType } = {
  [Definition.RED_CARDS]: CardType.Red,
  [Definition.YELLOW_CARDS]: CardType.Yellow,
  [Definition.GREEN_CARDS]: CardType.Green,
  [Definition.BLUE_CARDS]: CardType.Blue,
  [Definition.WHITE_CARD]: CardType.White,
}
export const retrieveCardTypeFromDefinition = (definition: Definition): CardType | undefined => cardTypes[definition]

/**
 * Kept for every definition. With teamId among them, an edited event can stay with the team it was
 * recorded for.
 */
const commonFields = ['minute', 'period', 'comment', 'teamId']
const cardFields = ['cardColorId', 'playerId', 'cardReasonId', 'captainId']
const goalFields = [
  'playerScorerId',
  'playerAssistingId',
  'isOwnGoal',
  'bodyPartScoredFromId',
  'areaScoreFromId',
  'goalChanceTypeId',
  'goalZoneId',
]
const shotFields = ['playerId', 'onTarget', 'bodyPartShotFromId', 'areaShotFromId', 'chanceTypeId', 'goalZoneId']

/** Those that can be entered, each with what the form keeps of it, shown or not. */
const fieldsByDefinition: { [definition in Definition]?: string[] } = {
  [Definition.RED_CARDS]: cardFields,
  [Definition.YELLOW_CARDS]: cardFields,
  [Definition.GREEN_CARDS]: cardFields,
  [Definition.BLUE_CARDS]: cardFields,
  [Definition.WHITE_CARD]: cardFields,
  [Definition.GOALS]: goalFields,
  [Definition.GOAL_CONCEDED]: goalFields,
  [Definition.SUBSTITUTION]: ['playerInId', 'playerOutId', 'subReasonId', 'captainId'],
  [Definition.DECISIVE_STOPS]: ['playerId'],
  [Definition.OPP_LINEUPS]: ['playerPositions', 'lineupDefinitionId', 'reasonId'],
  [Definition.SHOT]: shotFields,
  [Definition.SHOT_CONCEDED]: shotFields,
}

export const isEditableGameEvent = (definition: Definition | null | undefined): boolean =>
  Boolean(definition && fieldsByDefinition[definition])

/**
 * Null and undefined fields are left out, while 0 and false are kept. The fallbacks made with ??
 * when the input is built rely on such gaps.
 */
export const transformGameEventToEditable = (event: ListedGameEvent | null | undefined): EditableGameEvent | null => {
  const fields = event?.typeDefinition && fieldsByDefinition[event.typeDefinition]
  if (!fields) return null
  const kept = [...commonFields, ...fields].filter((field) => event[field] !== undefined && event[field] !== null)
  return Object.fromEntries(kept.map((field) => [field, event[field]]))
}

/**
 * Typed text becomes a whole number, '12' giving 12. A value that isValidNumber rejects becomes 1,
 * for the minute as well as for the period.
 */
const readNumber = (value: EditableGameEvent['minute']) =>
  isValidNumber(value) ? Number.parseInt(String(value), 10) : 1

/** The fields that depend on who did it. The team is the one that a goal counts for. */
const getOwnFields = (definition: Definition, values: EditableGameEvent, ownTeamId: Id, opponentTeamId: Id) => {
  switch (definition) {
    case Definition.GOALS:
      // Set from the flag each time, whatever teamId the form held, so that ticking or unticking
      // own goal on an existing event moves the goal to the other team.
      return { teamId: values.isOwnGoal ? opponentTeamId : ownTeamId }
    case Definition.GOAL_CONCEDED:
      // The mirror of GOALS: an opponent's own goal counts for the own team. The scorer falls back
      // to the ghost player in both cases.
      return {
        teamId: values.isOwnGoal ? ownTeamId : opponentTeamId,
        playerScorerId: values.playerScorerId ?? ghostPlayer,
      }
    case Definition.SHOT:
      // An untouched switch is undefined, and the strict comparison turns that into false. No
      // teamId is returned here, so the one chosen by the caller stands.
      return { onTarget: values.onTarget === true }
    case Definition.SHOT_CONCEDED:
      return {
        playerId: values.playerId ?? ghostPlayer,
        teamId: opponentTeamId,
        onTarget: values.onTarget === true,
      }
    case Definition.OPP_LINEUPS:
      return { teamId: opponentTeamId, playerPositions: values.playerPositions ?? [] }
    case Definition.SUBSTITUTION:
    case Definition.DECISIVE_STOPS:
      return {}
    // Reached by the five card definitions alone, because the caller has already turned away
    // definitions without fields. A new editable definition needs its own case, or it would be
    // given a cardColorId.
    default:
      return { cardColorId: values.cardColorId ?? cardTypes[definition] }
  }
}

export const transformEditableGameEventsToInput = (
  definition: Definition,
  values: EditableGameEvent | null,
  ownTeamId: Id,
  opponentTeamId: Id,
): GameEventInput | null => {
  if (!values || !isEditableGameEvent(definition)) return null
  // The order of the spreads matters: raw values first, then the parsed numbers and the default
  // team, and last the fields that depend on the definition.
  return {
    ...values,
    minute: readNumber(values.minute),
    period: readNumber(values.period),
    teamId: values.teamId ?? ownTeamId,
    ...getOwnFields(definition, values, ownTeamId, opponentTeamId),
  } as GameEventInput
}

/**
 * For football, 45 gives 1 and 46 gives 2. A missing or unreadable minute fails the comparison and
 * gives 1, as does any other sport.
 */
export const retrieveDefaultPeriodForMinute = (sportId: Id, minute: EditableGameEvent['minute']) =>
  sportId === SportId.Football && Number(minute) > firstHalf ? 2 : 1
