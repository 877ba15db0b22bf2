/*
 * Lays the visuals out as pages of equal width in a horizontal list and keeps the scroll position
 * and the parent's index in step. The page ref is what prevents a loop: a swipe records its page
 * there before reporting it, so the index that comes back causes no second scroll.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View, type ViewToken } from 'react-native'
import { getInertProps } from '#/platform/inert'
import { useReducedMotion } from '#/platform/reducedMotion'
import type { GalleryVisual as Visual } from '#/ui/components/GalleryContext'
import { useSwipePaging } from '#/ui/components/useSwipePaging'
import { VirtualList, type VirtualListRef } from '#/ui/components/VirtualList'
import { GalleryVisual } from './GalleryVisual'

type Props = { visuals: Visual[]; index: number; width: number; onIndexChange: (index: number) => void }

/** One visual a page. */
export const GalleryPages = ({ visuals, index, width, onIndexChange }: Props) => {
  const list = useRef<VirtualListRef<Visual>>(null)
  const isMotionReduced = useReducedMotion()
  const [isPagingStopped, setIsPagingStopped] = useState(false)
  // Frozen at the first render, so the list's starting place doesn't move along with later pages.
  const [openingIndex] = useState(index)
  /** Where the pages are or are going to. */
  const page = useRef(index)

  const showPage = (target: number, isAnimated: boolean) => {
    page.current = target
    list.current?.scrollToIndex({ index: target, animated: isAnimated && !isMotionReduced })
  }
  const followIndex = useEffectEvent(() => {
    // A neighbour is reached by a visible slide, a farther page by a jump: from 1 to 2 slides,
    // from 1 to 4 doesn't. An index without a visual is ignored.
    if (index !== page.current && visuals[index]) showPage(index, Math.abs(index - page.current) === 1)
  })
  useEffect(() => followIndex(), [index])

  const paging = useSwipePaging(width, (target) => {
    // A swipe beyond either end stays on the first or last page: with 5 visuals, -1 becomes 0 and
    // 5 becomes 4.
    const nearest = Math.min(Math.max(target, 0), visuals.length - 1)
    showPage(nearest, true)
    onIndexChange(nearest)
  })
  // Kept in state so that the list gets the same function at every render, since React Native's
  // lists don't accept a changed handler. It holds the onIndexChange of the first render, so that
  // has to stay valid, as a state setter does.
  const [reportPage] = useState(() => ({ viewableItems: [first] }: { viewableItems: ViewToken<Visual>[] }) => {
    if (typeof first?.index !== 'number') return
    page.current = first.index
    onIndexChange(first.index)
  })

  return (
    <VirtualList
      ref={list}
      horizontal
      data={visuals}
      keyExtractor={(_, position) => String(position)}
      renderItem={({ item, index: position }) => (
        <View style={[{ width, height: '100%' }, paging.pageStyle]} {...getInertProps(position !== index)}>
          {Math.abs(position - index) <= 1 && (
            <GalleryVisual visual={item} focused={position === index} onDisabledScroll={setIsPagingStopped} />
          )}
        </View>
      )}
      extraData={index}
      getItemLayout={(_, position) => ({ index: position, length: width, offset: width * position })}
      initialScrollIndex={visuals[openingIndex] ? openingIndex : 0}
      // A browser stops at drawn pages only. All are from the beginning, but far ones are empty.
      initialNumToRender={visuals.length}
      windowSize={2 * visuals.length}
      scrollEnabled={!isPagingStopped}
      showsHorizontalScrollIndicator={false}
      viewabilityConfig={mostlyVisible}
      onViewableItemsChanged={reportPage}
      {...paging.list}
    />
  )
}

/**
 * With pages as wide as the list, two can't both show 60 percent, so at most one counts as
 * visible. Between pages there may be none, which reportPage skips.
 */
const mostlyVisible = { itemVisiblePercentThreshold: 60 }
