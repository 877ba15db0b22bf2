/*
 * Converts trainings between the stored record, the editable form and the input for the API.
 * Opening a training or applying a template yields form values, with a type, team or questionnaire
 * that can't be used replaced. Creating and editing go the other way through
 * computeTrainingToInput; editing adds what must come from the stored training, such as attendance
 * and booking.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { getNextHourDate } from '#/club/events/eventDates'
import type { EventTypeMap } from '#/club/events/eventRecords'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import { convertExercisesToInput } from '#/club/training/convertExercisesToInput'
import type {
  SelectedExercise,
  SelectedPlayersMap,
  TrainingInformations,
  TrainingInput,
  TrainingPlayerMap,
  TrainingSession,
  TrainingStaff,
  TrainingTemplate,
  TrainingUpdateInput,
} from '#/club/training/trainingRecords'
import { AttendanceStatus, TrainingExerciseVisibility } from '#/model/enums'
import { computeDefaultEventStaffSelection, TRAINING_DEFAULT_STAFF_SELECTION } from './eventStaff'
import {
  computeRawBookingToInput,
  convertCommonFields,
  findFirstAllowedTeam,
  keepMinimalDuration,
  readNumber,
} from './sessionInputs'
import { splitTags } from './trainingTags'

type Id = string | null | undefined

/**
 * A missing, unknown or inactive type gives way to the default, which is returned unchecked and
 * may be null.
 */
const chooseType = (type: Id, sessionTypesMap: EventTypeMap, defaultSessionType: Id) =>
  type && sessionTypesMap[type]?.activeInAccount ? type : defaultSessionType

/** The form of a stored training. */
export const computeRawTrainingToInformations = (
  training: TrainingSession,
  sessionTypesMap: EventTypeMap,
  defaultSessionType: Id,
  connectedUserId: Id,
  availableStaff: Pick<TrainingStaff, 'id'>[],
): TrainingInformations => {
  // Fields not named here, such as the id, pass into the form unchanged. The named ones are held
  // back because the form has them in another shape; staff becomes staffSelection and staffIds.
  const { date, duration, questionnaireId, staff, ...others } = training
  // Staff who are no longer available drop out of staffIds, yet still count for the selection: if
  // only the user is available but a second person is stored, it is 'all' and not 'myself'.
  const availableStaffIds = availableStaff.map(({ id }) => id)
  // The spread comes first because the remaining fields still contain the stored type, which
  // chooseType must override.
  return {
    ...others,
    type: chooseType(training.type, sessionTypesMap, defaultSessionType),
    duration: keepMinimalDuration(duration),
    date: new Date(date),
    questionnaireId: questionnaireId || EMPTY_QUESTIONNAIRE,
    ...splitTags(training.tags),
    staffSelection: computeDefaultEventStaffSelection(connectedUserId, availableStaffIds, training),
    staffIds: (staff ?? []).map(({ id }) => id).filter((id) => availableStaffIds.includes(id)),
  }
}

/** Replaces the whole form. */
export const computeTemplateToInformation = (
  template: TrainingTemplate,
  allowedTeamIds: string[],
  questionnaires: AccountQuestionnaire[],
  sessionTypesMap: EventTypeMap,
  defaultSessionType: Id,
  currentDate?: Date | null,
): TrainingInformations => {
  const { type, theme, comment, playerInstructions, rpePost, duration, tags, questionnaireId } = template
  // The team is settled first, since the questionnaire has to belong to it.
  const teamId = findFirstAllowedTeam(template, allowedTeamIds)
  // A template can serve several teams, a questionnaire only one. For a template of A and B with a
  // questionnaire of B, team A gets EMPTY_QUESTIONNAIRE and team B gets the questionnaire, if it
  // is enabled.
  const questionnaire = questionnaires.find(
    (candidate) => candidate.id === questionnaireId && candidate.teamId === teamId && candidate.isEnabled,
  )
  // Fields are listed one by one so that the template's id, teamIds and exercises stay out of the
  // form. Of the earlier entries only a date passed as currentDate survives.
  return {
    type: chooseType(type, sessionTypesMap, defaultSessionType),
    teamId,
    questionnaireId: questionnaire?.id ?? EMPTY_QUESTIONNAIRE,
    date: currentDate ?? getNextHourDate(),
    theme,
    comment,
    playerInstructions,
    rpePost,
    visibleToPlayers: true,
    duration: keepMinimalDuration(duration),
    ...splitTags(tags),
    staffSelection: TRAINING_DEFAULT_STAFF_SELECTION,
    staffIds: [],
  }
}

/**
 * Returns the source's own array and not a copy, so changing it in place would change the
 * training.
 */
export const computeSelectedExercises = (
  source: Pick<TrainingSession, 'exercises'> | null | undefined,
): SelectedExercise[] => source?.exercises ?? []

/**
 * Entries without a playerId are skipped; they would otherwise end up under the key "undefined".
 */
export const computeSelectedPlayersMap = (
  training: Pick<TrainingSession, 'players'> | null | undefined,
): SelectedPlayersMap =>
  Object.fromEntries((training?.players ?? []).flatMap(({ playerId }) => (playerId ? [[playerId, true]] : [])))

/** Who is in the training already keeps attendance and ratings. */
const convertPlayer = (playerId: string, known: TrainingPlayerMap[string]): TrainingInput['players'][number] => {
  if (!known) return { playerId, status: { status: AttendanceStatus.Present } }
  // Picked by name so that other fields of the stored player, such as rating or firstName, are not
  // sent.
  const { status, rpeStaff, comment, duration, ratingStaff } = known
  return { playerId, status, rpeStaff, comment, duration, ratingStaff }
}

/**
 * Serves creation and editing. With the default empty knownPlayersMap, the selected players all
 * start as present. A player is selected by having a key in selectedPlayersMap; the value isn't
 * read.
 */
export const computeTrainingToInput = (
  informations: TrainingInformations,
  selectedPlayersMap: SelectedPlayersMap,
  exercises: SelectedExercise[] | null | undefined,
  invitePlayers: boolean,
  areExercisesVisible: boolean,
  knownPlayersMap: TrainingPlayerMap = {},
): TrainingInput => {
  // The tags are merged below, staffSelection exists only for the form, and a booking in its
  // stored shape is no valid input; editing adds the converted one.
  const { tagIds, temporalTagIds = [], staffSelection, booking, ...others } = informations
  // convertCommonFields follows the spread so that its values replace the raw ones: a typed '45.5'
  // goes out as 45. Without tagIds no temporal tags are sent either. An rpePost that is 0 or
  // unreadable becomes null, and missing exercises stay undefined, which differs from an empty
  // list.
  return {
    ...others,
    ...convertCommonFields(informations),
    players: Object.keys(selectedPlayersMap).map((playerId) => convertPlayer(playerId, knownPlayersMap[playerId])),
    invitePlayers,
    tagIds: tagIds ? [...tagIds, ...temporalTagIds] : [],
    rpePost: readNumber(informations.rpePost) || null,
    exercises: exercises ? convertExercisesToInput(exercises) : undefined,
    exerciseVisibility: areExercisesVisible ? TrainingExerciseVisibility.All : TrainingExerciseVisibility.Coach,
    staffIds: informations.staffIds ?? [],
  }
}

/** `training` was read again just before: what others changed meanwhile stays. */
export const computeTrainingForEdition = (
  informations: TrainingInformations,
  selectedPlayersMap: SelectedPlayersMap,
  exercises: SelectedExercise[] | null | undefined,
  invitePlayers: boolean,
  areExercisesVisible: boolean,
  training: TrainingSession,
  isWithoutBooking: boolean,
): TrainingUpdateInput => {
  const { rpePre, visioUrl, recurrentEventId, visibleToPlayers } = training
  // Stored players are only looked up by id; one who is no longer selected drops out of the input.
  const knownPlayersMap = Object.fromEntries((training.players ?? []).map((player) => [player.playerId, player]))
  // The booking becomes offsets from the stored times: 07:30 to 09:45 around 90 minutes from 08:00
  // gives 30 before and 15 after, even if the form now has another duration. The main theme comes
  // from the stored training too.
  return {
    rpePre,
    visioUrl,
    recurrentEventId,
    visibleToPlayers,
    ...computeTrainingToInput(
      informations,
      selectedPlayersMap,
      exercises,
      invitePlayers,
      areExercisesVisible,
      knownPlayersMap,
    ),
    booking: isWithoutBooking ? null : computeRawBookingToInput(training),
    mainThemeId: training.mainTheme?.taxonomy.taxonomyId,
  }
}
