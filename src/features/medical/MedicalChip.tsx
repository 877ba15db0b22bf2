/*
 * A Chip with the look shared by the medical screens: its colour follows the theme, and its
 * margins keep neighbours apart when several stand in a row.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Chip, type ChipProps } from '#/ui/components/Chip'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Colour and style are not among the props, since they are set here after the spread.
 */
type Props = Pick<ChipProps, 'onPress' | 'startIconName' | 'startIcon' | 'accessibilityLabel'> & { children: ReactNode }

export const MedicalChip = (props: Props) => {
  const { isDark } = useTheme()
  return (
    <Chip
      {...props}
      disabledActionColor
      color={isDark ? kvColor.blueGrey.darker : kvColor.grey.lighter}
      style={styles.chip}
    />
  )
}

const styles = StyleSheet.create({ chip: { marginRight: THEME_SPACING, marginTop: THEME_SPACING } })
