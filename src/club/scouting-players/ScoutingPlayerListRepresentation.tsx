/*
 * Offers the display choices for a list of players behind a single button that opens a sliding
 * panel. The component holds only whether the panel is open; the values come in through props and
 * changes go out through the callbacks. Each switch appears only if its callback is given, and
 * flipping one closes the panel.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Slide } from '#/ui/components/Slide'
import { Switch } from '#/ui/components/Switch'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /** An icon alone. */
  isSmall?: boolean
  /**
   * Blocks the opening button only; a panel that is already open stays usable.
   */
  disabled?: boolean
  isDisplayDense?: boolean
  /**
   * Without this callback the dense switch is left out, whatever the value of isDisplayDense.
   */
  onChangeDisplayDense?: (isDense: boolean) => void
  isDisplayNickname?: boolean
  /**
   * Needed for the nickname switch, which hideSearchNickname can still remove.
   */
  onChangeDisplayNickname?: (isNickname: boolean) => void
  /** The list holds no players. */
  hideSearchNickname?: boolean
  /**
   * Placed below the switches and given the panel's close function, since extra fields aren't
   * closed automatically as the two switches are.
   */
  renderOtherFields?: (close: () => void) => ReactNode
}

const ICON = 'view-dashboard-edit-outline'

/** How a list of players looks. The choices are kept by the owner of the list. */
export const ScoutingPlayerListRepresentation = (props: Props) => {
  const { isDisplayDense, onChangeDisplayDense, isDisplayNickname, onChangeDisplayNickname } = props
  const [isOpen, open, close] = useShowHideModal()
  // Wraps a callback so that the owner hears the new value first and the panel closes afterwards.
  // Flipping the dense switch on, for example, calls onChangeDisplayDense(true) and then close().
  const closeAfter = (change: (isOn: boolean) => void) => (isOn: boolean) => {
    change(isOn)
    close()
  }
  // Serves as button text, as panel title and, for the icon alone, as the accessibility label,
  // which would otherwise be missing there.
  const label = translateScouting('representation.label')
  return (
    <>
      {props.isSmall ? (
        <IconButton
          isSmall
          iconName={ICON}
          variant="ghost"
          disabled={props.disabled}
          accessibilityLabel={label}
          onPress={open}
        />
      ) : (
        <Button isSmall variant="ghost" endIconName={ICON} disabled={props.disabled} onPress={open}>
          {label}
        </Button>
      )}
      <Slide isOpen={isOpen} onClose={close} title={label}>
        <View style={styles.fields}>
          {onChangeDisplayDense && (
            <Switch
              labelPosition="left"
              label={translateScouting('representation.dense_display')}
              value={isDisplayDense}
              onPress={closeAfter(onChangeDisplayDense)}
              style={styles.field}
            />
          )}
          {onChangeDisplayNickname && !props.hideSearchNickname && (
            <Switch
              labelPosition="left"
              label={translateScouting('player.show_shirt_name')}
              value={isDisplayNickname}
              onPress={closeAfter(onChangeDisplayNickname)}
              style={styles.field}
            />
          )}
          {props.renderOtherFields?.(close)}
        </View>
      </Slide>
    </>
  )
}

/**
 * Pushes the label and its switch to opposite ends of the row.
 */
const styles = StyleSheet.create({
  fields: { gap: THEME_SPACING_2 },
  field: { justifyContent: 'space-between', minHeight: 40 },
})
