/*
 * Draws the title row of a period with its buttons for deleting, saving and retrying. It keeps no
 * state: the flags passed in decide which buttons are there, and the callbacks lead back to the
 * parent.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Typography, type TypographyProps } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING } from '#/ui/theme/spacing'

type Props = {
  title: string
  titleIcon?: string
  textAlign?: TypographyProps['textAlign']
  isReadOnly: boolean
  isDisabled: boolean
  isSaving: boolean
  /** The last save failed. */
  hasSaveError: boolean
  hasDataError?: boolean
  hasUnsavedChanges: boolean
  /**
   * Leaving out a callback removes its button; the card of the whole game passes no `onDelete` and
   * so can't be deleted from here.
   */
  onDelete?: () => void
  onSave?: () => void
}

export const GamePeriodDetailsHeader = ({ title, titleIcon, textAlign, isReadOnly, isDisabled, ...props }: Props) => {
  const { isSaving, hasSaveError, hasDataError, hasUnsavedChanges, onDelete, onSave } = props
  // Red marks an error only for somebody who can edit; readers see the normal colour.
  const color = (hasSaveError || hasDataError) && !isReadOnly ? kvColor.red.main : undefined
  // Shared by the three buttons, so whichever is visible shows the running save.
  const button = { size: 'sm', loading: isSaving } as const
  // After a failed save the delete button goes away and a red retry button calls the same
  // `onSave`. If there are unsaved changes too, the check button stays visible but disabled, which
  // leaves retry as the one way to save.
  return (
    <View style={[CENTER_ROW, styles.row]}>
      {titleIcon && <Icon name={titleIcon} color={color} />}
      <Typography bold flex={1} color={color} textAlign={textAlign} role="heading">
        {title}
      </Typography>
      {!isReadOnly && onDelete && !hasSaveError && (
        <IconButton {...button} variant="ghost" iconName="delete-outline" disabled={isDisabled} onPress={onDelete} />
      )}
      {!isReadOnly && onSave && hasUnsavedChanges && (
        <IconButton
          {...button}
          iconName="check"
          disabled={isDisabled || hasSaveError}
          onPress={onSave}
          accessibilityLabel={translate('save')}
        />
      )}
      {hasSaveError && onSave && (
        <IconButton
          {...button}
          color={kvColor.red.main}
          iconName="sync"
          disabled={isDisabled}
          onPress={onSave}
          accessibilityLabel={translate('retry')}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ row: { gap: THEME_SPACING, minHeight: 32 } })
