/*
 * Draws a horizontal row of chips, one for all sections and one for each section, with the number
 * of results in them. A filled chip means open and an outlined one means collapsed, both read from
 * the map the caller owns. Presses only call back; the new look comes with the next map.
 */
import { StyleSheet } from 'react-native'
import type { SearchSection } from '#/club/search/searchRules'
import { translate } from '#/i18n/toolkit'
import type { FullTextUnifiedDataType } from '#/model/enums'
import { Chip } from '#/ui/components/Chip'
import { ScrollView } from '#/ui/components/ScrollView'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { SectionIcon } from './SectionIcon'
import type { CollapsedMap } from './useExpandCollapse'

type Props = {
  sections: SearchSection[]
  collapsedMap: CollapsedMap
  onExpandCollapse: (type: FullTextUnifiedDataType, isExclusive: boolean) => void
  onExpandCollapseAll: () => void
}

/** Leads to one kind of results. */
export const SearchSectionsChip = ({ sections, collapsedMap, onExpandCollapse, onExpandCollapseAll }: Props) => {
  // With a single section there is nothing to choose between, so the row disappears.
  if (sections.length < 2) return null
  const count = sections.reduce((sum, { data }) => sum + data.length, 0)
  // One collapsed section is enough to unselect the chip for all. Only the sections given here are
  // looked at, not other types in the map.
  const isAnyCollapsed = sections.some(({ type }) => collapsedMap[type])
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      <Chip
        variant={isAnyCollapsed ? 'outlined' : 'contained'}
        isSelected={!isAnyCollapsed}
        onPress={onExpandCollapseAll}
      >
        {`${translate('all')} (${count})`}
      </Chip>
      {sections.map(({ type, data }) => {
        // The chip shows just an icon and a number, so the name of the type goes into the
        // accessibility label. The press passes true to ask for the exclusive behaviour.
        const isOpen = !collapsedMap[type]
        return (
          <Chip
            key={type}
            variant={isOpen ? 'contained' : 'outlined'}
            isSelected={isOpen}
            startIcon={<SectionIcon type={type} />}
            accessibilityLabel={`${translate(`ft_search.types.${type}`)} (${data.length})`}
            onPress={() => onExpandCollapse(type, true)}
          >
            {String(data.length)}
          </Chip>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ row: { gap: THEME_SPACING, paddingVertical: THEME_SPACING } })
