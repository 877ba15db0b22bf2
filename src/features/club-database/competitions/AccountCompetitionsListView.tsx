import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AccountCompetition } from '#/club/competitions/competitionRecords'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { useTabletBreakpoint } from '#/ui/components/useBreakpoint'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { CompetitionCard } from './CompetitionCard'

type Props = {
  competitions: AccountCompetition[]
  onPressCompetition: (competition: AccountCompetition) => void
  onRefresh: () => Promise<unknown>
  onEndReached: () => void
  ListHeaderComponent: ReactElement | null
  ListFooterComponent: ReactElement | null
  ListEmptyComponent: ReactElement | null
}

/** On a tablet two side by side. */
export const AccountCompetitionsListView = ({ competitions, onPressCompetition, onRefresh, ...parts }: Props) => {
  const [refreshing, refresh] = useRefreshControl(onRefresh)
  return (
    <RecyclerList
      data={competitions}
      numColumns={useTabletBreakpoint() ? 2 : 1}
      estimatedItemSize={50}
      keyExtractor={({ id }, index) => `${index}-${id}`}
      contentContainerStyle={styles.list}
      refreshing={refreshing}
      onRefresh={refresh}
      onEndReachedThreshold={0.1}
      renderItem={({ item }) => (
        <View style={styles.cell}>
          <CompetitionCard competition={item} onPress={() => onPressCompetition(item)} />
        </View>
      )}
      {...parts}
    />
  )
}

const styles = StyleSheet.create({
  /** The last card can be scrolled above the round button. */
  list: { padding: THEME_SPACING, paddingBottom: 80 },
  cell: { padding: THEME_SPACING },
})
