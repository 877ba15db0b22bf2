/*
 * Draws a line one unit high across the full width in the theme's border colour, optionally with 4
 * units of space above and below.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { enabledMargin?: boolean; style?: StyleProp<ViewStyle> }

export const Divider = ({ enabledMargin, style }: Props) => {
  const { border } = useTheme()
  return <View style={[styles.line, { backgroundColor: border }, enabledMargin && styles.margin, style]} />
}

const styles = StyleSheet.create({
  line: { width: '100%', height: 1 },
  margin: { marginVertical: 4 },
})
