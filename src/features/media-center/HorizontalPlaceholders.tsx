/*
 * Draws three grey cards in a row, in the size that the parent gives.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '#/ui/components/Skeleton'
import { VIEW_SPACING } from '#/ui/theme/spacing'

const cards = ['1', '2', '3']

/** A horizontal list that still loads. */
export const HorizontalPlaceholders = ({ width, height }: { width: number; height: number }) => (
  <View style={[horizontalList.content, styles.row]}>
    {cards.map((card) => (
      <Skeleton key={card} width={width} height={height} />
    ))}
  </View>
)

/**
 * Gap and padding sit apart from the row's own styles, so a list that uses them too lines up with
 * its placeholders.
 */
export const horizontalList = StyleSheet.create({
  // The cards' shadows need some room below.
  content: { gap: VIEW_SPACING, paddingHorizontal: VIEW_SPACING, paddingBottom: VIEW_SPACING },
})

/**
 * Cuts off the cards that don't fit into the width.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', overflow: 'hidden' } })
