import { Animated, Pressable, StyleSheet } from 'react-native'

type Props = { opacity: number | Animated.Value; onPress: () => void }

/** Darkens what lies behind an overlay. Screen readers close the overlay by its own button. */
export const Backdrop = ({ opacity, onPress }: Props) => (
  <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity }]}>
    <Pressable style={StyleSheet.absoluteFill} onPress={onPress} accessible={false} focusable={false} aria-hidden />
  </Animated.View>
)

const styles = StyleSheet.create({ shade: { backgroundColor: '#000000' } })
