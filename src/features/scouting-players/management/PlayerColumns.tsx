import { StyleSheet, View } from 'react-native'
import { useTabletBreakpoint } from '#/ui/components/useBreakpoint'
import { VirtualList, type VirtualListProps } from '#/ui/components/VirtualList'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'

/** A card takes an old phone long to draw: first those on the screen, then few at a time. */
const cardsAtOnce = 6

/** Players below each other, on a tablet two side by side. */
export const PlayerColumns = <Player,>({ renderItem, ...props }: VirtualListProps<Player>) => {
  const columns = useTabletBreakpoint() ? 2 : 1
  return (
    <VirtualList
      // A list can't change its number of columns.
      key={columns}
      numColumns={columns}
      columnWrapperStyle={columns > 1 ? styles.row : undefined}
      initialNumToRender={cardsAtOnce}
      maxToRenderPerBatch={cardsAtOnce}
      windowSize={7}
      contentContainerStyle={styles.list}
      renderItem={(info) => <View style={columns > 1 ? styles.half : undefined}>{renderItem?.(info)}</View>}
      {...props}
    />
  )
}

const styles = StyleSheet.create({
  /** The last card can be scrolled above the round button. */
  list: { gap: THEME_SPACING_2, padding: VIEW_SPACING, paddingBottom: 80 },
  row: { gap: THEME_SPACING_2 },
  half: { width: '50%', flexShrink: 1 },
})
