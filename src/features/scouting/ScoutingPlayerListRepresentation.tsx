/*
 * Draws a small button that opens a slide with switches for dense rows and for nicknames. The
 * values belong to the caller: a switch reports the new one through its callback, and only whether
 * the slide is open is kept here. Each change also closes the slide, so changing both settings
 * takes two openings.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Slide } from '#/ui/components/Slide'
import { Switch } from '#/ui/components/Switch'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /**
   * Shown as given, so the switch keeps its new position only when the caller passes the new value
   * back.
   */
  isDisplayDense: boolean
  onChangeDisplayDense: (isDense: boolean) => void
  isDisplayNickname: boolean
  onChangeDisplayNickname: (isNickname: boolean) => void
  /** The list holds no players. */
  hideSearchNickname?: boolean
}

/** How a list of players looks. */
export const ScoutingPlayerListRepresentation = (props: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // Takes the caller's callback and gives the handler for a switch: turning dense display on runs
  // onChangeDisplayDense(true) and then closes the slide.
  const closeAfter = (change: (isOn: boolean) => void) => (isOn: boolean) => {
    change(isOn)
    close()
  }
  return (
    <>
      <IconButton
        iconName="view-dashboard-edit-outline"
        variant="ghost"
        isSmall
        onPress={() => setIsOpen(true)}
        accessibilityLabel={translateScouting('representation.label')}
      />
      <Slide isOpen={isOpen} onClose={close} title={translateScouting('representation.label')}>
        <View style={styles.switches}>
          <Switch
            labelPosition="left"
            label={translateScouting('representation.dense_display')}
            value={props.isDisplayDense}
            onPress={closeAfter(props.onChangeDisplayDense)}
            style={styles.switch}
          />
          {!props.hideSearchNickname && (
            <Switch
              labelPosition="left"
              label={translateScouting('player.show_shirt_name')}
              value={props.isDisplayNickname}
              onPress={closeAfter(props.onChangeDisplayNickname)}
              style={styles.switch}
            />
          )}
        </View>
      </Slide>
    </>
  )
}

const styles = StyleSheet.create({
  switches: { gap: THEME_SPACING_2 },
  switch: { justifyContent: 'space-between', minHeight: 40 },
})
