/*
 * Wraps `SectionList` with the list behaviour that `useListDefaults` derives from the refresh,
 * keyboard and drag props. Those five go through the hook instead of straight to the list; all
 * other props are spread last and override the defaults.
 */
import type { Ref } from 'react'
import { type DefaultSectionT, SectionList, type SectionListProps } from 'react-native'
import { type ListExtras, useListDefaults } from './useListDefaults'

export type GroupedListRef<Item, Section = DefaultSectionT> = SectionList<Item, Section>
export type GroupedListProps<Item, Section = DefaultSectionT> = Omit<
  SectionListProps<Item, Section>,
  keyof ListExtras
> &
  ListExtras & { ref?: Ref<GroupedListRef<Item, Section>> }

export const GroupedList = <Item, Section = DefaultSectionT>({
  onRefresh,
  showRefresing,
  refreshing,
  hideKeyboardOnScroll,
  onScrollBeginDrag,
  ...props
}: GroupedListProps<Item, Section>) => (
  <SectionList<Item, Section>
    removeClippedSubviews={false}
    {...useListDefaults({ onRefresh, showRefresing, refreshing, hideKeyboardOnScroll, onScrollBeginDrag })}
    {...props}
  />
)
