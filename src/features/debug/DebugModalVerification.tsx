/*
 * Asks for the access code in a modal and, shortly after the form appears, puts the focus in its
 * one field. The code lives outside: it comes in as a prop, each change goes back through
 * onCodeChange, and both the keyboard's done key and the button hand the current code to
 * onVerifyCode.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { FieldHandle } from '#/forms/fieldProps'
import { Input } from '#/forms/Input'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { Typography } from '#/ui/components/Typography'
import type { DebugButtonVersionActions, DebugButtonVersionState } from './debugButtonVersionStore'

type Props = Pick<DebugButtonVersionState, 'code' | 'showModalVerification'> &
  Pick<BoundActions<DebugButtonVersionActions>, 'onCodeChange' | 'onVerifyCode' | 'onHideModals'>

/**
 * Milliseconds from the mount of the form to the focus.
 */
const focusDelay = 300

export const DebugModalVerification = ({ showModalVerification, onHideModals, ...form }: Props) => (
  <Modal
    title="Developer mode"
    isOpen={showModalVerification}
    allowClickAwayDismiss
    avoidKeyboard
    onClose={() => onHideModals()}
  >
    <CodeForm {...form} />
  </Modal>
)

const CodeForm = ({ code, onCodeChange, onVerifyCode }: Omit<Props, 'showModalVerification' | 'onHideModals'>) => {
  const field = useRef<FieldHandle>(null)
  // Runs once per mount of the form. The cleanup cancels a timer still waiting, so a form that
  // goes away within 300 ms takes no late focus, and the optional call covers a ref that is not
  // set.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), focusDelay)
    return () => clearTimeout(timer)
  }, [])
  return (
    <View style={styles.form}>
      <Typography textAlign="center">To enabled developer view, please enter the password</Typography>
      <Input
        ref={field}
        inputType="number"
        disabledNumberAutoCorrect
        value={code}
        returnKeyType="done"
        inputProps={{ accessibilityLabel: 'Password' }}
        onChangeText={(text) => onCodeChange(text ?? '')}
        onSubmit={() => onVerifyCode(code)}
      />
      <Button borderRadius="full" disabled={code === ''} onPress={() => onVerifyCode(code)}>
        Done
      </Button>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: 12 },
})
