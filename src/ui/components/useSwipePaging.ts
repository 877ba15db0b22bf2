import { useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { getPageOfSwipe } from './getPageOfSwipe'

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

/** Makes a horizontal list stop at the page next to the one where the finger took hold of it. */
export const useSwipePaging = (pageWidth: number, moveToPage: (index: number) => void) => {
  const startOffset = useRef<number | null>(null)
  return {
    list: {
      decelerationRate: 0,
      onScrollBeginDrag: ({ nativeEvent }: ScrollEvent) => {
        startOffset.current = nativeEvent.contentOffset.x
      },
      onScrollEndDrag: ({ nativeEvent }: ScrollEvent) => {
        moveToPage(getPageOfSwipe(startOffset.current, nativeEvent.contentOffset.x, pageWidth))
        startOffset.current = null
      },
    },
    pageStyle: null,
  }
}
