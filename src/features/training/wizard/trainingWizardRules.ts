/*
 * Holds the decisions behind the training form as functions without state: which teams count, what
 * a new training starts with and how one edit affects other fields. createTrainingInformations
 * gives the first values, and chooseStaff settles the staff once the available people are known.
 * Edits go through changeTrainingForm, which returns a new object and leaves the given one
 * unchanged. Tags are split into ordinary and temporal ones.
 */
import type { EventStaff } from '#/api/services/calendar'
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { getNextHourDate, setEventDefaultDate } from '#/club/events/eventDates'
import type { EventTypeMap } from '#/club/events/eventRecords'
import type { Taxonomy, TaxonomyGroups } from '#/club/exercises/TaxonomiesContext'
import { convertTaxonomiesToOptions } from '#/club/exercises/taxonomyOptions'
import { EMPTY_QUESTIONNAIRE } from '#/club/questionnaires/gameQuestionnaires'
import { StaffSelection, type TrainingInformations, type TrainingStaff } from '#/club/training/trainingRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { AclModule } from '#/model/enums'
import { getVisibleTeamsByAcl, type ProfileAcl } from '#/session/profile/permissions'
import {
  computeDefaultEventStaff,
  computeDefaultEventStaffSelection,
  TRAINING_DEFAULT_STAFF_SELECTION,
} from '../eventStaff'
import { retrieveDefaultQuestionnaire } from '../sessionQuestionnaires'

type Id = string | null | undefined

type Account = { visibleTeamIds: string[]; acls: ProfileAcl[]; accountSubscriptionId: string | null }

/** The teams that a training can belong to. */
export const getTrainingTeamIds = ({ visibleTeamIds, acls, accountSubscriptionId }: Account) =>
  getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, AclModule.Training)

/** The teams whose players can be convened. */
export const getTrainingPlayerTeamIds = (account: Account) => {
  const { visibleTeamIds, acls, accountSubscriptionId } = account
  // The Team module is enough here, even where the training module is missing. The Set removes
  // teams found by both rights.
  const managedIds = getVisibleTeamsByAcl(visibleTeamIds, acls, accountSubscriptionId, AclModule.Team)
  return [...new Set([...getTrainingTeamIds(account), ...managedIds])]
}

type TypeWishes = {
  type?: string
  /** The type of the last session that the user planned. */
  rememberedType?: string
  sessionTypesMap: EventTypeMap
  defaultSessionType: string | null
}

/**
 * The given type wins over the remembered one, but each only if it is active in the account. An
 * unknown id is skipped, so an empty map leads to the default, which is not checked and may be
 * null.
 */
export const chooseSessionType = ({ type, rememberedType, sessionTypesMap, defaultSessionType }: TypeWishes) =>
  [type, rememberedType].find((id) => id && sessionTypesMap[id]?.activeInAccount) ?? defaultSessionType

type Wishes = TypeWishes & {
  teamId?: string | null
  date?: string
  currentDate: string
  calendarDisplay: string
}

const defaultDuration = 60

/**
 * staffSelection starts at the default, which chooseStaff reads as not decided yet.
 */
export const createTrainingInformations = (
  { teamId, date, ...given }: Wishes,
  teamIds: string[],
  questionnaires: AccountQuestionnaire[],
): TrainingInformations => {
  const onlyTeamId = teamIds.length === 1 ? teamIds[0] : null
  // A team outside teamIds is not accepted: 'women' among ['first', 'youth'] gives null, but with
  // ['first'] alone it gives 'first', the only possible team.
  const ownTeamId = teamId && teamIds.includes(teamId) ? teamId : onlyTeamId
  return {
    teamId: ownTeamId,
    questionnaireId:
      questionnaires.length > 0 ? retrieveDefaultQuestionnaire(ownTeamId, null, null, questionnaires) : null,
    date: date ? getNextHourDate(date) : setEventDefaultDate(given.currentDate, given.calendarDisplay),
    duration: defaultDuration,
    type: chooseSessionType(given),
    tagIds: [],
    temporalTagIds: [],
    visibleToPlayers: true,
    staffSelection: TRAINING_DEFAULT_STAFF_SELECTION,
    staffIds: [],
  }
}

/**
 * Each person gets a role object even when its id or label is undefined, so readers have to check
 * those fields rather than the role.
 */
export const mapStaffListIntoUserWithRole = ({ staffs, accountRoles }: Partial<EventStaff>): TrainingStaff[] =>
  (staffs ?? []).map(({ roleId, ...person }) => ({
    ...person,
    role: { id: roleId, label: accountRoles?.[roleId ?? '']?.title },
  }))

/** The staff of a new training once it is known who is there, or after a change of team. */
export const chooseStaff = (
  { staffSelection, staffIds = [] }: TrainingInformations,
  availableStaff: TrainingStaff[],
  connectedUserId: Id,
  preSelectedStaffIds: string[] | null | undefined,
): Pick<TrainingInformations, 'staffSelection' | 'staffIds'> => {
  const availableIds = availableStaff.map(({ id }) => id)
  // The default selection means that nothing has been decided, so it is computed anew; another
  // selection is kept.
  const isChosen = staffSelection && staffSelection !== TRAINING_DEFAULT_STAFF_SELECTION
  const selection = isChosen
    ? staffSelection
    : computeDefaultEventStaffSelection(connectedUserId, availableIds, null, preSelectedStaffIds)
  // Ids already in the form take precedence; the preselected ones count only while that list is
  // empty.
  const wantedIds = staffIds.length > 0 ? staffIds : preSelectedStaffIds
  return {
    staffSelection: selection,
    staffIds: computeDefaultEventStaff(selection, availableIds, connectedUserId, wantedIds),
  }
}

type Surroundings = {
  availableStaffs: TrainingStaff[]
  connectedUserId: string | null
  /** Those that this kind of session can have. */
  questionnaires: AccountQuestionnaire[]
}

export const changeTrainingForm = (
  informations: TrainingInformations,
  name: string,
  value: unknown,
  { availableStaffs, connectedUserId, questionnaires }: Surroundings,
): TrainingInformations => {
  // The value is stored as it comes, so a typed '75' stays a string here.
  const changed: TrainingInformations = { ...informations, [name]: value }
  const { staffSelection, teamId } = changed
  // Specific keeps the current staffIds as a start for ticking by hand. The other selections
  // determine the ids, so these are derived again from the available staff.
  if (name === 'staffSelection' && staffSelection !== StaffSelection.Specific) {
    const availableIds = availableStaffs.map(({ id }) => id)
    return { ...changed, staffIds: computeDefaultEventStaff(staffSelection, availableIds, connectedUserId) }
  }
  // Clearing the field stores EMPTY_QUESTIONNAIRE instead of null, which keeps a deliberate choice
  // of none apart from a value not yet set.
  if (name === 'questionnaireId') return { ...changed, questionnaireId: changed.questionnaireId || EMPTY_QUESTIONNAIRE }
  // Another team brings its own enabled default. If it has none, the id becomes undefined, so the
  // former team's questionnaire is not carried over. With an empty list the id is left alone.
  if (name === 'teamId' && questionnaires.length > 0) {
    const usual = questionnaires.find(
      (questionnaire) => questionnaire.teamId === teamId && questionnaire.isEnabled && questionnaire.isDefault,
    )
    return { ...changed, questionnaireId: usual?.id }
  }
  return changed
}

/**
 * Taxonomies of this group get their own options and are kept out of the ordinary tags.
 */
const temporalGroup = 'training-context'

export type TagOptions = { tagsOptions: SelectOption<string>[]; temporalTagsOptions: SelectOption<string>[] }

export const getTagOptions = (taxonomies: Taxonomy[], groups: TaxonomyGroups): TagOptions => {
  const used = taxonomies.filter(({ isAccount }) => isAccount)
  return {
    tagsOptions: convertTaxonomiesToOptions(
      used.filter(({ groupId }) => groupId !== temporalGroup),
      groups,
    ),
    temporalTagsOptions: used
      .filter(({ groupId }) => groupId === temporalGroup)
      .map(({ id, value }) => ({ value: id, label: value })),
  }
}

/**
 * Keeps the order of ids: ['md-2', 'unknown'] with md-1 and md-2 on offer gives ['md-2']. Empty
 * options drop every id, so they should be loaded before this is applied.
 */
export const keepOffered = (ids: string[] | null | undefined, options: SelectOption<string>[]) =>
  (ids ?? []).filter((id) => options.some(({ value }) => value === id))
