/*
 * Draws one row of the club list: an optional picture, the name above a line of details, and a
 * badge for official entries. Clubs and teams share it and differ only in their props, so a change
 * here shows on both levels.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  name: string
  details: (string | null)[]
  picture?: ReactNode
  /**
   * A missing value looks the same as false: no badge.
   */
  isOfficial?: boolean
  /**
   * When false, aria-selected is left out altogether rather than set to false.
   */
  isSelected: boolean
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  /** Without it the row doesn't react. */
  onPress?: () => void
}

/** A club, or a team below it. */
export const ClubTeamRow = (props: Props) => {
  // onPress also decides the role: a row without it isn't announced as a button.
  const { name, details, picture, isOfficial, isSelected, backgroundColor, style, onPress } = props
  const { readable } = useTheme()
  return (
    <Card
      role={onPress && 'button'}
      aria-selected={isSelected || undefined}
      onPress={onPress}
      backgroundColor={backgroundColor}
      disabledPadding
      style={[CENTER_ROW, styles.row, style]}
    >
      {isSelected && <View style={[styles.mark, { backgroundColor: readable.primary }]} />}
      {picture}
      <View style={FLEX1}>
        <Typography>{name}</Typography>
        <Typography sub>{details.join(' - ')}</Typography>
      </View>
      {isOfficial && <Icon name="check-decagram" aria-label={translateScouting('entities.types.data_certified')} />}
    </Card>
  )
}

/**
 * The mark lies over the left edge and takes no room in the row, so selecting one doesn't shift
 * its name.
 */
const markWidth = 4

const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, minHeight: 50, padding: THEME_SPACING_2 },
  mark: { position: 'absolute', left: 0, top: 0, bottom: 0, width: markWidth },
})
