import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { isWebAddress } from '#/model/isWebAddress'
import { notifyError } from '#/navigation/toasts'
import { IconButton } from '#/ui/components/IconButton'
import { onPressExternalLink } from '#/ui/components/onPressExternalLink'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { Input, type InputProps } from './Input'
import { isValidUrl } from './validation'

/** The rule for links finds an address anywhere in a text, so the text may begin with what another app would open. */
const openLink = (link: string) =>
  isWebAddress(link) ? onPressExternalLink(link, false, true) : notifyError(translate('errors.open_link'))

/** A web address that can be tried out. */
export const LinkInput = (props: InputProps) => {
  const link = String(props.value ?? '')
  return (
    <View style={styles.row}>
      <Input {...props} inputType="text" style={[styles.field, props.style]} />
      <IconButton
        variant="ghost"
        iconName="link"
        disabled={!link || Boolean(isValidUrl(link))}
        onPress={() => openLink(link.trim())}
        style={styles.button}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: THEME_SPACING },
  field: { flex: 1 },
  /** Beside the box, not beside its label. */
  button: { marginTop: 24 },
})
