/*
 * Lays out the filter panel: section, title, teams, taxonomies and sort in the body, reset and
 * done in the footer. It keeps no state of its own; values and handlers come in as props and are
 * passed on to the parts. Edits and reset change the parent's draft, while onSubmit hands the
 * draft over.
 */
import { StyleSheet, View } from 'react-native'
import { Input } from '#/forms/Input'
import { Select } from '#/forms/Select'
import { translate, translateExercise } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Icon } from '#/ui/components/Icon'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import { ExerciseFiltersSection } from './ExerciseFiltersSection'
import { ExerciseFiltersSort } from './ExerciseFiltersSort'
import { ExerciseFilterTaxonomies } from './ExerciseFilterTaxonomies'
import type { ExerciseFiltersActions, ExerciseFiltersState } from './filterRules'

/**
 * ExerciseFilters spreads its state and actions into this view, so a field added to either type
 * becomes a prop here as well.
 */
type Props = ExerciseFiltersState &
  ExerciseFiltersActions & {
    config: ExerciseConfiguration
    isOpen: boolean
    onClose: () => void
    onSubmit: () => void
  }

/**
 * What remains in filters is the draft and its change handlers; onReset is taken out for the
 * footer.
 */
export const ExerciseFiltersView = ({ config, isOpen, onClose, onSubmit, onReset, ...filters }: Props) => {
  // teamIds decides which teams are offered and in what order, allTeamsMap only supplies names. A
  // team missing from the map is shown by its id.
  const { teamIds, allTeamsMap } = useSdk()
  const title = translateExercise('filters.title')
  // Reset neither submits nor closes, so it has no effect on the list until "done" is pressed.
  // "Done" calls only onSubmit; closing is up to the owner of isOpen. A title without text becomes
  // '', because the draft's title must be a string. The teams are offered only for the club, which
  // is why a change of section empties them.
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      viewStyle={styles.body}
      modalProps={{ 'aria-label': title }}
      renderFooter={
        <View style={styles.footer}>
          <Button flex={1} borderRadius="full" variant="outlined" onPress={onReset}>
            {translate('reset')}
          </Button>
          <Button flex={2} borderRadius="full" onPress={onSubmit}>
            {translate('done')}
          </Button>
        </View>
      }
    >
      <View style={styles.heading}>
        <Icon name="filter-variant" />
        <Typography bold role="heading">
          {title}
        </Typography>
      </View>
      <ExerciseFiltersSection
        config={config}
        currentSection={filters.currentSection}
        currentSubSections={filters.currentSubSections}
        onSectionChange={filters.onSectionChange}
        onSubSectionChange={filters.onSubSectionChange}
      />
      <Input
        label={translateExercise('search.title')}
        placeholder={translateExercise('info.title')}
        value={filters.currentTitle}
        onChangeText={(text) => filters.onTitleChange(text ?? '')}
      />
      {filters.currentSection === 'club' && (
        <Select
          multiple
          label={translateExercise('search.teams')}
          options={teamIds.map((teamId) => ({ value: teamId, label: allTeamsMap[teamId]?.fullName ?? teamId }))}
          value={filters.currentTeams}
          onChange={filters.onCurrentTeamsChange}
        />
      )}
      <ExerciseFilterTaxonomies
        config={config}
        currentSection={filters.currentSection}
        currentTaxoGroups={filters.currentTaxoGroups}
        onTaxoGroupChange={filters.onTaxoGroupChange}
      />
      <ExerciseFiltersSort currentSort={filters.currentSort} onSortChange={filters.onSortChange} />
    </Slide>
  )
}

const styles = StyleSheet.create({
  body: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  heading: { ...CENTER_ROW, justifyContent: 'center', gap: THEME_SPACING_2 },
  footer: { flexDirection: 'row', gap: VIEW_SPACING },
})
