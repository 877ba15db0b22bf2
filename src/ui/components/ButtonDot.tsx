/*
 * Pins a small red disc to its parent's top right corner and lets presses through to what lies
 * beneath.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

/** Marks a button behind which something waits. */
export const ButtonDot = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.dot, style]} />

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    zIndex: 1,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: '#d50000',
    pointerEvents: 'none',
  },
})
