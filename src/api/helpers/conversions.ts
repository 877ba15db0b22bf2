/*
 * Converts typed numbers and playing times, and prepares the input and results of game and
 * calendar searches. Two readings of text exist side by side: `leadingWholeNumber` takes the
 * digits at the start and ignores the rest, while `wholeDecimal` wants the entire text to be a
 * number. The game helpers leave their arguments unchanged.
 */
import { CalendarEventTypes, FullTextUnifiedDataType, GameContext, type GameLookup } from '#/model/enums'

type Numeric = number | string | null | undefined

/**
 * "12.7 kg" gives 12 and "-5" gives -5; ".5", an empty text and NaN give undefined.
 */
const leadingWholeNumber = (value: Numeric): number | undefined => {
  const digits = /^\s*[+-]?\d+/.exec(String(value ?? ''))
  return digits ? Number(digits[0]) : undefined
}

export const isValidNumber = (value: Numeric): value is number | string => leadingWholeNumber(value) !== undefined
export const isStringValidNumber = (text: string): boolean => isValidNumber(text)

/** Typed text becomes its leading whole number; a number stays as it is. */
export const convertStringToNumber = <Fallback extends number | undefined = undefined>(
  value: Numeric,
  fallback?: Fallback,
) => {
  // A missing value gives the fallback, even undefined; only text without leading digits goes on
  // to 0.
  if (value === null || value === undefined) return fallback
  return typeof value === 'number' ? value : (leadingWholeNumber(value) ?? fallback ?? 0)
}

/**
 * "12.5" gives 12.5 and "12 min" gives null. The pattern also keeps out "0x10", which `Number`
 * would read as 16, and the finite check keeps out "1e999".
 */
const wholeDecimal = (value: Numeric): number | null => {
  if (!isValidNumber(value)) return null
  const isDecimal = typeof value === 'number' || /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i.test(value)
  return isDecimal && Number.isFinite(Number(value)) ? Number(value) : null
}

export const convertMinutesToSeconds = (minutes: Numeric): number | null => {
  const value = wholeDecimal(minutes)
  // 1.5 minutes give 90; parts of a second are cut off.
  return value === null ? null : Math.floor(value * 60)
}

/** Without the flag, minutes and seconds are written as one number: 125 s gives 2.05. */
export const convertSecondsToMinutes = (seconds: Numeric, wholeMinutes = false): number | null => {
  const value = wholeDecimal(seconds)
  if (value === null) return null
  const minutes = Math.floor(value / 60)
  return wholeMinutes ? minutes : minutes + (value % 60) / 100
}

export const roundNumber = (value: number, decimals = 2): number => {
  const factor = 10 ** decimals
  // 3.14159 becomes 314.159, then 314, then 3.14.
  return Math.round(value * factor) / factor
}

/** How many decimals a slider's step has. */
export const convertStepToPrecision = (step: Numeric): number =>
  String(step ?? '')
    .replace(',', '.')
    .split('.')[1]?.length ?? 0

/**
 * Both ends can come up, given whole numbers: 1 and 3 scale to a value from 1 up to but not
 * including 4, which is then cut to 1, 2 or 3.
 */
export const randomIntFromInterval = (min: number, max: number): number =>
  Math.floor(Math.random() * (max - min + 1) + min)

/**
 * A type that is not listed adds no filter, so the search then covers official games regardless of
 * who plays.
 */
const entityFilters: Record<string, ((id: string) => object) | undefined> = {
  [FullTextUnifiedDataType.Player]: (id) => ({ participatingUserId: id }),
  [FullTextUnifiedDataType.Team]: (id) => ({ participatingTeamIds: [id] }),
  [FullTextUnifiedDataType.Competition]: (id) => ({ competitionIds: [id] }),
  [FullTextUnifiedDataType.CompetitionV2]: (id) => ({ competitionIds: [id] }),
}

/** The search for the official games of one player, team or competition. */
export const computeSearchGamesInput = (
  entityId: string,
  entityType: FullTextUnifiedDataType,
  lookup: GameLookup,
  limit?: number | null,
  refDate: string = new Date().toISOString(),
) => ({
  contexts: [GameContext.Official],
  dateFilters: { limit: { lookup, refDate, limit: isValidNumber(limit) ? limit : 10 } },
  ...entityFilters[entityType]?.(entityId),
})

/** A game found once per context is kept once, as its official copy. */
export const filterMultiContextGames = <Game extends { context?: string; contexts?: string[] | null }>(
  games: Game[] | null | undefined,
): Game[] =>
  (games ?? []).filter(
    ({ context, contexts }) =>
      !contexts || contexts.length < 2 || !contexts.includes(GameContext.Official) || context === GameContext.Official,
  )

export type CalendarAccess = { calendar: { types: readonly string[] } }

/** Who asks for games also gets the context-based ones, where the calendar shows both. */
export const fillEventTypesForGameCases = (
  eventTypes: string[] | null | undefined,
  access: CalendarAccess,
): string[] => {
  const types = eventTypes ?? []
  const { Game, GameV2 } = CalendarEventTypes
  const showsBoth = access.calendar.types.includes(Game) && access.calendar.types.includes(GameV2)
  // The list is extended as a copy, so the caller's array stays as it was.
  return showsBoth && types.includes(Game) && !types.includes(GameV2) ? [...types, GameV2] : types
}

/**
 * The result has an array of event types even where the input had null or none.
 */
export const computeCalendarInputForGameCases = <Input extends { eventTypes?: string[] | null }>(
  input: Input,
  access: CalendarAccess,
) => ({ ...input, eventTypes: fillEventTypesForGameCases(input.eventTypes, access) })
