/*
 * Lets a time be typed for the clock. The form is keyed by the time it starts from, so a different
 * one mounts it anew with that value in the field.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DurationInput } from '#/forms/DurationInput'
import { finishTyping } from '#/forms/pendingTyping'
import { useAfterRender } from '#/forms/useAfterRender'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'

type Props = {
  isOpen: boolean
  onClose: () => void
  initialSeconds: number
  /** Stops the clock at this time. */
  onSetTimer: (seconds: number) => void
}

export const GameEventTimerSetModal = ({ isOpen, onClose, ...props }: Props) => (
  <Modal isOpen={isOpen} onClose={onClose} title={translate('game.timer.set_timer')} avoidKeyboard>
    <TimeForm key={props.initialSeconds} onClose={onClose} {...props} />
  </Modal>
)

const TimeForm = ({ onClose, initialSeconds, onSetTimer }: Omit<Props, 'isOpen'>) => {
  // A clock at 0 gives an empty field instead of a zero that has to be deleted first.
  const [seconds, setSeconds] = useState<number | null>(initialSeconds || null)
  // Runs after a render, when seconds holds what finishTyping has brought in; read during the
  // press, it would still be the old value. An empty field or 0 leaves the clock as it is.
  const finish = useAfterRender(() => {
    if (seconds) onSetTimer(seconds)
    onClose()
  })
  return (
    <View style={styles.column}>
      <DurationInput
        value={seconds}
        onChange={setSeconds}
        onSubmit={(typed) => {
          // The typed value comes along here, so no render has to be awaited; empty counts as 0.
          onSetTimer(typed ?? 0)
          onClose()
        }}
      />
      <Button
        borderRadius="full"
        onPress={() => {
          finishTyping()
          finish()
        }}
      >
        {translate('done')}
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({ column: { gap: THEME_SPACING_3, alignItems: 'center' } })
