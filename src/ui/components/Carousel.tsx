/*
 * Shows items as pages of a fixed width in a horizontal list and marks the current one among a row
 * of dots. Scrolling feeds `followScroll`, which turns the offset into a page number; that state
 * then picks the bright dot and tells `renderPage` which page is current. A single item gets no
 * dots.
 */
import { type ReactElement, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { VirtualList } from './VirtualList'

type Props<Item> = {
  items: Item[]
  /**
   * Serves as key for both the pages and the dots, so it has to be unique among the items.
   */
  getKey: (item: Item) => string
  /** Of each page. */
  width: number
  renderPage: (item: Item, isCurrent: boolean) => ReactElement
  dotColor?: string
  /** The dots lie over the lower edge of the pages unless told otherwise. */
  dotsStyle?: StyleProp<ViewStyle>
}

/** Pages that are swiped one at a time, with a dot for each. */
export const Carousel = <Item,>({ items, getKey, width, renderPage, dotColor = '#ffffff', dotsStyle }: Props<Item>) => {
  // Lives outside the list, so when a new width rebuilds the list, it opens again at the page last
  // seen.
  const [page, setPage] = useState(0)
  // The page changes halfway through a swipe: at a width of 300, an offset of 140 rounds to page 0
  // and one of 160 to page 1.
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setPage(Math.round(nativeEvent.contentOffset.x / width))
  return (
    <View>
      <VirtualList
        // Of another width, the pages are built anew.
        key={width}
        horizontal
        pagingEnabled
        data={items}
        initialScrollIndex={Math.min(page, items.length - 1)}
        keyExtractor={getKey}
        renderItem={({ item, index }) => renderPage(item, index === page)}
        getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
        showsHorizontalScrollIndicator={false}
        onScroll={followScroll}
        scrollEventThrottle={32}
      />
      {items.length > 1 && (
        <View style={[styles.dots, dotsStyle]}>
          {items.map((item, index) => (
            <View
              key={getKey(item)}
              style={[styles.dot, { backgroundColor: dotColor }, index === page && styles.currentDot]}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const dotSize = 8

const styles = StyleSheet.create({
  dots: {
    ...FULLY_CENTER,
    position: 'absolute',
    bottom: THEME_SPACING_2,
    width: '100%',
    flexDirection: 'row',
    gap: THEME_SPACING,
    pointerEvents: 'none',
  },
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize / 2, opacity: 0.5 },
  currentDot: { opacity: 1 },
})
