/*
 * Wraps `FlatList`, sending the refresh, keyboard and drag props through `useListDefaults`. The
 * remaining props are spread last, so a caller can override the defaults, `removeClippedSubviews`
 * included.
 */
import type { Ref } from 'react'
import { FlatList, type FlatListProps } from 'react-native'
import { type ListExtras, useListDefaults } from './useListDefaults'

export type VirtualListRef<Item> = FlatList<Item>
export type VirtualListProps<Item> = Omit<FlatListProps<Item>, keyof ListExtras> &
  ListExtras & { ref?: Ref<VirtualListRef<Item>> }

export const VirtualList = <Item,>({
  onRefresh,
  showRefresing,
  refreshing,
  hideKeyboardOnScroll,
  onScrollBeginDrag,
  ...props
}: VirtualListProps<Item>) => (
  <FlatList
    removeClippedSubviews={false}
    {...useListDefaults({ onRefresh, showRefresing, refreshing, hideKeyboardOnScroll, onScrollBeginDrag })}
    {...props}
  />
)
