/*
 * Translates between an exercise as it is stored and the state that the wizard edits. Loading
 * spreads the taxonomies over the tags and the fields of their own, and saving collects them into
 * one list again. Before an update, mergeExercise can lay the edits over a newer stored exercise,
 * and the update input then takes from that exercise what the form doesn't show. The ids of the
 * club's groups decide what counts as a tag, so loading, merging and saving need the same list.
 */
import type { LocalFile, UploadedDocument } from '#/club/documents/documentRecords'
import type { Exercise, ExerciseParameterEntry } from '#/club/exercises/exerciseRecords'
import type { Taxonomy, TaxonomyGroups } from '#/club/exercises/TaxonomiesContext'
import { convertTaxonomiesToOptions } from '#/club/exercises/taxonomyOptions'
import { getSortByName } from '#/forms/getSortByName'
import { convertValueToNumber } from '#/forms/numberTyping'
import type { SelectOption } from '#/forms/SelectOption'
import { ExerciseSource, ExerciseVisibility } from '#/model/enums'
import { mergeChanges } from '#/model/mergeChanges'

export type ExerciseFormData = {
  title: string
  description: string
  /** Durations are in seconds. */
  duration: number | null
  teamIds: string[]
  /** Every taxonomy that has no field of its own. */
  tags: string[]
  bodyParts: string[]
  musclesChain: string[]
  limbs: string[]
  targetedMuscularGroups: string[]
  seriesRecoveryDuration: number | null
  effortRecoveryTime: number | null
  intensities: string[]
}

/** A parameter that the exercise carries, with its default value in the stored unit. */
export type WizardParameter = { parameter: string; defaultValue?: number | null; order: number }

export type ExerciseWizardState = {
  /** As it was loaded for editing. */
  rawExercise: Exercise | null
  dynamicParametersData: WizardParameter[]
  /**
   * Still local, so neither the merge nor the comparison with the stored visuals touches them.
   */
  visualsToUplaod: LocalFile[]
  visualsUploaded: UploadedDocument[]
  formData: ExerciseFormData
}

/** A new visual: within the input, or stored already. */
export type PreparedVisual = { order?: number } & (
  | { fileInput: { content: string; mimeType?: string; filename: string } }
  | { imageUrl: string }
)

/** The taxonomy groups that have a field of their own. */
export const fieldGroups = {
  bodyParts: 'xrf-body-zone',
  musclesChain: 'xrf-muscle-chain',
  limbs: 'xrf-limb',
  targetedMuscularGroups: 'xrf-targeted-muscular-group',
  intensities: 'exercice_intensity',
} as const

/**
 * The total duration starts at 0, the two recovery times at null, which means not set.
 */
export const emptyExerciseForm: ExerciseFormData = {
  title: '',
  description: '',
  duration: 0,
  teamIds: [],
  tags: [],
  bodyParts: [],
  musclesChain: [],
  limbs: [],
  targetedMuscularGroups: [],
  seriesRecoveryDuration: null,
  effortRecoveryTime: null,
  intensities: [],
}

/**
 * Collects the ids of all wanted groups, each id once even if several groups hold it. An exercise
 * without taxonomies gives an empty list.
 */
const getTaxonomyIds = ({ taxonomies }: Exercise, isWanted: (groupId: string) => boolean) => [
  ...new Set(
    Object.entries(taxonomies ?? {})
      .filter(([groupId]) => isWanted(groupId))
      .flatMap(([, entries]) => entries.map(({ taxonomyId }) => taxonomyId)),
  ),
]

/**
 * Recovery times are stored as text and edited as numbers: '90' becomes 90, and a missing one
 * becomes null.
 */
const toSeconds = (text: string | number | null | undefined) => convertValueToNumber(text ?? null)

/**
 * Sorts a copy, so the exercise that was passed in keeps its order. Entries without an order count
 * as 0 and, as the sort is stable, stay in sequence among themselves.
 */
const sortByOrder = <Entry extends { order?: number }>(entries: readonly Entry[]) =>
  [...entries].sort((one, other) => (one.order ?? 0) - (other.order ?? 0))

/** What the wizard shows of an exercise that it edits. */
export const convertExerciseToWizardState = (exercise: Exercise, clubGroupIds: string[]): ExerciseWizardState => {
  const { base, exerciseOption, parameters, visuals } = exercise
  // In some sports a group has no field here: its taxonomies are among the tags.
  const getGroup = (groupId: string) =>
    clubGroupIds.includes(groupId) ? getTaxonomyIds(exercise, (id) => id === groupId) : []
  // Parameters keep their stored order numbers, even if these don't start at 0, so an untouched
  // list compares as unchanged. Visuals are sorted by their order but drop the number; one that
  // turns up later marks a move.
  return {
    rawExercise: exercise,
    formData: {
      title: base.title ?? '',
      duration: base.duration ?? null,
      teamIds: base.teamIds ?? [],
      description: exerciseOption?.exerciseDescription?.toString() ?? '',
      tags: getTaxonomyIds(exercise, (groupId) => !clubGroupIds.includes(groupId)),
      bodyParts: getGroup(fieldGroups.bodyParts),
      musclesChain: getGroup(fieldGroups.musclesChain),
      limbs: getGroup(fieldGroups.limbs),
      targetedMuscularGroups: getGroup(fieldGroups.targetedMuscularGroups),
      intensities: getGroup(fieldGroups.intensities),
      seriesRecoveryDuration: toSeconds(exerciseOption?.seriesRecoveryDuration),
      effortRecoveryTime: toSeconds(exerciseOption?.effortRecoveryTime),
    },
    dynamicParametersData: sortByOrder<ExerciseParameterEntry>(parameters).map(
      ({ parameter, defaultValue, order }) => ({
        parameter: parameter.id,
        defaultValue,
        order,
      }),
    ),
    visualsToUplaod: [],
    visualsUploaded: sortByOrder(visuals).map(({ visualId, imageUrl, mimeType, originalFilename }) => ({
      id: visualId,
      url: imageUrl ?? '',
      mimeType: mimeType ?? undefined,
      name: originalFilename ?? '',
    })),
  }
}

/**
 * Tells mergeChanges which list entries are the same one: parameters by their parameter id,
 * visuals by id. Plain strings such as team ids have neither property and stand for themselves.
 */
const identify = (entry: unknown) => {
  const { parameter, id } = entry as Partial<WizardParameter & UploadedDocument>
  return parameter ?? id ?? entry
}

/**
 * Leaves out rawExercise and the local files, which have no counterpart in the three versions that
 * are merged.
 */
const getChangeable = ({ formData, dynamicParametersData, visualsUploaded }: ExerciseWizardState) => ({
  formData,
  dynamicParametersData,
  visualsUploaded,
})

/** What was changed in the wizard, laid over the exercise as it is stored by now. */
export const mergeExercise = (
  state: ExerciseWizardState,
  opened: Exercise,
  stored: Exercise,
  clubGroupIds: string[],
): ExerciseWizardState => {
  // All three sides have the same shape, so they can be compared field by field. If the title was
  // edited here while the stored duration went from 600 to 900, the result has the new title and
  // 900.
  const merged = mergeChanges(
    {
      opened: getChangeable(convertExerciseToWizardState(opened, clubGroupIds)),
      edited: getChangeable(state),
      present: getChangeable(convertExerciseToWizardState(stored, clubGroupIds)),
    },
    identify,
  )
  // The local files come from the state. The newly stored exercise becomes rawExercise, so that
  // the update input copies the hidden fields from it and not from the older one.
  return { ...state, ...merged, rawExercise: stored }
}

/** The options of the field "tags", and those of each group with a field of its own. */
export const getAllTaxonomiesValues = (
  taxonomies: Taxonomy[],
  clubGroupIds: string[],
  groupTranslations: TaxonomyGroups,
) => {
  const isOfClubGroup = ({ groupId }: Taxonomy) => clubGroupIds.includes(groupId ?? '')
  // Holds only groups with at least one taxonomy. A missing key is therefore normal, and the form
  // then shows no field for that group.
  const groups: Record<string, SelectOption<string>[] | undefined> = {}
  for (const taxonomy of taxonomies.filter(isOfClubGroup)) {
    const groupId = taxonomy.groupId ?? ''
    groups[groupId] = [...(groups[groupId] ?? []), { value: taxonomy.id, label: taxonomy.value }]
  }
  // Tags are offered only if they belong to the account; the groups above take their taxonomies
  // without that condition. A taxonomy of a club group never shows up among the tags.
  const ofAccount = taxonomies.filter((taxonomy) => taxonomy.isAccount && !isOfClubGroup(taxonomy))
  return { main: convertTaxonomiesToOptions(ofAccount, groupTranslations, getSortByName('label')), groups }
}

/**
 * Closes gaps and ends with numbers from 1 upwards. Visuals with the orders none, 2 and 1 get 1, 3
 * and 2, as the one without an order sorts first.
 */
const numberVisuals = <Visual extends { order?: number }>(visuals: Visual[]) =>
  sortByOrder(visuals).map((visual, index) => ({ ...visual, order: index + 1 }))

/**
 * Must name every form field that holds taxonomies, since a field left out here would lose its
 * choice on saving.
 */
const getFormTaxonomies = (form: ExerciseFormData) => [
  ...form.tags,
  ...form.bodyParts,
  ...form.musclesChain,
  ...form.limbs,
  ...form.targetedMuscularGroups,
  ...form.intensities,
]

/**
 * Shared by both inputs. An empty list of teams or parameters is sent as null, not as an empty
 * list.
 */
const getCommonInput = ({ formData, dynamicParametersData }: ExerciseWizardState) => ({
  base: {
    title: formData.title,
    duration: formData.duration,
    teamIds: formData.teamIds.length > 0 ? formData.teamIds : null,
  },
  parameters: dynamicParametersData.length > 0 ? dynamicParametersData : null,
})

export const convertExerciseWizardStateToCreateInput = (
  state: ExerciseWizardState,
  visuals: PreparedVisual[],
  sportId: string | null | undefined,
  locale: string | null | undefined,
) => {
  const { formData } = state
  const { base, parameters } = getCommonInput(state)
  // The reverse of toSeconds: 90 becomes '90', and null stays null.
  const write = (seconds: number | null) => seconds?.toString() ?? null
  return {
    visuals: numberVisuals(visuals),
    base: {
      ...base,
      sportId,
      locale,
      visibility: ExerciseVisibility.Club,
      exercise: '',
      source: ExerciseSource.Premium,
    },
    taxonomies: [...new Set(getFormTaxonomies(formData))],
    exerciseOption: {
      seriesRecoveryDuration: write(formData.seriesRecoveryDuration),
      effortRecoveryTime: write(formData.effortRecoveryTime),
      exerciseDescription: formData.description,
    },
    parameters,
  }
}

/** The input replaces the exercise, so it also carries what the wizard has no field for. */
export const convertExerciseWizardStateToUpdateInput = (
  state: ExerciseWizardState,
  visuals: PreparedVisual[],
  clubGroupIds: string[] = [],
) => {
  const { formData, rawExercise, visualsUploaded } = state
  const { base, parameters } = getCommonInput(state)
  // Here 0 is sent as null as well, so a recovery time set to zero is cleared.
  const write = (seconds: number | null) => (seconds ? seconds.toString() : null)
  // Goes through the stored visuals and keeps those that the wizard still shows, so one that was
  // removed there drops out. The editor content is taken from the stored visual, because the
  // wizard's own entry doesn't carry it.
  const kept = (rawExercise?.visuals ?? []).flatMap(({ visualId, imageUrl, exerciseEditorContent }) => {
    const shown = visualsUploaded.find(({ id }) => id === visualId)
    return shown ? [{ order: shown.order, visualId, imageUrl, exerciseEditorContent }] : []
  })
  // Club groups without a field appear neither in a field nor among the tags, so their ids would
  // get lost on saving. Groups outside the club's list are not added back: they are tags, and a
  // tag that was taken off would return.
  const groupsWithField: string[] = Object.values(fieldGroups)
  const withoutField = rawExercise
    ? getTaxonomyIds(rawExercise, (id) => clubGroupIds.includes(id) && !groupsWithField.includes(id))
    : []
  // The stored options are spread first and the three edited ones written over them, so an
  // objective or a material survives. Sport, visibility, locale, drawing and source are copied as
  // they are.
  return {
    visuals: numberVisuals([...kept, ...visuals]),
    base: {
      ...base,
      sportId: rawExercise?.base.sportId,
      visibility: rawExercise?.base.visibility,
      locale: rawExercise?.base.locale,
      exercise: rawExercise?.base.exercise,
      source: rawExercise?.base.source,
    },
    taxonomies: [...new Set([...getFormTaxonomies(formData), ...withoutField])],
    exerciseOption: {
      ...rawExercise?.exerciseOption,
      seriesRecoveryDuration: write(formData.seriesRecoveryDuration),
      effortRecoveryTime: write(formData.effortRecoveryTime),
      exerciseDescription: formData.description,
    },
    parameters,
  }
}
