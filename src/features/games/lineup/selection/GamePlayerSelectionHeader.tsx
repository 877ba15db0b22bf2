/*
 * Draws the controls above the player list: filters, display options, the text search, the wider
 * player search and the removal of everyone. It holds no state, so the search text and the filter
 * mark come from props and each press goes back through a callback. Buttons whose action makes no
 * sense in the current selection are left out rather than disabled, while loading disables those
 * that are shown.
 */
import { StyleSheet, View } from 'react-native'
import { isPitchAvailableForSport } from '#/club/pitch/pitchRules'
import { translate, translateScouting } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { SearchInput } from '#/ui/components/SearchInput'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  sportId?: string | null
  isLoading: boolean
  searchValue: string
  onSearchChange: (text: string) => void
  /**
   * Puts a dot on the filters button, so that a shortened list is explained while the filter sheet
   * is closed.
   */
  hasFilters: boolean
  onShowFilters: () => void
  /**
   * Reachable just for sports with a pitch, as the button is not drawn for others.
   */
  onShowDisplay: () => void
  /** Looks for players beyond the team. */
  onSearchPlayer?: () => void
  /**
   * Leaving this out hides the delete button; the same holds for onSearchPlayer and its icon.
   */
  onRemoveAll?: () => void
}

/**
 * The two optional callbacks are taken out by name because their presence decides what is drawn;
 * the remaining props are read where they are used.
 */
export const GamePlayerSelectionHeader = ({ sportId, isLoading, onSearchPlayer, onRemoveAll, ...props }: Props) => {
  const { background } = useTheme()
  // The delete button leads here and not straight to onRemoveAll, so nobody is removed until the
  // question is answered.
  const askToRemoveAll = () =>
    askToDelete({
      title: translate('warning'),
      message: translate('game.delete_all_players_confirmation'),
      answer: translate('remove'),
      onDelete: () => onRemoveAll?.(),
      isModal: true,
    })
  return (
    <View style={[styles.header, { backgroundColor: background.paper }]}>
      <View style={styles.row}>
        <Button
          isSmall
          variant="outlined"
          borderRadius="full"
          endIconName="filter-variant"
          displayDot={props.hasFilters}
          disabled={isLoading}
          onPress={props.onShowFilters}
        >
          {translate('filters')}
        </Button>
        {isPitchAvailableForSport(sportId) && (
          <Button
            isSmall
            variant="outlined"
            borderRadius="full"
            endIconName="view-dashboard-edit-outline"
            disabled={isLoading}
            onPress={props.onShowDisplay}
          >
            {translateScouting('representation.label')}
          </Button>
        )}
      </View>
      <View style={styles.row}>
        <View style={styles.search}>
          <SearchInput
            placeholder={translate('search_player')}
            searchValue={props.searchValue}
            onSearchChange={props.onSearchChange}
            loading={isLoading}
            autoComplete="name"
            textContentType="name"
          />
        </View>
        {onSearchPlayer && (
          <IconButton
            size="sm"
            variant="ghost"
            iconName="account-search"
            accessibilityLabel={translate('search_player')}
            disabled={isLoading}
            onPress={onSearchPlayer}
          />
        )}
        {onRemoveAll && (
          <IconButton size="sm" variant="ghost" iconName="delete" disabled={isLoading} onPress={askToRemoveAll} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
  search: { flex: 1 },
})
