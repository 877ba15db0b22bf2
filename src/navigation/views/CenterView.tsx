/*
 * Centres its children on both axes in a view that fills the free space; the caller's style comes
 * last and so wins.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = { children?: ReactNode; style?: StyleProp<ViewStyle> }

export const CenterView = ({ children, style }: Props) => <View style={[styles.center, style]}>{children}</View>

const styles = StyleSheet.create({
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
