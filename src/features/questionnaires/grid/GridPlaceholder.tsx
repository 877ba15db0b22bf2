/*
 * Draws a blank bar and ten blank cards in place of the grid while it loads.
 */
import { StyleSheet, View } from 'react-native'
import { Skeleton } from '#/ui/components/Skeleton'

/**
 * The list is fixed, so its numbers can serve as stable keys.
 */
const cards = Array.from({ length: 10 }, (_, index) => index)

export const GridPlaceholder = () => (
  <View>
    <Skeleton height={50} disabledBorderRadius />
    <View style={styles.cards}>
      {cards.map((card) => (
        <Skeleton key={card} height={200} style={styles.card} />
      ))}
    </View>
  </View>
)

/**
 * A card is at least 150 wide and grows, so the wrapped rows fill the width.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly' },
  card: { flexGrow: 1, minWidth: 150, margin: 4 },
})
