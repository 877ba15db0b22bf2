/*
 * Draws the bar above a team's players: a button for the filters, one for the display options, and
 * the search field. It holds no state: the filters and the search text come in as props, and
 * presses and searches go back through the callbacks of the players tab. The dot on the filters
 * button is worked out from the filters on each render.
 */
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SearchInput } from '#/ui/components/SearchInput'
import { THEME_SPACING } from '#/ui/theme/spacing'
import type { TeamPlayersTab } from './teamPlayerStore'
import { shouldShowTeamFiltersBadge } from './teamPlayers'

type Props = Pick<
  TeamPlayersTab,
  'filters' | 'searchValue' | 'onToggleFilters' | 'onToggleDisplayOptions' | 'onSearchPlayer'
>

/**
 * The toggles are called from arrow functions without arguments, so the press event never reaches
 * them.
 */
export const ScoutingTeamPlayersHeader = ({ filters, searchValue, ...actions }: Props) => (
  <HeaderNavigationCard>
    <View style={styles.buttons}>
      <Button
        variant="ghost"
        endIconName="filter-variant"
        displayDot={shouldShowTeamFiltersBadge(filters)}
        onPress={() => actions.onToggleFilters()}
      >
        {translateScouting('filters')}
      </Button>
      <Button
        variant="ghost"
        endIconName="view-dashboard-edit-outline"
        typographyProps={{ numberOfLines: 2 }}
        style={styles.shrink}
        onPress={() => actions.onToggleDisplayOptions()}
      >
        {translateScouting('display_type')}
      </Button>
    </View>
    <SearchInput searchValue={searchValue} onSearchChange={actions.onSearchPlayer} />
  </HeaderNavigationCard>
)

/**
 * `shrink` lets the second button give way on a narrow screen, where its label may wrap onto two
 * lines.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: THEME_SPACING },
  shrink: { flexShrink: 1 },
})
