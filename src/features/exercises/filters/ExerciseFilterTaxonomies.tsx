/*
 * Draws the selects that narrow exercises down by taxonomy. In the club section a first select
 * offers the account's own taxonomies; after it comes one select for each group id that the
 * configuration lists for the section. The choices live with the parent: a select reads its group
 * from currentTaxoGroups and reports the group's whole new list through onTaxoGroupChange.
 */
import { type Taxonomy, useTaxonomies } from '#/club/exercises/TaxonomiesContext'
import { convertTaxonomiesToOptions, getTranslationTaxoGroup } from '#/club/exercises/taxonomyOptions'
import { Select } from '#/forms/Select'
import { translateExercise } from '#/i18n/toolkit'
import { getTaxonomiesByGroupId } from '#/model/exerciseConfig'
import { Typography } from '#/ui/components/Typography'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import type { ExerciseFiltersActions, ExerciseFiltersState } from './filterRules'

type Props = Pick<ExerciseFiltersState, 'currentSection' | 'currentTaxoGroups'> &
  Pick<ExerciseFiltersActions, 'onTaxoGroupChange'> & { config: ExerciseConfiguration }

/** The club's own tags. */
const accountKey = 'account'
/**
 * Left out of the club's own select, even where its taxonomies belong to the account.
 */
const trainingGroupId = 'training-context'

/**
 * The id is the value, so the filters hold ids and the text is only shown.
 */
const toOptions = (taxonomies: Taxonomy[]) => taxonomies.map(({ id, value }) => ({ value: id, label: value }))

export const ExerciseFilterTaxonomies = ({ config, currentSection, currentTaxoGroups, onTaxoGroupChange }: Props) => {
  // Has to stay above the early return, since hooks must run in the same order at each render.
  const { taxonomies, groupTranslations } = useTaxonomies(({ taxonomies, groupTranslations }) => ({
    taxonomies,
    groupTranslations,
  }))
  if (!currentSection) return <Typography>[No filters available: (config issue)]</Typography>
  const isClub = currentSection === 'club'
  // Taxonomies that aren't the account's can only appear in the group selects below, if the
  // configuration lists their group.
  const ofAccount = taxonomies.filter(({ isAccount, groupId }) => isAccount && groupId !== trainingGroupId)
  return (
    <>
      {isClub && (
        <Select
          multiple
          enabledSearch
          label={translateExercise('search.tags')}
          options={convertTaxonomiesToOptions(ofAccount, groupTranslations)}
          getSectionTitle={(groupId) => getTranslationTaxoGroup(groupId, groupTranslations)}
          value={currentTaxoGroups[accountKey] ?? []}
          onChange={(taxonomyIds) => onTaxoGroupChange(accountKey, taxonomyIds)}
        />
      )}
      {(isClub ? config.clubTaxoGroupIds : config.taxoGroupIds).map((groupId) => (
        <Select
          key={groupId}
          multiple
          label={getTranslationTaxoGroup(groupId, groupTranslations)}
          options={toOptions(getTaxonomiesByGroupId(taxonomies, groupId))}
          value={currentTaxoGroups[groupId] ?? []}
          onChange={(taxonomyIds) => onTaxoGroupChange(groupId, taxonomyIds)}
        />
      ))}
    </>
  )
}
