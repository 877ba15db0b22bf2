import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { useTabletBreakpoint } from '#/ui/components/useBreakpoint'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { GameCard, type GameCardSettings } from './GameCard'

type Props = Omit<GameCardSettings, 'backgroundColor'> & {
  games: GameSearchItem[]
  onSearchAccountGames: () => Promise<unknown>
  onEndReached: () => void
  ListFooterComponent: ReactElement | null
  ListEmptyComponent: ReactElement | null
}

const itemHeight = 100

/** On a tablet two side by side. */
export const AccountGamesListView = (props: Props) => {
  const { games, onSearchAccountGames, onEndReached, ListFooterComponent, ListEmptyComponent, ...settings } = props
  const { background } = useTheme()
  const [refreshing, refresh] = useRefreshControl(() => onSearchAccountGames())
  return (
    <RecyclerList
      data={games}
      numColumns={useTabletBreakpoint() ? 2 : 1}
      estimatedItemSize={itemHeight}
      keyExtractor={({ eventId }) => eventId}
      contentContainerStyle={styles.list}
      refreshing={refreshing}
      onRefresh={refresh}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.1}
      ListFooterComponent={ListFooterComponent}
      ListEmptyComponent={ListEmptyComponent}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <GameCard game={item} backgroundColor={background.paper} {...settings} />
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  /** The last card can be scrolled above the round button. */
  list: { padding: THEME_SPACING, paddingBottom: 80 },
  cell: { minHeight: itemHeight, paddingHorizontal: THEME_SPACING },
})
