import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSecondTapPause } from './useSecondTapPause'

type Props = {
  /** How long they take no touches, where less than usual is enough. */
  ms?: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** For buttons that come where others stood, such as "Done" after "Next". Give each step of a form its own. */
export const SecondTapGuard = ({ ms, style, children }: Props) => (
  // Otherwise phones would take the children out and in again with each change, and a field among them lose the focus.
  <View collapsable={false} style={[style, useSecondTapPause(ms) && styles.untouchable]}>
    {children}
  </View>
)

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } })
