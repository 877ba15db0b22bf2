/*
 * Draws the search field and the sorting controls above the list of shortlists. It is fully
 * controlled: the values come from the store's state, and each press or keystroke calls a store
 * action that sends the new value back as a prop. While disabled, the sorting controls are locked
 * but the search field still takes text.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/useLocalStore'
import { Chip } from '#/ui/components/Chip'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { SearchInput } from '#/ui/components/SearchInput'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { AddToShortlistActions, AddToShortlistState } from './addToShortlistStore'
import type { SortField } from './offeredShortlists'

/**
 * The caller spreads the store's whole state and its bound actions into this component, so a new
 * state field or action arrives here without further wiring.
 */
type Props = AddToShortlistState & BoundActions<AddToShortlistActions> & { disabled: boolean }

/**
 * The first entry is the field the store sorts by, the second the end of its translation key. They
 * differ for label, whose chip reads shortlist.sort.name. The order here is the order of the
 * chips.
 */
const fields: [SortField, string][] = [
  ['last_update', 'last_update'],
  ['label', 'name'],
]

/** Searches and sorts the shortlists. */
export const AddToShortlistHeader = ({ disabled, sortDirection, sortField, ...props }: Props) => (
  <HeaderNavigationCard style={styles.header}>
    <SearchInput
      placeholder={translate('search')}
      searchValue={props.searchValue}
      onSearchChange={props.onSearchValueChange}
    />
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.sorting}>
      <IconButton
        isSmall
        disabled={disabled}
        iconName={sortDirection === 'asc' ? 'sort-ascending' : 'sort-descending'}
        onPress={() => props.onSortDirectionChange(sortDirection === 'asc' ? 'desc' : 'asc')}
      />
      {fields.map(([field, text]) => (
        <Chip
          key={field}
          disabled={disabled}
          variant={sortField === field ? 'contained' : 'outlined'}
          isSelected={sortField === field}
          startIconName="sort-variant"
          onPress={() => props.onSortFieldChange(field)}
        >
          {translateScouting(`shortlist.sort.${text}`)}
        </Chip>
      ))}
    </ScrollView>
  </HeaderNavigationCard>
)

const styles = StyleSheet.create({
  header: { gap: THEME_SPACING_2 },
  sorting: { alignItems: 'center', gap: THEME_SPACING_2 },
})
