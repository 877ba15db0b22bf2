/*
 * Translates between a game as it is loaded and the flat data of its form, in both directions.
 * convertGameOutputToFormData fills each missing value with an empty one or a default, so the same
 * form serves new and saved games. convertFormDataToGameInput builds the body to send from the
 * form, the game before the change and the selection kept outside the form. The form holds a start
 * and a length in minutes, so the end is worked out from them on the way back.
 */
import dayjs from 'dayjs'
import { defaultSportGameV2Duration } from '#/api/helpers/games'
import { type Booking, findDiffBetweenDates, getNextHourDate, setMinutesToDate } from '#/club/events/eventDates'
import type { GameTeamInfo, GameV2 } from '#/club/games/gameRecords'
import type { CompetitionSelection } from '#/club/games/gameSelections'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import { GameContext, type SportId } from '#/model/enums'

type Id = string | null | undefined

export type GameAddress = {
  address: string
  additionalAddress: string
  city: string
  zipCode: string
  mapsLink: string
  country: string
}

export type GameFormData = GameAddress & {
  start: Date
  /** In minutes. */
  duration: number
  competitionId?: Id
  pitchSurfaceId?: Id
  weatherId?: Id
  comment?: string
  playerInstructions?: string
  staffInstructions?: string
  homeTeamId?: Id
  awayTeamId?: Id
  owningTeamId?: Id
  questionnaireId?: Id
  refereeName?: string
  stadium?: string
  /** Absent for somebody who may create games in no context. */
  context?: GameContext
  placeSearch?: unknown
}

/** What the form itself doesn't hold. */
export type GameFormSelection = {
  /** The teams whose games of the context the user may manage. */
  hptTeamIds: string[]
  seasonId: string | null
  sportId: SportId | null
  homeTeam?: GameTeamInfo | null
  awayTeam?: GameTeamInfo | null
  competition?: CompetitionSelection | null
}

/** What only the form reads of a game. */
type EditedGame = GameV2 & {
  comment?: string | null
  playerInstructions?: string | null
  staffInstructions?: string | null
  booking?: (Booking & { bookingId?: string | null }) | null
  info: GameV2['info'] & {
    refereeName?: string | null
    stadium?: string | null
    location?: { location?: { [Field in keyof GameAddress]?: string | null } | null } | null
  }
}

/**
 * Drives both the copying of an address and the test for an empty one. A field added to
 * GameAddress must be added here too, as the cast in pickAddress would hide that it is missing.
 */
const addressFields = ['address', 'additionalAddress', 'city', 'zipCode', 'mapsLink', 'country'] as const

const pickAddress = (source: { [Field in keyof GameAddress]?: string | null } | null | undefined) =>
  Object.fromEntries(addressFields.map((field) => [field, source?.[field] || ''])) as GameAddress

/**
 * Counts complete minutes, so 13:00:00 to 14:59:59 gives 119. Dates in the wrong order still give
 * a positive length, and without both dates it is 90.
 */
const getDuration = (startDate: Id, endDate: Id) =>
  startDate && endDate ? Math.abs(dayjs(endDate).diff(startDate, 'minute')) : 90

export const convertGameOutputToFormData = (
  sportId: Id,
  game: GameV2 | null | undefined,
  context?: GameContext,
  defaultStart?: Date | null,
): GameFormData => {
  // Without a game everything here is undefined, and the missing event then marks the game as new.
  const { event, info, teams, ...edited } = (game ?? {}) as Partial<EditedGame>
  const common = {
    ...pickAddress(info?.location?.location),
    pitchSurfaceId: info?.pitchSurfaceId ?? null,
    weatherId: info?.weatherId ?? null,
    comment: edited.comment || '',
    playerInstructions: edited.playerInstructions || '',
    staffInstructions: edited.staffInstructions || '',
    homeTeamId: teams?.home?.team?.teamId ?? null,
    awayTeamId: teams?.away?.team?.teamId ?? null,
    owningTeamId: edited.owningTeam?.teamId ?? null,
    questionnaireId: edited.questionnaireId ?? null,
    refereeName: info?.refereeName || '',
    stadium: info?.stadium || '',
    placeSearch: null,
  }
  if (!event) {
    return {
      ...common,
      start: defaultStart ?? getNextHourDate(),
      duration: defaultSportGameV2Duration(sportId),
      context,
    }
  }
  // competitionId takes the id of a competition or else of a competition type. Which of the two it
  // is can't be seen from the form, so the way back relies on the selection.
  return {
    ...common,
    start: event.startDate ? new Date(event.startDate) : getNextHourDate(),
    duration: getDuration(event.startDate, event.endDate),
    competitionId: edited.competition?.id ?? edited.competitionType?.id,
    context: edited.context ?? context,
  }
}

/**
 * Finds the team that the game is kept for; without one, hptGameData is sent as null.
 */
const findOwningTeamId = (form: GameFormData, game: GameV2 | null | undefined, hptTeamIds: string[]) => {
  switch (form.context) {
    case GameContext.Analysis:
      return form.owningTeamId
    case GameContext.Performance:
      // The choice in the form comes first, then the team of the saved game, then the first
      // managed team that plays. With guest and own managed and both playing, guest is taken
      // because it stands first.
      return (
        form.owningTeamId ??
        game?.owningTeam?.teamId ??
        hptTeamIds.find((teamId) => teamId === form.homeTeamId || teamId === form.awayTeamId)
      )
    default:
      return null
  }
}

/** The rooms and pitches of a game stay booked as long before and after it as they were. */
const convertBooking = ({ event, booking }: EditedGame, duration: number) => {
  if (!booking?.bookingId) return null
  // For a game at 13:00 lasting 90 minutes and a booking from 12:30 to 14:45, the offsets are 30
  // and 15.
  return {
    offsetBeforeInMin: findDiffBetweenDates(event.startDate, booking.startDate),
    offsetAfterInMin: findDiffBetweenDates(setMinutesToDate(event.startDate, duration), booking.endDate),
    locationIds: booking.locationIds,
    bookingId: booking.bookingId,
  }
}

/** The body that creates a game, or changes the given one. */
export const convertFormDataToGameInput = (
  form: GameFormData,
  game: GameV2 | null | undefined,
  { hptTeamIds, seasonId, sportId, homeTeam, awayTeam, competition }: GameFormSelection,
) => {
  // The instructions are sent as empty texts in other contexts, even if the form still holds some.
  const isPerformance = form.context === GameContext.Performance
  // A scouting game gets its questionnaire elsewhere.
  const sendsQuestionnaire = form.context !== GameContext.Scouting || Boolean(game?.questionnaireId)
  // The entry for no questionnaire is a value of the form only and is sent as null. A scouting
  // game sends the field only if the saved game already has a questionnaire.
  const questionnaireId = form.questionnaireId === EMPTY_QUESTIONNAIRE ? null : form.questionnaireId
  const owningTeamId = findOwningTeamId(form, game, hptTeamIds)
  const location = pickAddress(form)
  // An invalid start makes toISOString throw, so no body is built from it. The competition goes
  // into one of two fields and the other stays undefined. An address counts as given as soon as
  // one of its fields is filled.
  return {
    commonGameData: {
      start: form.start.toISOString(),
      end: setMinutesToDate(form.start, form.duration),
      title: `${homeTeam?.name ?? ''} - ${awayTeam?.name ?? ''}`,
      seasonId,
      sportId,
      stadium: form.stadium,
      playerInstructions: isPerformance ? form.playerInstructions : '',
      staffInstructions: isPerformance ? form.staffInstructions : '',
      competitionId: competition?.isCompetitionType ? undefined : competition?.id,
      competitionTypeId: competition?.isCompetitionType ? competition.id : undefined,
      weatherId: form.weatherId,
      comment: form.comment,
      pitchSurfaceId: form.pitchSurfaceId,
      refereeName: form.refereeName,
      homeTeamId: form.homeTeamId,
      awayTeamId: form.awayTeamId,
      ...(sendsQuestionnaire && { questionnaireId }),
    },
    hptGameData: owningTeamId ? { owningTeamId } : null,
    location: addressFields.some((field) => location[field]) ? location : null,
    booking: game ? convertBooking(game, form.duration) : null,
  }
}
