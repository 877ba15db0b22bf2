/*
 * Shows an icon, a label if there is one, and a single button for a file. Which button it is
 * depends on the kind and the address: a file at an own address that isn't a link is loaded with
 * the session's client and then passed on to be saved or shared. Anything else gets a button that
 * opens its address externally. The only state is the loading flag of that first button.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { loadFile } from '#/api/loadFile'
import { isOwnAddress } from '#/api/signAddress'
import { onSaveOrShareFile } from '#/forms/saveOrShareFile'
import { translate } from '#/i18n/toolkit'
import { notifyError } from '#/navigation/toasts'
import { addExtension } from '#/platform/fileFacts'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { ExternalLinkButton } from '#/ui/components/ExternalLinkButton'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { getVisualKind } from './visualKinds'

type Props = { visual: GalleryVisual; color: string; iconName?: string }

/** In place of a file that the app doesn't show itself. */
export const GalleryDownload = ({ visual, color, iconName = 'file' }: Props) => {
  const { url, label, mimeType } = visual
  const { dao } = useSdk()
  const [isLoading, setIsLoading] = useState(false)
  // The storage asks for the session's token, which no browser may see: the app loads the file and hands it over.
  const save = async () => {
    setIsLoading(true)
    // A failed load becomes null instead of a rejection, so the next line resets the flag in
    // either case and the failure ends as a toast.
    const content = await loadFile(dao, url).catch(() => null)
    setIsLoading(false)
    if (content) onSaveOrShareFile(content, addExtension(label, mimeType), mimeType)
    else notifyError(translate('save_file.error_save'))
  }
  // Both buttons share this look. The const assertion keeps literal types such as 'outlined',
  // which would otherwise widen to string.
  const look = { variant: 'outlined', borderRadius: 'full', isSmall: true, color, style: styles.button } as const
  return (
    <View style={styles.column}>
      <Icon name={iconName} size={50} color={color} />
      {label ? (
        <Typography fontSize="2xs" isTruncated marginTop={4} color={color}>
          {label}
        </Typography>
      ) : null}
      {getVisualKind(mimeType) !== 'link' && isOwnAddress(url, dao) ? (
        <Button {...look} endIconName="download" loading={isLoading} onPress={save}>
          {translate('save_file.save')}
        </Button>
      ) : (
        <ExternalLinkButton {...look} url={url} endIconName="open-in-new" />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 8 },
  button: { marginTop: 4 },
})
