import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Typography, type TypographyProps } from '#/ui/components/Typography'

type Props = {
  /** Without it the badge is a small dot. */
  value?: string | number | null
  size?: number
  style?: StyleProp<ViewStyle>
  typograghyProps?: TypographyProps
}

/** Tells in red how many things wait. */
export const Badge = ({ value, size = 20, style, typograghyProps }: Props) => {
  if (value === undefined || value === null) return <View style={[styles.badge, styles.dot, style]} />
  return (
    <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <Typography fontSize="xs" color="#ffffff" textAlign="center" {...typograghyProps}>
        {value}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { zIndex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#d50000' },
  dot: { width: 8, height: 8, marginRight: 4, borderRadius: 4 },
})
