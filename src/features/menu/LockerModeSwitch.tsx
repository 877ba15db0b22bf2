/*
 * Shows whether the locker mode is on and opens the code dialog to change it. A press on the label
 * or on the switch merely opens the dialog; the new value goes to the parent once the dialog
 * reports onDone. The component keeps no copy of the mode, so the switch moves when the parent
 * passes a new isEnabled.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Heading } from '#/ui/components/Heading'
import { Switch } from '#/ui/components/Switch'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { LockerModeCodeModal } from './LockerModeCodeModal'

type Props = { isEnabled: boolean; onChange: (isEnabled: boolean) => void }

/** Changes nothing until the code was typed. */
export const LockerModeSwitch = ({ isEnabled, onChange }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  // The label names what a press leads to, not the present state: while the mode is on, it offers
  // to disable it.
  const label = translate(isEnabled ? 'locker_mode.disable_locker_mode' : 'locker_mode.enable_locker_mode')
  return (
    <View>
      <Heading fontSize="sm" isTruncated>
        {translate('locker_mode.title')}
      </Heading>
      <View style={styles.row}>
        <Touchable style={styles.label} onPress={() => setIsOpen(true)}>
          <Typography>{label}</Typography>
        </Touchable>
        <Switch value={isEnabled} onPress={() => setIsOpen(true)} switchProps={{ accessibilityLabel: label }} />
      </View>
      <LockerModeCodeModal
        isOpen={isOpen}
        lockModeEnabled={isEnabled}
        onClose={() => setIsOpen(false)}
        onDone={() => {
          // The new value is the opposite of the current prop, so true becomes false. Closing
          // through onClose skips this line and leaves the mode as it was.
          onChange(!isEnabled)
          setIsOpen(false)
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, minHeight: 44, justifyContent: 'center' },
})
