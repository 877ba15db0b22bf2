/*
 * Shows the bar of a note that is being read: pin and documents first, then the date of the last
 * edit, and a pencil for those who may edit.
 */
import dayjs from 'dayjs'
import { View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { DocumentsButton, type NoteBarProps, PinButton } from './NoteBarButtons'

type Props = NoteBarProps & { canEdit: boolean; lastDate?: string | null }

/**
 * Without a date the text is empty but still takes the free space, which keeps the pencil at the
 * end. Without a pencil, the margin of 12 keeps the date off the edge.
 */
export const ScoutingEditorToolbarView = ({ canEdit, lastDate, ...props }: Props) => (
  <View style={CENTER_ROW}>
    <PinButton {...props} />
    <DocumentsButton {...props} />
    <Typography sub flex={1} textAlign="right" marginRight={canEdit ? 0 : 12}>
      {lastDate ? translate('last_edited_date', { date: dayjs(lastDate).format('lll') }) : ''}
    </Typography>
    {canEdit && (
      <IconButton
        variant="ghost"
        iconName="pencil-outline"
        accessibilityLabel={translate('edit')}
        onPress={props.onSwitchMode}
      />
    )}
  </View>
)
