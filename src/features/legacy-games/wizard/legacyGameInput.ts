/*
 * Converts between the game as stored, the form as typed and the input that the API takes. A new
 * form comes from createGameForm and an edited one from convertGameToGameWizardInfo; both end in
 * convertGameWizardInfoToInput, which adds to the form's values what only the stored game knows.
 * The functions are pure apart from the current time used for a new form, so the store can convert
 * the same game several times and compare the results.
 */
import dayjs from 'dayjs'
import { extractBookingOffsets } from '#/club/events/eventDates'
import { GameSide } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { extractFirstGameLineupDefinitionEvent } from '../legacyGameEvents'
import type { LegacyGame } from '../legacyGameRecords'

type Id = Maybe<string>

/** The form. Numbers are as they were typed. */
export type LegacyGameForm = {
  teamId: string | null
  date: string
  side: GameSide
  adversaryTeamName: string
  competitionId: string | null
  questionnaireId: string | null
  adversaryLineupDefinitionId: string | null
  /**
   * Empty means that nothing was entered, which lets the store still propose a duration.
   */
  duration: string
  effectivePlayTime: string
  refereeName: string | null
  weatherId: string | null
  comment: string
  playerInstructions: string
  locationName: string
  pitchSurfaceId: string | null | undefined
  visibleToPlayers: boolean
}

const defaultDuration = 90

/**
 * The duration stays empty rather than 90, so that a team's own default can fill it later. The 90
 * comes in only when the form is converted.
 */
export const createGameForm = (pitchSurfaceId: string | null, now = new Date()): LegacyGameForm => ({
  teamId: null,
  date: now.toISOString(),
  side: GameSide.Home,
  adversaryTeamName: '',
  competitionId: null,
  questionnaireId: null,
  adversaryLineupDefinitionId: null,
  duration: '',
  effectivePlayTime: '',
  refereeName: '',
  weatherId: null,
  comment: '',
  playerInstructions: '',
  locationName: '',
  pitchSurfaceId,
  visibleToPlayers: true,
})

/**
 * Gives the side that isn't the team's. When the home team is another one, it is taken for the
 * adversary without a look at the away team.
 */
const findAdversary = ({ homeTeam, awayTeam }: LegacyGame, teamId: Id) =>
  homeTeam?.teamId === teamId ? awayTeam : homeTeam

/** The form is the same for all sports. */
export const convertGameToGameWizardInfo = (_sportId: Id, game: LegacyGame, teamId: string): LegacyGameForm => {
  const adversary = findAdversary(game, teamId)
  // Absent texts become empty strings for the inputs, and absent choices mostly null. A duration
  // or play time of 0 counts as not entered and shows as empty.
  return {
    teamId,
    date: game.date ?? '',
    side: game.homeTeam?.teamId === teamId ? GameSide.Home : GameSide.Away,
    adversaryTeamName: adversary?.teamName ?? '',
    competitionId: game.competition?.id ?? null,
    questionnaireId: game.questionnaire?.questionnaireId ?? null,
    adversaryLineupDefinitionId:
      extractFirstGameLineupDefinitionEvent(game, adversary?.teamId)?.lineupDefinitionId ?? null,
    duration: game.duration ? String(game.duration) : '',
    effectivePlayTime: game.effectivePlayTime ? String(game.effectivePlayTime) : '',
    refereeName: game.refereeName ?? null,
    weatherId: game.weatherId ?? null,
    comment: game.comment ?? '',
    playerInstructions: game.playerInstructions ?? '',
    locationName: game.location?.location ?? '',
    pitchSurfaceId: game.pitchSurface?.pitchSurfaceId,
    visibleToPlayers: game.visibleToPlayers ?? true,
  }
}

/**
 * Reads the leading whole number: '60' gives 60, '45.5' gives 45, and '' gives undefined instead
 * of NaN, so that callers can fall back with ??.
 */
const readNumber = (text: string): Maybe<number> => {
  const number = Number.parseInt(text, 10)
  return Number.isNaN(number) ? undefined : number
}

export type GameAccount = { sportId: string | null; seasonId: string | null; accountSubscriptionId: string | null }

/**
 * The part that new and edited games share. The date must be valid, since toISOString throws on
 * one that isn't. A typed '0' stays 0, because ?? replaces only a missing number with the default.
 */
const convertForm = (form: LegacyGameForm, account: GameAccount) => ({
  ...account,
  side: form.side,
  date: dayjs(form.date).toISOString(),
  competitionId: form.competitionId,
  visibleToPlayers: form.visibleToPlayers ?? true,
  duration: readNumber(form.duration) ?? defaultDuration,
  effectivePlayTime: readNumber(form.effectivePlayTime),
  pitchSurfaceId: form.pitchSurfaceId,
  questionnaireId: form.questionnaireId,
  comment: form.comment,
  playerInstructions: form.playerInstructions,
  refereeName: form.refereeName,
  weatherId: form.weatherId,
})

type Booking = ReturnType<typeof extractBookingOffsets> & { locationIds: string[] }

/**
 * Derived from convertForm, so a field added there reaches the input's type by itself. The
 * optional parts are those taken from a stored game.
 */
export type LegacyGameInput = ReturnType<typeof convertForm> & {
  adversaryTeam: { teamId?: string; teamName: string }
  location: { location: string; stadium?: unknown; stadiumAddress?: unknown; booking?: Booking }
} & Partial<Pick<LegacyGame, 'postGameSummary' | 'volleyballRules' | 'numberOfSequences'>> & {
    surfacePaceTypeId?: string | null
    adversaryNegativePoints?: unknown
    adversaryPositivePoints?: unknown
  }

/** What the form doesn't show of a stored game is sent back as it is. Its places stay booked for as long around it. */
export const convertGameWizardInfoToInput = (
  form: LegacyGameForm,
  account: GameAccount,
  stored: LegacyGame | null,
  removeBooking = false,
): LegacyGameInput => {
  // A new game needs only the adversary's name and the place beyond this. It has no team id for
  // the adversary and no booking yet.
  const input = convertForm(form, account)
  if (!stored) {
    return {
      ...input,
      adversaryTeam: { teamName: form.adversaryTeamName },
      location: { location: form.locationName },
    }
  }
  const { location, adversaryPoints } = stored
  // Both a removed and an absent booking end as undefined, which JSON leaves out of the request.
  const booking = removeBooking ? null : location?.booking
  // The keys after the spread replace those of the input, so the order matters. The booking's
  // offsets are measured on the stored date and duration, not on the form's: booked from 12:30 to
  // 14:45 around a game from 13:00 to 14:30, it keeps 30 minutes before and 15 after, wherever the
  // game moves.
  return {
    ...input,
    adversaryTeam: { teamId: findAdversary(stored, form.teamId)?.teamId, teamName: form.adversaryTeamName },
    location: {
      location: form.locationName,
      stadium: location?.stadium,
      stadiumAddress: location?.stadiumAddress,
      booking: booking
        ? {
            ...extractBookingOffsets(stored.date, stored.duration, booking),
            locationIds: booking.locationIds ?? [],
          }
        : undefined,
    },
    visibleToPlayers: form.visibleToPlayers ?? stored.visibleToPlayers,
    // The back end might keep one that is left out.
    effectivePlayTime: input.effectivePlayTime ?? null,
    surfacePaceTypeId: stored.pitchSurface?.surfacePaceTypeId,
    postGameSummary: stored.postGameSummary,
    volleyballRules: stored.volleyballRules,
    numberOfSequences: stored.numberOfSequences,
    adversaryNegativePoints: adversaryPoints?.adversaryNegativePoints,
    adversaryPositivePoints: adversaryPoints?.adversaryPositivePoints,
  }
}

/**
 * No formation gives null, which the store takes as a wish to have no such event. Otherwise the
 * event sits at minute 0 of period 1, as the adversary's starting formation.
 */
export const buildAdversaryLineupEvent = (lineupDefinitionId: Id, teamId: Id) =>
  lineupDefinitionId ? { type: null, lineupDefinitionId, minute: 0, period: 1, teamId, playerPositions: [] } : null

/** That of the last own team which has one. */
export const getGameDefaultDuration = (
  teamIds: string[],
  teamsMap: Record<string, { gameDuration?: number | null } | undefined>,
): number | null => teamIds.map((teamId) => teamsMap[teamId]?.gameDuration).findLast(Boolean) ?? null
