/*
 * Pairs a text with a switch, both of which call the same onToggle. The row keeps no state of its
 * own: isOn comes from the parent, which has to change it in answer to the call.
 */
import { StyleSheet, View } from 'react-native'
import { Switch } from '#/ui/components/Switch'
import { Touchable } from '#/ui/components/Touchable'
import { RowTexts } from './RowTexts'

type Props = {
  title: string
  description?: string | null
  bold?: boolean
  isOn: boolean
  disabled?: boolean
  /**
   * Gets no value, so the parent works out the next one from its own state.
   */
  onToggle: () => void
}

/** A press anywhere changes the switch. Keyboards and screen readers find only the switch itself. */
export const SwitchRow = ({ title, description, bold, isOn, disabled, onToggle }: Props) => (
  <View style={styles.row}>
    <Touchable
      role="none"
      accessible={false}
      focusable={false}
      aria-hidden
      disabled={disabled}
      onPress={() => onToggle()}
      style={styles.texts}
    >
      <RowTexts title={title} description={description} bold={bold} disabled={disabled} />
    </Touchable>
    <Switch value={isOn} disabled={disabled} onPress={() => onToggle()} switchProps={{ accessibilityLabel: title }} />
  </View>
)

/**
 * The texts take the width that the switch leaves, and stay 44 high even with a title alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, minHeight: 44, justifyContent: 'center' },
})
