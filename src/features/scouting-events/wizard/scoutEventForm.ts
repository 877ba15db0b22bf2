/*
 * Converts a scouting event between three shapes: the saved record, the flat form that the wizard
 * edits, and the input that is sent on saving. A record, or nothing for a new event, becomes a
 * form first; a new one may then take over data from its game, and convertWizardDataToInput turns
 * the form back. What the form doesn't show, such as further scouts and links, is taken from the
 * record in that last step, so the record has to be passed along. The functions keep no state and
 * don't change their arguments.
 */
import dayjs, { type ConfigType } from 'dayjs'
import { setEventDefaultDate } from '#/club/events/eventDates'
import type { GamePlayer, GameV2 } from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import type { EventAddress } from '#/club/places/placeRecords'
import type { ScoutEvent, TravelInformations } from '#/club/scouting-events/scoutEventRecords'
import { translateUserName } from '#/i18n/labels'
import { PlayersAssignmentMode, ScoutingEvaluationType, ScoutingReportType, ValidationStatus } from '#/model/enums'
import { ScoutingEventType } from '#/model/scoutingEnums'

export type UserMap = Record<string, UserInfo>
export type GamePlayersMap = Record<string, GamePlayer | undefined>

type AddressField =
  'addressStreetName' | 'addressComplement' | 'addressCity' | 'addressZipCode' | 'addressGmapLink' | 'addressCountry'

/** What the wizard's form edits. */
export type ScoutEventWizardData = Record<AddressField, string> &
  TravelInformations &
  Pick<ScoutEvent, 'reportType' | 'level' | 'taskStatus' | 'validationStatus' | 'playersAssignmentMode'> & {
    /**
     * Null when nobody is chosen; convertWizardDataToInput then leaves it out of the list of
     * scouts.
     */
    scoutId: string | null
    title: string
    startDate: Date
    endDate: Date
    /** The place that was picked last in the search for addresses. */
    placeSearch: EventAddress | null
    questionnaireId: string | null
  }

/** What a saved event is made of. */
export type ScoutEventInput = Pick<
  ScoutEvent,
  | 'reportType'
  | 'level'
  | 'taskStatus'
  | 'validationStatus'
  | 'playersAssignmentMode'
  | 'eventLocation'
  | 'travelInformations'
  | 'links'
> & {
  scoutingEventType: ScoutingEventType
  evaluationType: string
  event: { startDate: string }
  title: string
  endDate: string
  scouts: string[]
  observedPlayers: string[]
  questionnaireId: string | null
  /** The generic event of the game. */
  parentId?: string
}

/** In minutes. */
export const DURATION = 120

/**
 * Used both to fill the form from a record and to build the input, so a field that is missing here
 * would be lost in both directions.
 */
const travelFields = [
  'parking',
  'ticketStatus',
  'accommodationStatus',
  'travelStatus',
  'ticketInformations',
  'accommodationInformations',
  'travelInformations',
] as const
const statusFields = ['level', 'taskStatus', 'validationStatus'] as const

/** What has no value is there as undefined, from which a merge of changes tells that it was emptied. */
const pickKnown = <Source extends object, Field extends keyof Source>(
  source: Source | null | undefined,
  fields: readonly Field[],
) => Object.fromEntries(fields.map((field) => [field, source?.[field] || undefined])) as Partial<Pick<Source, Field>>

/**
 * Without an address all fields become empty strings, not undefined, so that spreading the result
 * over a form also clears what stood there.
 */
export const toAddressFields = (address: EventAddress | null | undefined): Record<AddressField, string> => ({
  addressStreetName: address?.address ?? '',
  addressComplement: address?.additionalAddress ?? '',
  addressCity: address?.city ?? '',
  addressZipCode: address?.zipCode ?? '',
  addressGmapLink: address?.mapsLink ?? '',
  addressCountry: address?.country ?? '',
})

/**
 * Counts on across midnight: 23:00 plus 120 minutes is 01:00 on the next day.
 */
const addMinutes = (date: ConfigType, minutes: number) => dayjs(date).add(minutes, 'minute').toDate()

/** The form for an event, or for a new one on the day that the calendar shows. */
export const convertCalendarFixtureToInformation = (
  record: ScoutEvent | null,
  calendarDay: string | null | undefined,
  suggestedTitle?: string | null,
  now = new Date(),
): ScoutEventWizardData => {
  if (record) {
    const { event, scouts, eventLocation, travelInformations, questionnaire, reportType } = record
    return {
      scoutId: scouts?.[0]?.id ?? null,
      title: event.title ?? '',
      startDate: event.startDate ? new Date(event.startDate) : now,
      endDate: event.endDate ? new Date(event.endDate) : addMinutes(now, DURATION),
      reportType,
      placeSearch: null,
      ...toAddressFields(eventLocation),
      questionnaireId: questionnaire?.id ?? null,
      ...pickKnown(record, [...statusFields, 'playersAssignmentMode']),
      ...pickKnown(travelInformations, travelFields),
    }
  }
  const startDate = setEventDefaultDate(calendarDay, 'week', now)
  return {
    scoutId: null,
    title: suggestedTitle ?? '',
    startDate,
    endDate: addMinutes(startDate, DURATION),
    reportType: ScoutingReportType.Stadium,
    placeSearch: null,
    ...toAddressFields(null),
    questionnaireId: null,
    playersAssignmentMode: PlayersAssignmentMode.Custom,
    validationStatus: ValidationStatus.Pending,
  }
}

/** Only who goes to the stadium has a place to go to. */
const getStadiumVisit = (data: ScoutEventWizardData): Pick<ScoutEventInput, 'eventLocation' | 'travelInformations'> =>
  data.reportType === ScoutingReportType.Stadium
    ? {
        eventLocation: {
          address: data.addressStreetName,
          additionalAddress: data.addressComplement,
          city: data.addressCity,
          zipCode: data.addressZipCode,
          mapsLink: data.addressGmapLink,
          country: data.addressCountry,
        },
        travelInformations: pickKnown(data, travelFields),
      }
    : {}

/**
 * The first scout comes from the form and the rest from the record; the Set drops a scout named
 * twice, and flatMap drops a missing id. With A, B and C in the record and B chosen in the form,
 * the list is B, C. Without a parentId the mode becomes Custom, whatever the form holds, and the
 * type is the record's or else Other. Both dates must be valid, since toISOString throws on an
 * invalid one.
 */
export const convertWizardDataToInput = (
  data: ScoutEventWizardData,
  selectedPlayers: UserMap,
  record: ScoutEvent | null,
  parentId?: string | null,
): ScoutEventInput => ({
  scoutingEventType: parentId ? ScoutingEventType.Game : (record?.scoutingEventType ?? ScoutingEventType.Other),
  evaluationType: ScoutingEvaluationType.Player,
  event: { startDate: data.startDate.toISOString() },
  title: data.title,
  endDate: data.endDate.toISOString(),
  reportType: data.reportType,
  // The form shows and changes the first one alone.
  scouts: [...new Set([data.scoutId, ...(record?.scouts ?? []).slice(1).map(({ id }) => id)])].flatMap(
    (id) => id || [],
  ),
  observedPlayers: Object.keys(selectedPlayers),
  questionnaireId: data.questionnaireId || null,
  ...(parentId && { parentId }),
  playersAssignmentMode: (parentId && data.playersAssignmentMode) || PlayersAssignmentMode.Custom,
  ...pickKnown(data, statusFields),
  links: record?.links ?? [],
  ...getStadiumVisit(data),
})

/** A title that somebody has typed stays. */
export const computeGameAssignationLabel = (
  title: string,
  gameTitle: string | null | undefined,
  player: UserInfo | null | undefined,
  suggestedTitle: string | null | undefined,
): string => {
  // A title equal to the suggestion counts as untouched, as does an empty one, and may be
  // replaced.
  if (title && title !== suggestedTitle) return title
  // A missing player or game title is dropped along with its dash; if both are missing, the title
  // stays as it was.
  return [player && translateUserName(player), gameTitle].filter(Boolean).join(' - ') || title
}

type GameAssignmentDefaults = {
  isExisting: boolean
  selectedPlayers: UserMap
  gamePlayers: GamePlayersMap
  /** For whom the wizard was opened. */
  player?: UserInfo | null
  suggestedTitle?: string | null
  preferredMode?: PlayersAssignmentMode | null
}

const findUsualMode = ({ preferredMode, gamePlayers, selectedPlayers }: GameAssignmentDefaults) => {
  if (preferredMode) return preferredMode
  // With 22 players in the game and nobody selected yet the mode is All; one selected player, or a
  // game without players, makes it Custom.
  const isChosenByHand = Object.keys(gamePlayers).length === 0 || Object.keys(selectedPlayers).length > 0
  return isChosenByHand ? PlayersAssignmentMode.Custom : PlayersAssignmentMode.All
}

/** A new assignment takes over where and when the game is played. A past game is watched on video, at any time. */
export const applyGameInformationsToScoutEvent = (
  data: ScoutEventWizardData,
  game: GameV2 | null,
  defaults: GameAssignmentDefaults,
  now = new Date(),
): ScoutEventWizardData => {
  if (!game || defaults.isExisting) return data
  const { title, startDate, endDate } = game.event
  const address = game.info.location?.location
  const isPast = Boolean(startDate) && dayjs(startDate).isBefore(now)
  // The address is taken as a whole, and only while the form has no street, so that the parts of
  // two places don't mix. The dates move only to a game that has a start and isn't past; if it has
  // no end, that is set 120 minutes after the start.
  return {
    ...data,
    ...(!data.addressStreetName && address?.address && toAddressFields(address)),
    title: computeGameAssignationLabel(data.title, title, defaults.player, defaults.suggestedTitle),
    ...(startDate &&
      !isPast && {
        startDate: new Date(startDate),
        endDate: endDate ? new Date(endDate) : addMinutes(startDate, DURATION),
      }),
    playersAssignmentMode: findUsualMode(defaults),
    reportType: isPast ? ScoutingReportType.Video : data.reportType,
  }
}

/** A new end for an event whose start has moved, or null when the end can stay. */
export const onStartDateChangeComputeEnd = (end: Date, start: Date, isLinkedToGame: boolean): Date | null => {
  const usualEnd = dayjs(start).add(2, 'hour')
  // Moving an event from Tuesday 18:00-20:00 to Monday 18:00 leaves its end after the start, so
  // the end stays for an event without a game but becomes Monday 20:00 for one with a game. The
  // day is compared with the usual end and not with the start, because a game from 23:00 ends on
  // the next day. An end equal to the start isn't before it.
  const mustMove = dayjs(end).isBefore(start) || (isLinkedToGame && !dayjs(end).isSame(usualEnd, 'day'))
  return mustMove ? usualEnd.toDate() : null
}
