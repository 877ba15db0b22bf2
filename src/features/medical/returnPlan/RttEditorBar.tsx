/*
 * The bar above the plan's editor: colour, copy and paste on one side, saving on the other, and a
 * banner below them while changes are unsaved. It holds no state and reports each press to its
 * caller.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  /**
   * Enables the button for saving and shows the banner.
   */
  isDirty: boolean
  /**
   * Shows progress on the button for saving; the other buttons stay usable meanwhile.
   */
  isSaving: boolean
  onChooseColor: () => void
  onCopy: () => void
  /** Absent while there is nothing to paste. */
  onPaste?: () => void
  onSave: () => void
}

/**
 * The callbacks are wrapped in arrow functions so that the press event isn't passed to them. Some
 * are store actions handed over directly, which would otherwise receive the event as an argument.
 */
export const RttEditorBar = ({ isDirty, isSaving, onChooseColor, onCopy, onPaste, onSave }: Props) => {
  const { primary } = useTheme()
  // Icon and text of the banner lie on the primary colour, so their own colour is derived from it
  // and stays readable in any theme.
  const color = getContrastColor(primary)
  return (
    <HeaderNavigationCard disabledPadding>
      <View style={CENTER_ROW}>
        <IconButton
          variant="ghost"
          iconName="format-color-fill"
          accessibilityLabel={translate('note.background_color')}
          onPress={() => onChooseColor()}
        />
        <IconButton
          variant="ghost"
          iconName="content-copy"
          accessibilityLabel={translate('copy')}
          onPress={() => onCopy()}
        />
        {onPaste && (
          <IconButton
            variant="ghost"
            iconName="content-paste"
            accessibilityLabel={translate('paste')}
            onPress={() => onPaste()}
          />
        )}
        <View style={styles.space} />
        <IconButton
          variant="ghost"
          iconName="check"
          accessibilityLabel={translate('validate')}
          disabled={!isDirty}
          loading={isSaving}
          onPress={() => onSave()}
        />
      </View>
      {isDirty && (
        <View style={[styles.banner, { backgroundColor: primary }]}>
          <Icon name="file-edit" size="xs" color={color} />
          <Typography sub color={color}>
            {translate('note.unsaved_changes')}
          </Typography>
        </View>
      )}
    </HeaderNavigationCard>
  )
}

/**
 * The growing space between the buttons pushes the one for saving to the far end, whether or not
 * the paste button is there.
 */
const styles = StyleSheet.create({
  space: { flex: 1 },
  banner: { ...CENTER_ROW, justifyContent: 'center', gap: 4, padding: 4 },
})
