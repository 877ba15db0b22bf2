/*
 * Offers three buttons that each ask a picker for files and hand the result to the caller through
 * onPick. Each request runs through one wrapper, which reports the start and end of the picking,
 * so the caller can wait for files still on their way. The allowed MIME types reach the document
 * picker alone, and the gallery gets just the free places as its limit. Nothing is checked or
 * stored here.
 */
import { StyleSheet, View } from 'react-native'
import { onRequestCamera, onRequestGallery, onRequestLibraryDoc, type PickedFile } from '#/forms/filePickers'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { TextWithIcon } from '#/ui/components/TextWithIcon'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /** How many more files there may be. */
  freeCount: number
  /**
   * Serves the message about the limit; whether the limit is reached is decided by freeCount.
   */
  maxFilesCount: number
  allowedMimeTypes?: readonly string[]
  disabled: boolean
  onPickingChange: (isPicking: boolean) => void
  onPick: (files: PickedFile[]) => void
}

/** The three ways to a file: the device's files, its pictures and its camera. */
export const UploadFilePickers = ({ freeCount, maxFilesCount, allowedMimeTypes, onPickingChange, ...props }: Props) => {
  // Zero or less closes all three buttons and shows the message.
  const isFull = freeCount <= 0
  const disabled = props.disabled || isFull
  // The files are handed over before the flag falls, so no moment arises in which picking has
  // ended and the files are still missing. The finally lowers the flag after a failed request too,
  // and the error still goes on to whoever called.
  const pick = async (request: () => Promise<PickedFile[]>) => {
    onPickingChange(true)
    try {
      props.onPick(await request())
    } finally {
      onPickingChange(false)
    }
  }
  // Asks first because each choice opens the camera for one kind of media. Cancel has no handler,
  // so the picking flag isn't raised.
  const askForMedia = () =>
    alert(translate('document_upload.media_type_pick.title'), translate('document_upload.media_type_pick.message'), [
      { text: translate('cancel'), style: 'cancel' },
      {
        text: translate('document_upload.media_type_pick.video'),
        onPress: () => pick(() => onRequestCamera({ mediaTypes: ['videos'] })),
      },
      {
        text: translate('document_upload.media_type_pick.photo'),
        onPress: () => pick(() => onRequestCamera({ mediaTypes: ['images'] })),
      },
    ])
  return (
    <HeaderNavigationCard>
      <View style={styles.row}>
        <Button
          isSmall
          flex={1}
          disabled={disabled}
          onPress={() => pick(() => onRequestLibraryDoc(allowedMimeTypes && { type: [...allowedMimeTypes] }))}
        >
          {translate('document_upload.add_file')}
        </Button>
        <Button
          isSmall
          flex={1}
          disabled={disabled}
          onPress={() => pick(() => onRequestGallery({ selectionLimit: freeCount }))}
        >
          {translate('document_upload.open_gallery')}
        </Button>
        <IconButton
          isSmall
          iconName="camera"
          accessibilityLabel={translate('document_upload.media_type_pick.title')}
          disabled={disabled}
          onPress={askForMedia}
        />
      </View>
      {isFull && (
        <TextWithIcon
          iconName="file-alert"
          text={translate('document_upload.limit_document_count', { count: maxFilesCount })}
          style={styles.limit}
        />
      )}
    </HeaderNavigationCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  limit: { marginTop: THEME_SPACING },
})
