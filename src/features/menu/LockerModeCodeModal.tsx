/*
 * Shows the dialog in which a locker mode code is typed, or typed twice when the mode is still
 * off. LockerModeCodeModal connects the local store to LockerModeCodeModalView, which draws what
 * it is given and reports typing and confirmation back through the store's actions. Until
 * onLoadFromStorage has finished, a spinner stands in for the fields and nothing can be confirmed.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { FieldHandle } from '#/forms/fieldProps'
import { Input, type InputProps } from '#/forms/Input'
import { translate } from '#/i18n/toolkit'
import { type StoreView, useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { LOCKER_CODE_MAX_LENGTH } from './lockerModeCode'
import {
  configLockerModeCodeModal,
  type LockerModeActions,
  type LockerModeProps,
  type LockerModeState,
} from './lockerModeStore'

type Props = LockerModeProps & { onClose: () => void }

/** Asks for the code of the locker mode, or lets the user choose one. */
export const LockerModeCodeModal = (props: Props) => {
  // The store gets the same props as the view. State and actions are spread after them below, so
  // on a shared name the store's value wins.
  const { state, actions, loadingMap } = useLocalStore(configLockerModeCodeModal, props)
  return <LockerModeCodeModalView {...props} {...state} {...actions} loadingMap={loadingMap} />
}

/**
 * The view has no use for onDone: it calls onConfirm, and the outcome is left to the store.
 */
type ViewProps = Omit<Props, 'onDone'> &
  LockerModeState & {
    /**
     * Both setters take a plain string. The fields turn a missing text into '' first, because the
     * check for an empty code compares with exactly that.
     */
    onSetPin: (pin: string) => void
    onSetConfirmPin: (confirmPin: string) => void
    onConfirm: () => void
    loadingMap: StoreView<LockerModeState, LockerModeActions>['loadingMap']
  }

export const LockerModeCodeModalView = (props: ViewProps) => {
  const { isOpen, lockModeEnabled, pin, confirmPin, errorMessage, loadingMap } = props
  // Lets the keyboard's next key jump from the first code to its repetition. The second field
  // isn't mounted when the mode is on, hence the optional call on current.
  const confirmation = useRef<FieldHandle>(null)
  const isLoading = Boolean(loadingMap.onLoadFromStorage)
  const isConfirming = Boolean(loadingMap.onConfirm)
  // One code is enough to leave the mode, but setting it up needs both fields filled. With the
  // mode off, pin '12' and confirmPin '' give false; with the mode on, the same values give true.
  // Whether the two codes match isn't compared here.
  const canConfirm = !isLoading && !isConfirming && pin !== '' && (lockModeEnabled || confirmPin !== '')
  const submit = () => {
    // The check is repeated because the keyboard's submit key also ends up here, and the disabled
    // state of the button doesn't hold that back.
    if (canConfirm) props.onConfirm()
  }

  return (
    <Modal
      isOpen={isOpen}
      onClose={props.onClose}
      title={translate('locker_mode.title')}
      avoidKeyboard
      style={styles.modal}
      viewStyle={styles.form}
      renderFooter={() => (
        <Button flex={1} borderRadius="full" loading={isConfirming} disabled={!canConfirm} onPress={submit}>
          {translate('done')}
        </Button>
      )}
    >
      <Typography textAlign="center">{translate('locker_mode.description')}</Typography>
      {isLoading && <Spinner />}
      {!isLoading && lockModeEnabled && (
        <>
          <Title>locker_mode.enter_pin</Title>
          <PinField
            label="locker_mode.pin"
            isLabelCentered
            value={pin}
            disabled={isConfirming}
            onChangeText={(text) => props.onSetPin(text ?? '')}
            onSubmit={submit}
          />
        </>
      )}
      {!isLoading && !lockModeEnabled && (
        <>
          <Title>locker_mode.configure_pin</Title>
          <Typography fontSize="xs" textAlign="center">
            {translate('locker_mode.configure_pin_description')}
          </Typography>
          <PinField
            label="locker_mode.pin"
            value={pin}
            disabled={isConfirming}
            returnKeyType="next"
            onChangeText={(text) => props.onSetPin(text ?? '')}
            onSubmit={() => confirmation.current?.focus()}
          />
          <PinField
            ref={confirmation}
            label="locker_mode.confirm_pin"
            value={confirmPin}
            disabled={isConfirming}
            onChangeText={(text) => props.onSetConfirmPin(text ?? '')}
            onSubmit={submit}
          />
        </>
      )}
      {errorMessage && (
        <Typography textAlign="center" color={kvColor.red.main} role="alert">
          {errorMessage}
        </Typography>
      )}
    </Modal>
  )
}

/**
 * Takes a translation key as its child, not a finished text.
 */
const Title = ({ children }: { children: string }) => (
  <Typography bold fontSize="lg" textAlign="center" role="heading">
    {translate(children)}
  </Typography>
)

/**
 * The label is a translation key, used both as visible text and as the field's accessible name.
 * The remaining props are spread last and so override the defaults; passing inputProps would
 * replace that whole object, including the hidden entry and the numeric keyboard.
 */
const PinField = ({ label, isLabelCentered, ...props }: InputProps & { label: string; isLabelCentered?: boolean }) => (
  <View>
    <Typography textAlign={isLabelCentered ? 'center' : undefined}>{translate(label)}</Typography>
    <Input
      inputType="number"
      disabledNumberAutoCorrect
      disabledClearable
      maxLength={LOCKER_CODE_MAX_LENGTH}
      inputProps={{
        'aria-label': translate(label),
        autoComplete: 'off',
        secureTextEntry: true,
        keyboardType: 'numeric',
        style: styles.pin,
      }}
      {...props}
    />
  </View>
)

const styles = StyleSheet.create({
  modal: { maxWidth: 400 },
  form: { gap: 12 },
  pin: { fontSize: 26, textAlign: 'center' },
})
