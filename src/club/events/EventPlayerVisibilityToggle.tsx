/*
 * Shows a labelled switch in a row, with a help button beside it when there is a text to explain
 * it. It keeps no state: a press goes to `onToggle`, and the switch moves once the parent hands
 * down a new `value`.
 */
import { StyleSheet, View } from 'react-native'
import { HelperIconButton } from '#/forms/HelperIconButton'
import { translate } from '#/i18n/toolkit'
import { Switch } from '#/ui/components/Switch'
import { SB_ROW } from '#/ui/theme/layout'

export type EventPlayerVisibilityToggleProps = {
  value?: boolean
  onToggle: (isVisible: boolean) => void
  /** A change is being saved. */
  isLoading?: boolean
  /**
   * Blocks the switch without the loading state; `isLoading` blocks it as well.
   */
  isDisabled?: boolean
  /** Explains the switch. */
  description?: string | null
}

/** Lets the players see an event, or hides it from them. */
export const EventPlayerVisibilityToggle = ({
  value,
  onToggle,
  isLoading,
  isDisabled,
  description,
}: EventPlayerVisibilityToggleProps) => (
  <View style={SB_ROW}>
    <Switch
      value={value}
      onPress={onToggle}
      label={translate('visibleToPlayers')}
      labelPosition="right"
      isLoading={isLoading}
      disabled={isDisabled || isLoading}
      style={styles.switch}
    />
    {description ? <HelperIconButton text={description} /> : null}
  </View>
)

/**
 * Lets a long label give way, so that the help button keeps its room in the row.
 */
const styles = StyleSheet.create({ switch: { flexShrink: 1 } })
