import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { VIEW_SPACING } from '#/ui/theme/spacing'

type Props = { disabled?: boolean; onReset: () => void; onValidate: () => void; onClose: () => void }

/** Either button closes the sheet. */
export const SlideFormFooter = ({ disabled, onReset, onValidate, onClose }: Props) => {
  const closeAfter = (action: () => void) => () => {
    action()
    onClose()
  }
  return (
    <View style={styles.footer}>
      <IconButton
        variant="outlined"
        iconName="undo-variant"
        accessibilityLabel={translate('reset')}
        disabled={disabled}
        onPress={closeAfter(onReset)}
      />
      <Button borderRadius="full" flex={1} disabled={disabled} onPress={closeAfter(onValidate)}>
        {translate('validate')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({ footer: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING } })
