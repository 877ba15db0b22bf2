import type { Exercise, ExerciseField, ExerciseOption } from '#/club/exercises/exerciseRecords'
import type { Taxonomy, TaxonomyGroups, TaxonomyMap } from '#/club/exercises/TaxonomiesContext'
import { translateExercise } from '#/i18n/toolkit'
import { Organization } from '#/model/enums'
import { getMainGroupIdBySport } from '#/model/exerciseConfig'
import type { ExerciseConfiguration } from './exerciseConfiguration'
import { sortTaxonomies } from './taxonomyOrders'

/** One titled value of an exercise's sheet. */
export type SheetSection = { title: string; content: string | number | string[] }
export type SheetSections = Record<string, SheetSection | undefined>

const sheetFields: ExerciseField[] = [
  'playerCount',
  'effortDuration',
  'seriesRecoveryDuration',
  'effortRecoveryTime',
  'recoveryNature',
  'dimensions',
  'material',
]

const getFieldSections = (option: ExerciseOption | null | undefined, organizationId?: string | null): SheetSections =>
  Object.fromEntries(
    sheetFields.flatMap((field) => {
      const content = option?.[field]
      const key = field === 'material' && organizationId === Organization.AMITREL ? 'material_amq' : field
      return content ? [[field, { title: translateExercise(`label.${key}`), content }]] : []
    }),
  )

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
  const taxonomies = getTaxonomies(exercise, taxonomyMap)
  const mainGroupId = getMainGroupIdBySport(sportId, product)
  const groupIds = [...new Set([...(mainGroupId ? [mainGroupId] : []), ...config.sheetGroupIds])]
  const groupSections = groupIds.flatMap((groupId) => {
    const ofGroup = taxonomies.filter((taxonomy) => taxonomy.groupId === groupId)
    if (ofGroup.length === 0) return []
    const content = sortTaxonomies(ofGroup, groupId).map(({ value }) => value)
    return [[groupId, { title: groupTranslations[groupId] || groupId, content }]]
  })
  const sections: SheetSections = {
    ...getFieldSections(exercise.exerciseOption, organizationId),
    ...Object.fromEntries(groupSections),
  }
  return { sections, tags: taxonomies.filter(({ groupId }) => !groupIds.includes(groupId ?? '')) }
}
