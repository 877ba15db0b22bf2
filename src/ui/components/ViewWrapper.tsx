/*
 * Frames the body of a screen and decides what stands in it. `ViewWrapper` builds the outside: the
 * frame, put off by `DeferredRender` if wanted, within the safe area unless that is disabled.
 * `Body` chooses the inside, with loading before error, error before empty, and the content last.
 * It also holds the refresh state, because a pull-to-refresh changes that choice.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent, type ErrorComponentProps } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useTheme } from '#/ui/theme/useTheme'
import { DeferredRender } from './DeferredRender'
import { EmptyComponent, type EmptyComponentProps } from './EmptyComponent'
import { LoadingView } from './LoadingView'
import { SafeArea, type SafeAreaProps } from './SafeArea'
import { ScrollView, type ScrollViewProps } from './ScrollView'

export type ViewWrapperProps = {
  children?: ReactNode
  isLoading?: boolean
  renderLoading?: ReactNode
  showError?: boolean
  errorProps?: ErrorComponentProps
  renderError?: ReactNode
  isEmpty?: boolean
  emptyProps?: EmptyComponentProps
  renderEmpty?: ReactNode
  hasScrollView?: boolean
  /** Pull-to-refresh; needs `hasScrollView`. */
  onRefresh?: () => Promise<unknown>
  scrollProps?: ScrollViewProps
  disabledScrollViewPadding?: boolean
  hideKeyboardOnScroll?: boolean
  /**
   * Matters only without `hasScrollView`; with it, `disabledScrollViewPadding` decides.
   */
  disabledPadding?: boolean
  paperBackground?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Spread after the frame's own props, so a `style` in here replaces the whole frame style,
   * padding included.
   */
  viewProps?: ViewProps
  /** The content is visible but takes no touches. */
  isViewDisabled?: boolean
  /** The content is drawn one tick late. */
  deferRender?: boolean
  disabledSafeArea?: boolean
  safeAreaProps?: SafeAreaProps
}

/**
 * Applied once: by the frame, or by the content of the `ScrollView` when there is one, so that the
 * scrolling area reaches the edges of the frame.
 */
const padding = 12

/** The body of a screen: shows one of loading, error, empty or content. */
export const ViewWrapper = (props: ViewWrapperProps) => {
  const { hasScrollView, disabledPadding, paperBackground, isViewDisabled, style, viewProps } = props
  const { background } = useTheme()
  const frame = (
    <View
      // Otherwise phones would take the content out and in again with `isViewDisabled`, which closes its open windows.
      collapsable={false}
      style={[
        styles.frame,
        {
          padding: hasScrollView || disabledPadding ? 0 : padding,
          backgroundColor: paperBackground ? background.paper : undefined,
          pointerEvents: isViewDisabled ? 'none' : undefined,
        },
        style,
      ]}
      {...viewProps}
    >
      <Body {...props} />
    </View>
  )
  const content = props.deferRender ? <DeferredRender>{frame}</DeferredRender> : frame
  return props.disabledSafeArea ? content : <SafeArea {...props.safeAreaProps}>{content}</SafeArea>
}

const Body = (props: ViewWrapperProps) => {
  const { onRefresh } = props
  // The hook has to run before the early returns below, as hooks must be called in the same order
  // at each drawing.
  const [refreshing, refresh] = useRefreshControl(async () => onRefresh?.())
  // During a pull the content stays, even if the owner reports loading. Otherwise `LoadingView`
  // would replace the `ScrollView` together with its refresh indicator and scroll position.
  if (props.isLoading && !refreshing) {
    return props.renderLoading ?? <LoadingView onLeave={props.errorProps?.onExit} />
  }
  // A screen that is both failed and empty shows the error.
  if (props.showError) return <CenterView>{props.renderError ?? <ErrorComponent {...props.errorProps} />}</CenterView>
  if (props.isEmpty) return <CenterView>{props.renderEmpty ?? <EmptyComponent {...props.emptyProps} />}</CenterView>
  if (!props.hasScrollView) return props.children
  // Without `onRefresh` no handler is passed on. `scrollProps` comes last and wins; a
  // `contentContainerStyle` in it replaces the padding.
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={{ padding: props.disabledScrollViewPadding ? 0 : padding }}
      refreshing={refreshing}
      onRefresh={onRefresh && refresh}
      hideKeyboardOnScroll={props.hideKeyboardOnScroll}
      {...props.scrollProps}
    >
      {props.children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%', height: '100%' },
  scroll: { position: 'relative' },
})
