/*
 * Sets a reset icon beside a wide confirming button. It holds no filter values itself; both
 * presses are left to the owner.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /** On the button that applies the filters. */
  label?: string
  /**
   * Blocks both buttons, the reset included.
   */
  disabled?: boolean
  /**
   * Like `onValidate`, it is called without arguments: the arrow functions around both keep the
   * press event from reaching the handlers.
   */
  onReset: () => void
  onValidate: () => void
}

/** The buttons of a sheet whose filters count once they are validated. */
export const FiltersFooter = ({ label = translate('validate'), disabled, onReset, onValidate }: Props) => (
  <View style={styles.footer}>
    <IconButton
      variant="outlined"
      iconName="undo-variant"
      accessibilityLabel={translate('reset')}
      disabled={disabled}
      onPress={() => onReset()}
    />
    <Button borderRadius="full" flex={1} disabled={disabled} onPress={() => onValidate()}>
      {label}
    </Button>
  </View>
)

const styles = StyleSheet.create({ footer: { ...CENTER_ROW, gap: THEME_SPACING_2 } })
