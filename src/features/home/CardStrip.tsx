import { type ReactElement, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { FRAME_MARGIN } from './WidgetWrapper'

const useCardWidth = () => Math.min(useWindowDimensions().width * 0.85, 500)

type Props<Item> = {
  data: Item[]
  getKey: (item: Item) => string
  renderCard: (item: Item) => ReactElement
  /** The card to begin with. It stays where the user has moved it. */
  initialIndex?: number
  /** A last card. */
  footer?: ReactElement | false
  minHeight?: number
}

/** A widget's cards side by side. They slide out at the edges of the screen. */
export const CardStrip = <Item,>({ data, getKey, renderCard, initialIndex = 0, footer, minHeight }: Props<Item>) => {
  const width = useCardWidth()
  const [firstIndex] = useState(initialIndex)
  const renderBox = (card: ReactElement) => <View style={[styles.box, { width }]}>{card}</View>
  return (
    <VirtualList
      // The list only looks once for where it begins.
      key={width}
      horizontal
      data={data}
      keyExtractor={getKey}
      renderItem={({ item }) => renderBox(renderCard(item))}
      ListFooterComponent={footer ? renderBox(footer) : null}
      ListFooterComponentStyle={styles.footer}
      initialScrollIndex={firstIndex}
      getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={[styles.content, { minHeight }]}
    />
  )
}

type PlaceholderProps = { height: number; marginVertical?: number }

export const CardStripPlaceholder = ({ height, marginVertical = 0 }: PlaceholderProps) => {
  const width = useCardWidth() - CARD_GAP
  return (
    <View style={[styles.strip, styles.content, styles.placeholders, { height, paddingVertical: marginVertical }]}>
      <Skeleton width={width} height="100%" />
      <Skeleton width={width} height="100%" />
    </View>
  )
}

/** Each card keeps it free at its right. */
export const CARD_GAP = 10

const styles = StyleSheet.create({
  strip: { marginHorizontal: -FRAME_MARGIN },
  content: { paddingHorizontal: FRAME_MARGIN },
  box: { minHeight: 100 },
  footer: { flexDirection: 'row' },
  placeholders: { flexDirection: 'row', gap: CARD_GAP, overflow: 'hidden' },
})
