/*
 * Draws a gap whose height is animated between SLOT_HEIGHT when closed and the given height when
 * open. The frame inside is mounted only while the gap is expanded, so it vanishes at once on
 * closing while the height still shrinks.
 */
import { useEffect, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { SLOT_HEIGHT } from './dragDropRules'

type Props = {
  /** While the slot is open. */
  height: number
  isExpanded: boolean
  separatorExpandedStyle?: StyleProp<ViewStyle>
}

export const slotDuration = 100

/** The gap between two rows; it opens where the dragged row would be put. */
export const DragDropSeparator = ({ height, isExpanded, separatorExpandedStyle }: Props) => {
  const { disabled } = useTheme()
  const [currentHeight] = useState(() => new Animated.Value(SLOT_HEIGHT))
  useEffect(() => {
    const toValue = isExpanded ? height : SLOT_HEIGHT
    // Height is a layout property, which the native driver can't animate. Starting a new run stops
    // the previous one on the same value, so a gap that flips halfway carries on from its current
    // height.
    Animated.timing(currentHeight, { toValue, duration: slotDuration, useNativeDriver: false }).start()
  }, [isExpanded, height, currentHeight])
  return (
    <Animated.View style={{ height: currentHeight }}>
      {isExpanded && (
        <Animated.View style={[styles.frame, separatorExpandedStyle ?? [styles.dashes, { borderColor: disabled }]]} />
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  dashes: { margin: 4, borderWidth: 1, borderStyle: 'dashed', borderRadius: 4 },
})
