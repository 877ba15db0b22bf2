/*
 * Draws a pressable bar in the theme's primary colour that tells the user of unsaved lineup
 * changes. It keeps no state and doesn't check whether anything is unsaved: whoever renders it
 * decides that and passes the handler.
 */
import { StyleSheet } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/** A press saves. */
export const UnsavedChangesBar = ({ onPress }: { onPress: () => void }) => {
  const { primary } = useTheme()
  // Icon and text share this colour since both lie on the primary background.
  const color = getContrastColor(primary)
  return (
    <Touchable onPress={onPress} style={[styles.bar, { backgroundColor: primary }]}>
      <Icon name="file-edit" color={color} />
      <Typography color={color} style={styles.text}>
        {translate('game.lineup.unsaved_changes')}
      </Typography>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: VIEW_SPACING,
    minHeight: 44,
    padding: VIEW_SPACING,
  },
  text: { flexShrink: 1 },
})
