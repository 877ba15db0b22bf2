/*
 * Converts player sessions between three shapes: the stored session or template, the form, and the
 * input for creating or updating. Tags and staff are blanked on the way into the form, and the
 * tags are put back from the source on the way out. Whoever builds an input must therefore pass
 * the template or the stored session along, or its exercises, tags and main theme are sent empty.
 */
import type { EventTypesState } from '#/club/events/EventTypesContext'
import { getNextHourDate } from '#/club/events/eventDates'
import type { EventTypeMap } from '#/club/events/eventRecords'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import { convertExercisesToInput } from '#/club/training/convertExercisesToInput'
import type {
  PlayerSessionInput,
  PlayerSessionUpdateInput,
  TrainingInformations,
  TrainingSession,
  TrainingTemplate,
} from '#/club/training/trainingRecords'
import { AttendanceStatus } from '#/model/enums'
import { TRAINING_DEFAULT_STAFF_SELECTION } from './eventStaff'
import {
  computeRawBookingToInput,
  convertCommonFields,
  findFirstAllowedTeam,
  keepMinimalDuration,
} from './sessionInputs'
import { getTagIds } from './trainingTags'

type Id = string | null | undefined
type TypesByAccount = EventTypesState['playerSessionTypesAccountMap']

/** Neither tags nor staff are entered for a player session. */
const withoutChoices = {
  tagIds: [],
  temporalTagIds: [],
  staffIds: [],
  staffSelection: TRAINING_DEFAULT_STAFF_SELECTION,
}
const present = { status: AttendanceStatus.Present }

/**
 * Null stands both for a missing account and for types that are not loaded yet.
 */
export const retrieveAccountPlayerSessionTypeMap = (accountSubscriptionId: Id, types: TypesByAccount) =>
  types[accountSubscriptionId ?? '']?.sessionTypesMap ?? null

const individual = 'individual'

/**
 * There is a default only where the account has 'individual' active, otherwise the result is null.
 */
export const retrieveDefaultAccountPlayerSessionType = (accountSubscriptionId: Id, types: TypesByAccount) =>
  retrieveAccountPlayerSessionTypeMap(accountSubscriptionId, types)?.[individual]?.activeInAccount ? individual : null

/** The form of a stored player session. */
export const computeRawPlayerSessionToInformations = (
  session: TrainingSession,
  sessionTypesMap: EventTypeMap | null | undefined,
  defaultSessionType: Id,
): TrainingInformations => {
  // The four named fields are converted below, all others pass through. The blank choices are
  // spread after them and so win over stored tags and staff. A stored 'gym' that is no longer
  // active becomes the default 'individual', but stays 'gym' if there is no default.
  const { date, duration, questionnaireId, type, ...others } = session
  return {
    ...others,
    ...withoutChoices,
    type: sessionTypesMap?.[type ?? '']?.activeInAccount ? type : (defaultSessionType ?? type),
    duration: keepMinimalDuration(duration),
    date: new Date(date),
    questionnaireId: questionnaireId || EMPTY_QUESTIONNAIRE,
  }
}

/** Replaces the whole form. */
export const computeSessionTemplateToInformations = (
  template: TrainingTemplate,
  allowedTeamIds: string[],
  currentDate?: Date | null,
): TrainingInformations => {
  // Named one by one, so that the template's id and teams don't get into the form.
  const { type, theme, comment, playerInstructions, rpePre, rpePost, duration, questionnaireId } = template
  return {
    ...withoutChoices,
    ...{ type, theme, comment, playerInstructions, rpePre, rpePost },
    teamId: findFirstAllowedTeam(template, allowedTeamIds),
    duration: keepMinimalDuration(duration),
    date: currentDate ?? getNextHourDate(),
    questionnaireId: questionnaireId || EMPTY_QUESTIONNAIRE,
  }
}

/** What the form doesn't edit comes from the template, or later from the stored session. */
const convertSource = (source: TrainingTemplate | TrainingSession | null | undefined) => ({
  exercises: convertExercisesToInput(source?.exercises ?? []),
  tagIds: getTagIds(source?.tags),
  mainThemeId: source?.mainTheme?.taxonomy.taxonomyId ?? null,
})

/**
 * The order of the spreads counts. The converted fields replace the raw ones, such as the text
 * '75' by 75, and the template's tags replace the form's empty list.
 */
export const computeCreatePlayerSessionToInput = (
  informations: TrainingInformations,
  playerId: string,
  template: TrainingTemplate | null | undefined,
): PlayerSessionInput => ({
  ...informations,
  ...convertCommonFields(informations),
  ...convertSource(template),
  templateId: template?.id ?? null,
  players: [{ playerId, status: present }],
  isPlayerSession: true,
})

/**
 * The player keeps the stored status, for example a justified absence. Only a session without one
 * falls back to present.
 */
export const computeUpdatePlayerSessionToInput = (
  informations: TrainingInformations,
  playerId: string,
  session: TrainingSession,
): PlayerSessionUpdateInput => ({
  ...informations,
  ...convertCommonFields(informations),
  ...convertSource(session),
  players: [{ playerId, status: session.players?.[0]?.status ?? present }],
  booking: computeRawBookingToInput(session),
})
