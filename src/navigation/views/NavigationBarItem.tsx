/*
 * Draws one tab of the bar and handles its presses. Its focus, label and count come from
 * NavigationBarContext, while its fading follows the pager's animated position, so the opacity
 * moves with a swipe before the focus changes. Each item reports its measured width upwards
 * through onWidthChange. A press is first emitted as an event that listeners can cancel, and only
 * then opens the tab.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { CommonActions } from '@react-navigation/native'
import { useContext } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { NavigationBarContext } from './NavigationBarContext'
import { getNavigationBarInputInterpolate } from './navigationBarGeometry'

export type BarNavigation = MaterialTopTabBarProps['navigation']
export type BarPosition = MaterialTopTabBarProps['position']
export type SimpleRoute = { key: string; name: string }

/**
 * Everything needed to fade a tab: the shared position, how many tabs there are and which one this
 * is.
 */
type TabPlace = { position: BarPosition; numberOfTabs: number; index: number }

type Props = TabPlace & {
  route: SimpleRoute
  navigation: BarNavigation
  onWidthChange: (index: number, width: number) => void
}

/** Shows the tab with the parameters that it has. */
export const openTab = (navigation: BarNavigation, name: string) =>
  navigation.dispatch(CommonActions.navigate(name, undefined, { merge: true }))

export const NavigationBarItem = ({ route, navigation, onWidthChange, ...place }: Props) => {
  const { textColor, background } = useTheme()
  // A route that the context doesn't know yet counts as unfocused, has no badge and falls back to
  // its route name as the label.
  const { isFocused = false, label, count = 0 } = useContext(NavigationBarContext).routeParams[route.key] ?? {}

  const onPress = () => {
    // Emitted for the focused tab too, so its screen can react by scrolling to the top or going
    // back to its first page; the data says so only in that case.
    const event = navigation.emit({
      type: 'tabPress',
      target: route.key,
      canPreventDefault: true,
      data: { behavior: { scrollToTop: isFocused, popToTop: isFocused } },
    })
    // The event must come first: a listener that calls preventDefault keeps the tab from opening.
    // A focused tab has nothing to open.
    if (!isFocused && !event.defaultPrevented) openTab(navigation, route.name)
  }

  return (
    <Touchable
      role="button"
      aria-selected={isFocused}
      style={styles.item}
      onLayout={({ nativeEvent }) => onWidthChange(place.index, nativeEvent.layout.width)}
      onPress={onPress}
      onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
    >
      <NavigationBarAnimatedText {...place} textColor={textColor} label={label || route.name} />
      <NavigationBarAnimatedCount {...place} badgeColor={background.paperHighlight} tabCount={count} />
    </Touchable>
  )
}

/** Full at the tab's own position, faded at the others. */
const getOpacity = ({ position, numberOfTabs, index }: TabPlace) => {
  // With stops 0, 1 and 2 and index 1 the outputs are 0.5, 1 and 0.5, so halfway from tab 0 to tab
  // 1 the opacity is 0.75. Clamping keeps an overshoot at either end from going past these values.
  const inputRange = getNavigationBarInputInterpolate(numberOfTabs)
  return position.interpolate({
    inputRange,
    outputRange: inputRange.map((tab) => (tab === index ? 1 : 0.5)),
    extrapolate: 'clamp',
  })
}

/**
 * The label is unknown because the navigator also allows a function there; only a string is drawn,
 * and anything else leaves the text empty.
 */
type TextProps = TabPlace & { textColor: string; label: unknown }

export const NavigationBarAnimatedText = ({ textColor, label, ...place }: TextProps) => (
  <Animated.View style={{ opacity: getOpacity(place) }}>
    {typeof label === 'string' && (
      <Typography fontSize="xs" textAlign="center" numberOfLines={1} color={textColor}>
        {label}
      </Typography>
    )}
  </Animated.View>
)

type CountProps = TabPlace & { badgeColor: string; tabCount: number }

/**
 * A count of 0 draws no badge at all. The text colour is derived from the badge's own colour, so
 * the two stay in contrast when the theme changes.
 */
export const NavigationBarAnimatedCount = ({ badgeColor, tabCount, ...place }: CountProps) =>
  tabCount ? (
    <Animated.View style={[styles.badge, { backgroundColor: badgeColor, opacity: getOpacity(place) }]}>
      <Typography textAlign="center" color={getContrastColor(badgeColor)} style={styles.count}>
        {tabCount}
      </Typography>
    </Animated.View>
  ) : null

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: THEME_SPACING_3,
  },
  badge: { minWidth: 12, minHeight: 12, marginLeft: THEME_SPACING, paddingHorizontal: 2, borderRadius: 4 },
  count: { fontSize: 10, lineHeight: 12 },
})
