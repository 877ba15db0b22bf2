import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSecondTapPause } from './useSecondTapPause'

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode }

/** For buttons that come where others stood, such as "Done" after "Next". Give each step of a form its own. */
export const SecondTapGuard = ({ style, children }: Props) => (
  <View style={[style, useSecondTapPause() && styles.untouchable]}>{children}</View>
)

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } })
