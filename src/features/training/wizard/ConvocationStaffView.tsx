/*
 * Draws the staff choice: a search field with a filter button, a summary line that toggles the
 * whole staff, and the list of members. It holds no state of its own. The selection, search text
 * and filters come from the store made in ConvocationStaff, and presses and typing call that
 * store's actions, which lead to a new render. The search and filters narrow the list but not the
 * summary: with 12 members available, 3 selected and a search that matches 2, the summary gets 3
 * and 12 while the list has 2 rows.
 */
import { StyleSheet, View } from 'react-native'
import type { TrainingStaff } from '#/club/training/trainingRecords'
import { translate } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/useLocalStore'
import { Checkbox } from '#/ui/components/Checkbox'
import { Divider } from '#/ui/components/Divider'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { IconButton } from '#/ui/components/IconButton'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { SearchInput } from '#/ui/components/SearchInput'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'
import { ConvocationStaffFilters } from './ConvocationStaffFilters'
import { StaffRow } from './StaffRow'
import { filtersEventAvailableStaff, hasEventStaffActiveFilters } from './staffFilters'
import type {
  ConvocationStaffActions,
  ConvocationStaffDerivedState,
  ConvocationStaffState,
} from './staffSelectionStore'

/**
 * The store's state, derived values and actions arrive side by side, the way ConvocationStaff
 * spreads them, so their names must not clash.
 */
type Props = ConvocationStaffState &
  ConvocationStaffDerivedState &
  BoundActions<ConvocationStaffActions> & { availableStaffs: TrainingStaff[] }

/**
 * Used for the checkbox and for the box around it, which have to keep the same size.
 */
const boxSize = 18

/**
 * The summary counts the keys of selectedStaffMap, so a deselected member has to leave the map; a
 * key kept with a false value would still be counted. The summary text is a second press target
 * for the checkbox, taken out of accessibility and focus so that the labelled checkbox is the one
 * control announced. The selection goes in as extraData because the rows depend on it even when
 * the list's data is the same.
 */
export const ConvocationStaffView = ({ availableStaffs, selectedStaffMap, searchValue, filters, ...props }: Props) => (
  <View style={styles.column}>
    <View style={[CENTER_ROW, styles.search]}>
      <IconButton
        variant="ghost"
        iconName="filter-variant"
        accessibilityLabel={translate('filters')}
        displayDot={hasEventStaffActiveFilters(filters)}
        onPress={() => props.onShowFilters()}
      />
      <View style={FLEX1}>
        <SearchInput
          autoCorrect={false}
          placeholder={translate('search_staff')}
          searchValue={searchValue}
          onSearchChange={props.onSearchChange}
        />
      </View>
    </View>
    <View style={[SB_ROW, styles.summary]}>
      <Touchable
        role="none"
        accessible={false}
        focusable={false}
        onPress={() => props.onToggleAllStaff()}
        style={FLEX1}
      >
        <Typography>
          {translate('x_on_y_selected', { x: Object.keys(selectedStaffMap).length, y: availableStaffs.length })}
        </Typography>
      </Touchable>
      <View style={styles.box}>
        <Checkbox
          size={boxSize}
          checked={props.allStaffSelected}
          onValueChange={() => props.onToggleAllStaff()}
          accessibilityLabel={translate('select_all')}
        />
      </View>
    </View>
    <Divider />
    <RecyclerList
      data={filtersEventAvailableStaff(availableStaffs, selectedStaffMap, searchValue, filters)}
      extraData={selectedStaffMap}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <StaffRow
          member={item}
          isSelected={Boolean(selectedStaffMap[item.id])}
          onPress={props.onToggleStaffSelection}
        />
      )}
      ListEmptyComponent={<EmptyComponent title={translate('no_users_matching')} />}
    />
    {props.showFilters && (
      <ConvocationStaffFilters
        isOpen
        filters={filters}
        availableStaffs={availableStaffs}
        onFiltersChange={props.onFiltersChange}
        onClose={props.onHideFilters}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  column: { flex: 1, gap: THEME_SPACING_2 },
  search: { gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_2 },
  summary: { paddingHorizontal: THEME_SPACING_4 },
  box: { width: boxSize, height: boxSize },
})
