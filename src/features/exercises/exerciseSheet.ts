/*
 * Builds the content of an exercise's sheet from its fields and taxonomies. getSheet first
 * resolves the taxonomies through the map, then fills one section for each field or group that has
 * something to show, and returns what belongs to no shown group as tags. Titles of fields are
 * translated here, while those of groups come from the labels passed in. The helpers return null
 * for absent input, which spreads into the sections as nothing.
 */
import type { Exercise, ExerciseField, ExerciseOption } from '#/club/exercises/exerciseRecords'
import type { Taxonomy, TaxonomyGroups, TaxonomyMap } from '#/club/exercises/TaxonomiesContext'
import { translateExercise } from '#/i18n/toolkit'
import { Organization } from '#/model/enums'
import { getMainGroupIdBySport } from '#/model/exerciseConfig'
import type { Maybe } from '#/model/Maybe'
import type { ExerciseConfiguration } from './exerciseConfiguration'
import { sortTaxonomies } from './taxonomyOrders'

/** One titled value of an exercise's sheet. */
export type SheetSection = { title: string; content: string | number | string[] }
/**
 * The key is a field's name or a group's id, both in one record.
 */
export type SheetSections = Record<string, SheetSection | undefined>

/**
 * Only these fields of the exercise option can become sections; another one has to be added here
 * to be shown.
 */
const sheetFields: ExerciseField[] = [
  'playerCount',
  'effortDuration',
  'seriesRecoveryDuration',
  'effortRecoveryTime',
  'recoveryNature',
  'dimensions',
  'material',
]

/** A group's taxonomies in the group's own order, under its name. */
export const getMainTaxonomies = (
  taxonomies: Maybe<Taxonomy[]>,
  groupId: string,
  groupLabels: TaxonomyGroups,
): SheetSection | null =>
  taxonomies?.length
    ? {
        title: groupLabels[groupId] || groupId,
        content: sortTaxonomies(taxonomies, groupId, 'id').map(({ value }) => value),
      }
    : null

/** By group; those without a taxonomy are left out. */
export const getSubTaxonomies = (
  groupIds: Maybe<string[]>,
  taxonomies: Taxonomy[],
  groupLabels: TaxonomyGroups,
): SheetSections | null =>
  groupIds?.length
    ? Object.fromEntries(
        groupIds.flatMap((groupId) => {
          // A group without taxonomies gives an empty list, for which getMainTaxonomies returns
          // null, and so leaves no key behind.
          const ofGroup = taxonomies.filter((taxonomy) => taxonomy.groupId === groupId)
          const section = getMainTaxonomies(ofGroup, groupId, groupLabels)
          return section ? [[groupId, section]] : []
        }),
      )
    : null

/** By field; empty ones are left out. */
export const getRootExerciseOptions = (
  exerciseOption: Maybe<ExerciseOption>,
  organisationId?: Maybe<string>,
): SheetSections | null =>
  exerciseOption
    ? Object.fromEntries(
        sheetFields.flatMap((field) => {
          // Tested by truth below, so a count of 0 is left out just like an empty text.
          const content = exerciseOption[field]
          // Only the title's key changes for this organisation; the section still stands under
          // material, where the sheet looks for it.
          const key = field === 'material' && organisationId === Organization.AMITREL ? 'material_amq' : field
          return content ? [[field, { title: translateExercise(`label.${key}`), content }]] : []
        }),
      )
    : null

/** The exercise's taxonomies; one without a label shows its id. */
const getTaxonomies = ({ taxonomies }: Exercise, taxonomyMap: TaxonomyMap): Taxonomy[] =>
  Object.entries(taxonomies).flatMap(([groupId, entries]) =>
    [...new Set(entries.map(({ taxonomyId }) => taxonomyId))].map(
      (id) => taxonomyMap[id] ?? { id, value: id, groupId },
    ),
  )

type Surroundings = {
  taxonomyMap: TaxonomyMap
  groupTranslations: TaxonomyGroups
  sportId?: string | null
  product?: string | null
  organizationId?: string | null
  config: ExerciseConfiguration
}

/** What stands in the sheet's rows, by taxonomy group or field, and the taxonomies that no row shows. */
export const getSheet = (exercise: Exercise, surroundings: Surroundings) => {
  const { taxonomyMap, groupTranslations, sportId, product, organizationId, config } = surroundings
  // An id that the map knows brings the map's group with it, and that group decides its row. Only
  // an unknown id takes the group under which the exercise stores it.
  const taxonomies = getTaxonomies(exercise, taxonomyMap)
  const mainGroupId = getMainGroupIdBySport(sportId, product)
  // The sport's main group comes first, and the set keeps it from appearing twice when the
  // configuration lists it too.
  const groupIds = [...new Set([...(mainGroupId ? [mainGroupId] : []), ...config.sheetGroupIds])]
  // Groups are spread last, so one whose id equals a field's name would replace that field.
  const sections: SheetSections = {
    ...getRootExerciseOptions(exercise.exerciseOption, organizationId),
    ...getSubTaxonomies(groupIds, taxonomies, groupTranslations),
  }
  // Must use the same groupIds as the sections, so that a taxonomy is shown once: with the groups
  // theme and level, one of the group keyword ends up here.
  return { sections, tags: taxonomies.filter(({ groupId }) => !groupIds.includes(groupId ?? '')) }
}
