/*
 * Turns taxonomies into options for a select field, ordered by group, and gives the groups their
 * names. Labels whose group has no name are moved to `TAXO_GROUP_OTHER` before sorting, so the
 * comparison has just one such group to treat apart.
 */
import type { SelectOption } from '#/forms/SelectOption'
import { translate, translateExercise } from '#/i18n/toolkit'
import { compareBy, compareNames } from '#/model/compareTexts'
import type { Taxonomy, TaxonomyGroups } from './TaxonomiesContext'

/** Gathers what belongs to no known group. */
export const TAXO_GROUP_OTHER = 'others'

/**
 * Falls back from the group's name to its bare id, and without an id to the word for unknown.
 */
export const getTranslationTaxoGroup = (groupId: string | null | undefined, groups: TaxonomyGroups): string =>
  groupId === TAXO_GROUP_OTHER
    ? translateExercise('taxonomies.others')
    : groups[groupId ?? ''] || groupId || translate('form_type.unknown')

type Compare = (one: SelectOption<string>, other: SelectOption<string>) => number

const compareIds: Compare = compareBy(({ value }) => value)

/** Group after group by their names, those without a known group last. */
export const convertTaxonomiesToOptions = (
  taxonomies: Taxonomy[],
  groups: TaxonomyGroups,
  compareInGroup = compareIds,
): SelectOption<string>[] =>
  taxonomies
    .map(({ id, value, groupId }) => ({
      value: id,
      label: value,
      groupId: groupId && groups[groupId] ? groupId : TAXO_GROUP_OTHER,
    }))
    .sort((one, other) => {
      const areOthers = Number(one.groupId === TAXO_GROUP_OTHER) - Number(other.groupId === TAXO_GROUP_OTHER)
      // One label without a known group gives 1 or -1 and goes last. Two of them give 0 and keep
      // their given order; `compareInGroup` isn't asked.
      if (areOthers || one.groupId === TAXO_GROUP_OTHER) return areOthers
      if (one.groupId === other.groupId) return compareInGroup(one, other)
      return compareNames(getTranslationTaxoGroup(one.groupId, groups), getTranslationTaxoGroup(other.groupId, groups))
    })
