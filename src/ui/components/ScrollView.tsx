/*
 * Sends the list extras through `useListDefaults` and gives the result to the native scroll view.
 * The remaining props come last, so a caller can override both these defaults and
 * `removeClippedSubviews`.
 */
import type { Ref } from 'react'
import { type ScrollViewProps as NativeProps, ScrollView as NativeScrollView } from 'react-native'
import { type ListExtras, useListDefaults } from './useListDefaults'

export type ScrollViewRef = NativeScrollView
export type ScrollViewProps = NativeProps & ListExtras & { ref?: Ref<ScrollViewRef> }

export const ScrollView = ({
  onRefresh,
  showRefresing,
  refreshing,
  hideKeyboardOnScroll,
  onScrollBeginDrag,
  ...props
}: ScrollViewProps) => (
  <NativeScrollView
    removeClippedSubviews={false}
    {...useListDefaults({ onRefresh, showRefresing, refreshing, hideKeyboardOnScroll, onScrollBeginDrag })}
    {...props}
  />
)
