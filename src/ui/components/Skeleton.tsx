/*
 * Draws a box in the end colour with a layer in the start colour on top, whose opacity `usePulse`
 * moves between 1 and 0. The eye sees one colour fade into the other, while only an opacity is
 * animated.
 */
import { useEffect, useState } from 'react'
import { Animated, type DimensionValue, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useReducedMotion } from '#/platform/reducedMotion'
import { useTheme } from '#/ui/theme/useTheme'
import { CARD_BORDER_RADIUS } from './Card'

export type SkeletonProps = {
  width?: DimensionValue
  height?: DimensionValue
  flex?: number
  style?: StyleProp<ViewStyle>
  /** "primary", "secondary" or a colour. */
  startColor?: string
  endColor?: string
  disabledBorderRadius?: boolean
}

/**
 * One way; a full pulse out and back takes 2000 ms.
 */
const pulseDuration = 1000
/**
 * Browsers have no native animation driver.
 */
const useNativeDriver = Platform.OS !== 'web'

/** The pulsing place of content that still loads. */
export const Skeleton = ({
  width,
  height = 40,
  flex,
  style,
  startColor,
  endColor,
  disabledBorderRadius,
}: SkeletonProps) => {
  const { isDark, primary, secondary } = useTheme()
  const opacity = usePulse()
  // Just these two names are looked up; other strings are used as colours as they are.
  const names: Record<string, string> = { primary, secondary }
  const start = startColor || (isDark ? '#3f3f46' : '#e4e4e7')
  const end = endColor || (isDark ? '#27272a' : '#d4d4d8')
  return (
    <View
      aria-hidden
      style={[
        styles.box,
        { width, height, flex, borderRadius: disabledBorderRadius ? 0 : CARD_BORDER_RADIUS },
        style,
        { backgroundColor: names[end] ?? end },
      ]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: names[start] ?? start, opacity }]} />
    </View>
  )
}

const usePulse = () => {
  const isMotionReduced = useReducedMotion()
  // The initializer makes one animated value for the life of the component; a new one per render
  // would break off the pulse.
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    // With reduced motion from the start, the opacity stays at 1 and the box shows the start
    // colour.
    if (isMotionReduced) return
    // An interaction that never ends would keep long lists from drawing their next rows.
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: pulseDuration, useNativeDriver, isInteraction: false })
    const pulse = Animated.loop(Animated.sequence([fadeTo(0), fadeTo(1)]))
    pulse.start()
    return () => pulse.stop()
  }, [isMotionReduced, opacity])
  return opacity
}

/**
 * Clips the pulsing layer, which has square corners, to the rounded box.
 */
const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
