/*
 * Shows the bar of a note that is being edited: a row of buttons and, under it, one line about its
 * state. Unsaved changes decide that line: a banner while there are some, otherwise when and by
 * whom the note was last edited. The bar keeps no state of its own, and presses go back through
 * the callbacks in its props.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import type { SharingPerson } from '#/club/sharing/sharingRecords'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { DocumentsButton, type NoteBarProps, PinButton, SaveButton, type SaveProps } from './NoteBarButtons'

type LastEdit = { lastDate?: string | null; lastUser?: SharingPerson | null }
type Props = NoteBarProps & SaveProps & LastEdit & { isDirty: boolean; onRefresh: () => void }

/**
 * The switch to reading is disabled while isDirty, because switching modes does not save the text.
 * What is left in `props` is spread into the shared buttons, and each picks out what it uses.
 */
export const ScoutingEditorToolbarEdit = ({ lastDate, lastUser, isDirty, onRefresh, ...props }: Props) => (
  <>
    <View style={CENTER_ROW}>
      <PinButton {...props} />
      <IconButton
        variant="ghost"
        iconName="eye-outline"
        accessibilityLabel={translate('see')}
        disabled={isDirty}
        onPress={props.onSwitchMode}
      />
      <DocumentsButton {...props} />
      <IconButton variant="ghost" iconName="refresh" onPress={onRefresh} />
      <SaveButton {...props} />
    </View>
    {isDirty ? <UnsavedBanner /> : <LastEditLine lastDate={lastDate} lastUser={lastUser} />}
  </>
)

const UnsavedBanner = () => {
  const { primary } = useTheme()
  // Derived from the banner's background, so text and icon stay readable when the theme's primary
  // colour changes.
  const color = getContrastColor(primary)
  return (
    <View style={[styles.banner, { backgroundColor: primary }]}>
      <Icon name="file-edit" size="xs" color={color} />
      <Typography sub color={color}>
        {translate('note.unsaved_changes')}
      </Typography>
    </View>
  )
}

/**
 * A missing date or user is shown as '-', so both halves of the line stay in place. The 'lll'
 * format relies on the localizedFormat plugin of dayjs being registered.
 */
const LastEditLine = ({ lastDate, lastUser }: LastEdit) => {
  const { disabled: color } = useTheme()
  return (
    <View style={styles.line}>
      <View style={styles.part}>
        <Icon name="file-clock-outline" size="xs" color={color} />
        <Typography sub color={color}>
          {lastDate ? dayjs(lastDate).format('lll') : '-'}
        </Typography>
      </View>
      <View style={styles.part}>
        <Typography sub color={color}>
          {lastUser ? translateUserName(lastUser) : '-'}
        </Typography>
        <Icon name="account" size="xs" color={color} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { ...CENTER_ROW, justifyContent: 'center', gap: 4, padding: 4 },
  line: { ...SB_ROW, paddingHorizontal: 12, paddingVertical: 4 },
  part: { ...CENTER_ROW, gap: 4 },
})
