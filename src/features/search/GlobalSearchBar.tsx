/*
 * Draws the header of the search: a text field, the filters and the display settings. Text and
 * filters are kept in the search store under searchId, so each id has its own search, and changes
 * go there through onSearchByTxt and onChangeFilters. Only the text as typed is kept here, while
 * changes of the display settings go straight to the caller.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ScoutingPlayerListRepresentation } from '#/club/scouting-players/ScoutingPlayerListRepresentation'
import { useSearch } from '#/club/search/SearchContext'
import { translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SearchInput } from '#/ui/components/SearchInput'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { ScoutingSearchFilters } from './ScoutingSearchFilters'

type Props = {
  searchId: string
  /**
   * With a single type there is nothing to choose, and the filters aren't drawn.
   */
  searchableEntityTypes: FullTextUnifiedDataType[]
  autoFocus?: boolean
  isDisplayDense: boolean
  isDisplayNickname: boolean
  onChangeDisplayDense: (isDense: boolean) => void
  onChangeDisplayNickname: (isNickname: boolean) => void
}

export const GlobalSearchBar = ({ searchId, searchableEntityTypes, autoFocus, ...display }: Props) => {
  // item is undefined until the store knows this searchId; the text then counts as empty and the
  // nickname switch is hidden.
  const { item, isLoading, ...search } = useSearch((store) => ({
    item: store.searchMap[searchId],
    isLoading: Boolean(store.loadingMap.onSearchScouting),
    availableOfficialSources: store.availableOfficialSources,
    onSearchByTxt: store.onSearchByTxt,
    onChangeFilters: store.onChangeFilters,
  }))
  // The raw text, blanks included. Typing 'ann ' leaves 'ann' in the store, the two match once
  // trimmed, and the field shows 'ann '; when the store holds another text, that one is shown.
  const [typed, setTyped] = useState('')
  const searchTxt = item?.searchTxt ?? ''
  return (
    <HeaderNavigationCard>
      <View style={styles.row}>
        <View style={styles.field}>
          <SearchInput
            placeholder={translateScouting('search.placeholder')}
            // The search drops the blank after a word, the field must not.
            searchValue={typed.trim() === searchTxt ? typed : searchTxt}
            onSearchChange={(text) => {
              setTyped(text)
              search.onSearchByTxt(searchId, text)
            }}
            loadingSearch={isLoading}
            autoCorrect={false}
            autoFocus={autoFocus}
          />
        </View>
        {searchableEntityTypes.length > 1 && (
          <ScoutingSearchFilters
            filters={item?.filters}
            availableOfficialSources={search.availableOfficialSources}
            searchableEntityTypes={searchableEntityTypes}
            onChangeFilters={(filters) => search.onChangeFilters(searchId, filters)}
            loadingSearch={isLoading}
          />
        )}
        <ScoutingPlayerListRepresentation
          isSmall
          {...display}
          hideSearchNickname={!item?.filters.types.includes(FullTextUnifiedDataType.Player)}
        />
      </View>
    </HeaderNavigationCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  field: { flex: 1 },
})
