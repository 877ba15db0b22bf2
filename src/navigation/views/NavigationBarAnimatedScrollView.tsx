/*
 * Keeps the tab row and the line under it in step with the pager's animated position. The scroll
 * view follows the position by calls from JavaScript, while the line is driven by interpolations
 * of the same value. Both work from the measured tab widths and from the same list of tab indices.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { followAnimation } from '#/platform/followAnimation'
import { ScrollView, type ScrollViewRef } from '#/ui/components/ScrollView'
import { useTheme } from '#/ui/theme/useTheme'
import type { BarPosition } from './NavigationBarItem'
import {
  getItemCentre,
  getNavigationBarInputInterpolate,
  getScrollOffset,
  type ItemWidth,
  interpolateBetweenTabs,
} from './navigationBarGeometry'

type BarProps = { position: BarPosition; itemsWidth: readonly ItemWidth[]; numberOfTabs: number }
type Props = BarProps & { screenWidth: number; enabledTabOrder: boolean; children: ReactNode }

/** The row of tabs, scrolled along with a swipe between them. */
export const NavigationBarAnimatedScrollView = ({ screenWidth, enabledTabOrder, children, ...bar }: Props) => {
  const { position, itemsWidth, numberOfTabs } = bar
  const scrollView = useRef<ScrollViewRef>(null)

  useEffect(() => {
    // One scroll offset per tab index, worked out beforehand so that each change of the position
    // needs only an interpolation: 1.5 lands between the offsets of tabs 1 and 2.
    const offsets = getNavigationBarInputInterpolate(numberOfTabs).map((index) =>
      getScrollOffset(itemsWidth, index, screenWidth, enabledTabOrder),
    )
    // The position already moves in small steps, so an animated scroll would lag behind it. The
    // returned value serves as the effect's cleanup, which runs before new widths are followed.
    return followAnimation(position, (value) =>
      scrollView.current?.scrollTo({ x: interpolateBetweenTabs(offsets, value), animated: false }),
    )
  }, [position, itemsWidth, numberOfTabs, screenWidth, enabledTabOrder])

  return (
    <ScrollView ref={scrollView} horizontal showsHorizontalScrollIndicator={false}>
      {children}
      <NavigationBarAnimatedBottomBar {...bar} />
    </ScrollView>
  )
}

const lineShare = 0.8

/** The line under the focused tab. It is drawn one unit long and stretched: a length can't be animated natively. */
export const NavigationBarAnimatedBottomBar = ({ position, itemsWidth, numberOfTabs }: BarProps) => {
  const { readable } = useTheme()
  const inputRange = getNavigationBarInputInterpolate(numberOfTabs)
  // A tab that hasn't been measured yet has no item; its line gets length 0 and stays invisible.
  const follow = (getValue: (item: ItemWidth | undefined) => number) =>
    position.interpolate({
      inputRange,
      outputRange: inputRange.map((index) => getValue(itemsWidth[index])),
      extrapolate: 'clamp',
    })
  // Scaling works around the centre of the one-unit line, at 0.5, hence the subtraction. A tab 100
  // wide centred at 150 gives a shift of 149.5 and a scale of 80, so the line runs from 110 to
  // 190. The shift must stay first, or it would be stretched too.
  const transform = [
    { translateX: follow((item) => getItemCentre(item) - 0.5) },
    { scaleX: follow((item) => (item ? item.width * lineShare : 0)) },
  ]
  return <Animated.View style={[styles.line, { backgroundColor: readable.primary, transform }]} />
}

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, bottom: 0, width: 1, height: 2 },
})
