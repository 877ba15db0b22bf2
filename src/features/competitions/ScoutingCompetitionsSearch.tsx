/*
 * Renders a controlled search field and, beside it, a button that leaves for the global search.
 * The text belongs to the caller: each change goes out through onSearch and comes back as
 * searchTxt. The button needs both the scouting search feature and a handler.
 */
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { FullTextUnifiedDataType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { IconButton } from '#/ui/components/IconButton'
import { SearchInput } from '#/ui/components/SearchInput'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = {
  searchTxt: string
  onSearch?: (text: string) => void
  loading?: boolean
  disabled?: boolean
  onNavigateToGlobalSearch?: (types: FullTextUnifiedDataType[]) => void
}

/**
 * Handed to the handler on each press of the button; a handler without parameters, as the
 * confederation lists pass, ignores it.
 */
const searchedTypes = [FullTextUnifiedDataType.Competition, FullTextUnifiedDataType.Team]

/** Searches the list below it; the button beside it searches everywhere. */
export const ScoutingCompetitionsSearch = ({
  searchTxt,
  onSearch,
  loading = false,
  disabled = false,
  onNavigateToGlobalSearch,
}: Props) => {
  // This hook has to stay above the early return, or the number of hooks would change between
  // renders when onSearch comes or goes.
  const canSearch = useSdk().featureAccess.scouting.search
  const isLocked = loading || disabled
  // Without onSearch the whole header goes, the global search button included.
  if (!onSearch) return null
  return (
    <View style={[CENTER_ROW, styles.header]}>
      <View style={styles.field}>
        <SearchInput
          isFloating
          placeholder={translateScouting('search.title')}
          searchValue={searchTxt}
          onSearchChange={onSearch}
          loading={isLocked}
        />
      </View>
      {canSearch && onNavigateToGlobalSearch && (
        <IconButton
          size="sm"
          variant="ghost"
          iconName="tab-search"
          accessibilityLabel={translateScouting('search.placeholder')}
          disabled={isLocked}
          onPress={() => onNavigateToGlobalSearch(searchedTypes)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: VIEW_SPACING, marginBottom: VIEW_SPACING },
  field: { flex: 1 },
})
