/*
 * Draws the controls above the managed players: a button for the filter sheet, the display
 * switches, the sort direction and one chip per sort field. It holds no state of its own; what it
 * shows comes from the store's state and each press calls a bound store action. The filter and
 * sort controls are disabled while players load. The filter sheet is mounted here even when
 * closed, so its draft survives between openings and relies on isOpen to be brought back to the
 * applied filters.
 */
import { StyleSheet, View } from 'react-native'
import { ScoutingPlayerListRepresentation } from '#/club/scouting-players/ScoutingPlayerListRepresentation'
import { translate, translateScouting } from '#/i18n/toolkit'
import { SortDirection } from '#/model/enums'
import { PlayerManagementSortField } from '#/model/scoutingEnums'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { ScrollView } from '#/ui/components/ScrollView'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { isFiltered } from './playersManagementFilters'
import type { PlayersManagementActions, PlayersManagementState } from './playersManagementStore'
import { ScoutingPlayersManagementFilters } from './ScoutingPlayersManagementFilters'

/**
 * State and actions arrive side by side in one flat object, which lets the parent spread its own
 * props here.
 */
type Props = PlayersManagementState & BoundActions<PlayersManagementActions> & { isLoading: boolean }

/**
 * Both the chips on offer, in this order, and the fields for which a translation is looked up. A
 * field added here also needs its 'player-management.sort.' label.
 */
const sortFields = [
  PlayerManagementSortField.LastName,
  PlayerManagementSortField.BirthDate,
  PlayerManagementSortField.Country,
]

/**
 * A field outside the list above comes back as its raw value instead of asking for a translation
 * key.
 */
const translatePlayerManagementSortField = (field: PlayerManagementSortField) =>
  sortFields.includes(field) ? translateScouting(`player-management.sort.${field}`) : field

/** How the list is filtered, drawn and ordered. */
export const ScoutingPlayersManagementHeader = ({ filters, sort, isLoading, ...props }: Props) => {
  // One flag decides the icon, the spoken label and the next direction, so the three agree: the
  // button describes the current order, and pressing it asks for the opposite one. The dot on the
  // filter button likewise follows the applied filters, not what is being ticked in the sheet.
  const isAscending = sort.direction === SortDirection.Ascending
  return (
    <HeaderNavigationCard disabledPadding>
      <View style={SB_ROW}>
        <Button
          isSmall
          variant="ghost"
          endIconName="filter-variant"
          displayDot={isFiltered(filters)}
          disabled={isLoading}
          onPress={() => props.onShowModalFilters()}
        >
          {translate('filters')}
        </Button>
        <ScoutingPlayerListRepresentation
          isDisplayDense={props.isDisplayDense}
          onChangeDisplayDense={props.onChangeDisplayDense}
          isDisplayNickname={props.isDisplayNickname}
          onChangeDisplayNickname={props.onChangeDisplayNickname}
        />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={[CENTER_ROW, styles.sort]}>
        <IconButton
          isSmall
          variant="ghost"
          iconName={isAscending ? 'sort-ascending' : 'sort-descending'}
          accessibilityLabel={translate(isAscending ? 'ascending' : 'descending')}
          disabled={isLoading}
          onPress={() => props.onOrderDirectionChange(isAscending ? SortDirection.Descending : SortDirection.Ascending)}
        />
        {sortFields.map((field) => (
          <Chip
            key={field}
            variant={field === sort.field ? 'contained' : 'outlined'}
            isSelected={field === sort.field}
            disabled={isLoading}
            onPress={() => props.onOrderFieldChange(field)}
          >
            {translatePlayerManagementSortField(field)}
          </Chip>
        ))}
      </ScrollView>
      <ScoutingPlayersManagementFilters
        isOpen={props.showModalFilter}
        onClose={props.onCloseModalFilters}
        filters={filters}
        onFiltersChange={props.onFiltersChange}
      />
    </HeaderNavigationCard>
  )
}

const styles = StyleSheet.create({
  sort: { gap: THEME_SPACING, paddingHorizontal: THEME_SPACING_2, paddingBottom: THEME_SPACING_2 },
})
