/*
 * Draws a round red badge with a letter in its middle, scaled by one `size`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'

export type CaptainIconProps = { size?: number; style?: StyleProp<ViewStyle> }

const color = kvColor.red.main

/**
 * Half the size as radius keeps the disc a circle at whatever size is passed. The caller's `style`
 * comes last, so it can override these values.
 */
export const CaptainIcon = ({ size = 18, style }: CaptainIconProps) => (
  <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }, style]}>
    <Icon name="alpha-c" size={size} color={getContrastColor(color)} style={styles.letter} />
  </View>
)

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: color },
  letter: { position: 'absolute' },
})
