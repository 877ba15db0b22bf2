/*
 * Draws the choice of library section and, below it, a button for each sub-section. It keeps no
 * state: a press goes to the actions of filterRules, which decide whether it selects one
 * sub-section alone or toggles it.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '#/ui/components/Button'
import { ButtonGroup } from '#/ui/components/ButtonGroup'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { ExerciseConfiguration } from '../exerciseConfiguration'
import type { ExerciseFiltersActions, ExerciseFiltersState } from './filterRules'

type Props = Pick<ExerciseFiltersState, 'currentSection' | 'currentSubSections'> &
  Pick<ExerciseFiltersActions, 'onSectionChange' | 'onSubSectionChange'> & { config: ExerciseConfiguration }

export const ExerciseFiltersSection = ({ config, currentSection, currentSubSections, ...actions }: Props) => {
  // Everything but "club", undefined included, means the community, as in getDefaultSubSection.
  // The two must split alike, or the buttons' ids would not match the keys in the state.
  const subSections = currentSection === 'club' ? config.clubSubSections : config.communitySubSections
  // With a single section there is nothing to choose, so only the sub-sections are drawn.
  return (
    <View style={styles.block}>
      {config.sections.length > 1 && (
        <ButtonGroup
          items={config.sections.map(({ type, label }) => ({ id: type, label }))}
          value={currentSection}
          onChange={actions.onSectionChange}
        />
      )}
      <View style={styles.subSections}>
        {subSections.map(({ id, label }) => (
          <Button
            key={id}
            isSmall
            borderRadius="full"
            variant={currentSubSections[id] ? 'contained' : 'outlined'}
            isSelected={Boolean(currentSubSections[id])}
            onPress={() => actions.onSubSectionChange(id)}
          >
            {label}
          </Button>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: THEME_SPACING_2 },
  subSections: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: THEME_SPACING_2 },
})
