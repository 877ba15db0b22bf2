/*
 * Shows the bar of a note that is not created yet: a title field beside the save button. Typed
 * titles go to the caller without their emojis, and the caller holds the value. One effect moves
 * the focus into the field shortly after the editor's page is loaded.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { removeEmojisOfString } from '#/forms/removeEmojisOfString'
import { translate } from '#/i18n/toolkit'
import { withAlpha } from '#/ui/theme/colors'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'
import { SaveButton, type SaveProps } from './NoteBarButtons'

type Props = SaveProps & { title: string; isInitialize: boolean; onTitleChange: (title: string) => void }

/** The page takes the focus while it loads. */
const focusDelay = 100

export const ScoutingEditorToolbarCreate = ({ title, isInitialize, onTitleChange, ...save }: Props) => {
  const { textColor } = useTheme()
  const field = useRef<TextInput>(null)
  // The caller enables saving only on a loaded page with changes, so once the page is loaded this
  // means that something was written.
  const isWritten = !save.saveDisabled
  // If the first change arrives within the 100 ms, isWritten flips, the cleanup cancels the timer
  // and the focus stays where it is.
  useEffect(() => {
    // Who writes in the page already stays there.
    if (!isInitialize || isWritten) return
    const timer = setTimeout(() => field.current?.focus(), focusDelay)
    return () => clearTimeout(timer)
  }, [isInitialize, isWritten])
  return (
    <View style={CENTER_ROW}>
      <View role="none" style={FLEX1}>
        <TextInput
          ref={field}
          value={title}
          // The note is on its way with the title that it has.
          editable={!save.isSaving}
          onChangeText={(text) => onTitleChange(removeEmojisOfString(text))}
          placeholder={translate('title')}
          placeholderTextColor={withAlpha(textColor, 0.3)}
          aria-label={translate('title')}
          style={[styles.title, { color: textColor }]}
        />
      </View>
      <SaveButton {...save} />
    </View>
  )
}

const styles = StyleSheet.create({
  title: { minWidth: 0, minHeight: 44, paddingHorizontal: 12, fontSize: 16, fontWeight: '700' },
})
