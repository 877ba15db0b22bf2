/*
 * Draws a coloured strip that names the most pressing problem of a period, or nothing when there
 * is none. The parent decides what a press does.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { hasSaveError: boolean; hasDataError?: boolean; hasUnsavedChanges: boolean; onPress: () => void }

/** Tells at the foot of a period's card why it isn't saved; a press tries it. */
export const GamePeriodDetailsFooter = ({ hasSaveError, hasDataError, hasUnsavedChanges, onPress }: Props) => {
  const { primary } = useTheme()
  // Nothing to tell means no strip at all, so the card has no empty foot.
  if (!hasSaveError && !hasDataError && !hasUnsavedChanges) return null
  // Errors are red, mere unsaved changes take the theme's primary colour. A failed save is named
  // before invalid data, but invalid data still disables the press, even when both are set.
  const backgroundColor = hasSaveError || hasDataError ? kvColor.red.main : primary
  const getText = () => {
    if (hasSaveError) return translate('period.e_save_period')
    return translate(hasDataError ? 'period.invalid_period' : 'period.unsaved_changes')
  }
  return (
    <Touchable disabled={hasDataError} onPress={() => onPress()} style={[styles.strip, { backgroundColor }]}>
      <Typography fontSize="xs" textAlign="center" color={getContrastColor(backgroundColor)}>
        {getText()}
      </Typography>
    </Touchable>
  )
}

const styles = StyleSheet.create({ strip: { padding: THEME_SPACING } })
