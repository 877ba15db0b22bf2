import { useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { VirtualList } from '#/ui/components/VirtualList'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { CarouselCard } from './CarouselCard'

type Props = { documents: MediaDocument[]; onPressDocument: (documentId: string) => void }

/** A page for each document, as wide as the window. */
export const ImportantDocuments = ({ documents, onPressDocument }: Props) => {
  const { width } = useWindowDimensions()
  const [page, setPage] = useState(0)
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setPage(Math.round(nativeEvent.contentOffset.x / width))
  return (
    <View>
      <VirtualList
        // Of another width, the pages are built anew.
        key={width}
        horizontal
        pagingEnabled
        data={documents}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <CarouselCard document={item} width={width} onPressVisual={() => onPressDocument(item.id)} />
        )}
        getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
        showsHorizontalScrollIndicator={false}
        onScroll={followScroll}
        scrollEventThrottle={32}
      />
      {documents.length > 1 && (
        <View style={styles.dots}>
          {documents.map(({ id }, index) => (
            <View key={id} style={[styles.dot, index === page && styles.currentDot]} />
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
  dot: { width: dotSize, height: dotSize, borderRadius: dotSize / 2, backgroundColor: '#ffffff', opacity: 0.5 },
  currentDot: { opacity: 1 },
})
