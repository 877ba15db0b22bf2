import { Animated, Platform, Pressable, StyleSheet } from 'react-native'
import { useSecondTapPause } from './useSecondTapPause'

type Props = { opacity: number | Animated.Value; onPress: () => void }

/** An overlay focuses the first thing that can take the focus, in a browser even one with the tab index -1. */
const notFocusable = Platform.OS === 'web' ? { tabIndex: null as never } : { focusable: false }

/** Darkens what lies behind an overlay. Keyboards and screen readers close the overlay by its own button. */
export const Backdrop = ({ opacity, onPress }: Props) => {
  const isPausing = useSecondTapPause()
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity }]}>
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={isPausing ? null : onPress}
        accessible={false}
        aria-hidden
        {...notFocusable}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({ shade: { backgroundColor: '#000000' } })
