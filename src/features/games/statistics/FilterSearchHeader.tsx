/*
 * Puts a filter button and a search field side by side in a header card. It keeps no state: the
 * caller owns the search text and the filters, and is told of presses.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SearchInput, type SearchInputProps } from '#/ui/components/SearchInput'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = SearchInputProps & { hasActiveFilters: boolean; onPressFilters: () => void }

/**
 * Whatever isn't about filters goes on to SearchInput untouched, so its props can change without a
 * change here.
 */
export const FilterSearchHeader = ({ hasActiveFilters, onPressFilters, ...searchProps }: Props) => (
  <HeaderNavigationCard>
    <View style={styles.row}>
      <Button variant="ghost" endIconName="filter-variant" displayDot={hasActiveFilters} onPress={onPressFilters}>
        {translate('filters')}
      </Button>
      <View style={styles.search}>
        <SearchInput {...searchProps} />
      </View>
    </View>
  </HeaderNavigationCard>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  search: { flex: 1 },
})
