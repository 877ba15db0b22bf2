import { Keyboard, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { PullToRefresh } from './PullToRefresh'

type ScrollHandler = ((event: NativeSyntheticEvent<NativeScrollEvent>) => void) | null | undefined

export type ListExtras = {
  /** Pulling the content down past its top calls it. */
  onRefresh?: (() => void) | null
  /** Shows a refresh in progress without offering the gesture. */
  showRefresing?: boolean
  refreshing?: boolean | null
  hideKeyboardOnScroll?: boolean
}

type Options = ListExtras & { onScrollBeginDrag?: ScrollHandler }

/** What every scrolling surface of the app has in common. */
export const useListDefaults = ({
  onRefresh,
  showRefresing,
  refreshing,
  hideKeyboardOnScroll,
  onScrollBeginDrag,
}: Options) => {
  const { isDark } = useTheme()
  return {
    nestedScrollEnabled: true,
    // Else the first tap on a search's result would only close the keyboard.
    keyboardShouldPersistTaps: 'handled' as const,
    indicatorStyle: isDark ? ('white' as const) : ('black' as const),
    refreshControl:
      onRefresh || showRefresing ? (
        <PullToRefresh refreshing={refreshing ?? false} onRefresh={onRefresh ?? undefined} />
      ) : undefined,
    onScrollBeginDrag: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      onScrollBeginDrag?.(event)
      if (hideKeyboardOnScroll) Keyboard.dismiss()
    },
  }
}
