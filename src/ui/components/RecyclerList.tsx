/*
 * Wraps FlashList with the defaults of `useListDefaults` and, on request, a button that leads back
 * to the top. A scroll event goes to the caller's handler first and then updates `isFarDown`,
 * which shows or hides the button. The remaining props are spread last, so they win over the
 * defaults.
 */
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from './IconButton'
import { type ListExtras, useListDefaults } from './useListDefaults'

export type RecyclerListRef<Item> = FlashListRef<Item>
export type RecyclerListProps<Item> = Omit<FlashListProps<Item>, keyof ListExtras> &
  ListExtras & {
    ref?: Ref<RecyclerListRef<Item>>
    enabledScrollToTop?: boolean
    /** Rows are measured; kept for lists that know their height. */
    estimatedItemSize?: number
  }

const farFromTop = 300

/** For long lists: rows that left the screen are used again. */
export const RecyclerList = <Item,>({
  ref,
  enabledScrollToTop,
  estimatedItemSize: _estimatedItemSize,
  onRefresh,
  showRefresing,
  refreshing,
  hideKeyboardOnScroll,
  onScrollBeginDrag,
  onScroll,
  ...props
}: RecyclerListProps<Item>) => {
  const list = useRef<RecyclerListRef<Item>>(null)
  const [isFarDown, setIsFarDown] = useState(false)
  // The button needs the list too, so the component keeps a ref of its own and hands the same
  // instance to the caller.
  useImperativeHandle(ref, () => list.current as RecyclerListRef<Item>)
  return (
    <>
      <FlashList
        ref={list}
        {...useListDefaults({ onRefresh, showRefresing, refreshing, hideKeyboardOnScroll, onScrollBeginDrag })}
        onScroll={(event) => {
          onScroll?.(event)
          // Storing a boolean instead of the offset spares a redraw for each scroll event. An
          // offset of 300 still hides the button, 301 shows it.
          setIsFarDown(event.nativeEvent.contentOffset.y > farFromTop)
        }}
        {...props}
      />
      {enabledScrollToTop && isFarDown && (
        <View style={styles.scrollToTop}>
          <IconButton
            iconName="chevron-up"
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
            accessibilityLabel={translate('move_up')}
          />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  scrollToTop: { position: 'absolute', right: 20, bottom: 20 },
})
