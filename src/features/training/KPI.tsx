/*
 * Centres a title above its value in bold. `wrapperStyle` is applied after the column's own style,
 * so it can override the centring.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Typography } from '#/ui/components/Typography'

type Props = { title: string; value: number | string; wrapperStyle?: StyleProp<ViewStyle> }

/** A figure below its name. */
export const KPI = ({ title, value, wrapperStyle }: Props) => (
  <View style={[styles.column, wrapperStyle]}>
    <Typography textAlign="center">{title}</Typography>
    <Typography bold textAlign="center">
      {value}
    </Typography>
  </View>
)

const styles = StyleSheet.create({ column: { alignItems: 'center' } })
