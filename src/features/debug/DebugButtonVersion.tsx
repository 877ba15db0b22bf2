/*
 * Shows the app's version and, after enough taps on it, a button that leads through a code dialog
 * to the debug panel. One local store holds the tap count and which dialog is open; its state and
 * actions are spread into both the version line and the code dialog. The panel gets the host's
 * callbacks, with those that switch the environment or sign in wrapped so that the dialogs close
 * first.
 */
import { StyleSheet, View } from 'react-native'
import { AppIdentity } from '#/platform/appIdentity'
import { type BoundActions, useLocalStore } from '#/store/useLocalStore'
import { Chip } from '#/ui/components/Chip'
import { IconButton } from '#/ui/components/IconButton'
import { Modal } from '#/ui/components/Modal'
import { Typography } from '#/ui/components/Typography'
import { DebugModalVerification } from './DebugModalVerification'
import { DebugView, type DebugViewProps } from './DebugView'
import {
  type DebugButtonVersionActions,
  type DebugButtonVersionState,
  debugButtonVersionStore,
  TAPS_TO_REVEAL,
} from './debugButtonVersionStore'

type Props = DebugViewProps & { textColor?: string }

/** The dialogs are gone before the session changes. */
const closingTime = 200
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

/** The app's version, behind which the debug panel hides. */
export const DebugButtonVersion = ({ textColor, onSwitchEnv, onConnectMe, ...host }: Props) => {
  const { state, actions } = useLocalStore(debugButtonVersionStore, {})
  // Wraps a callback so that it runs 200 ms after the dialogs are told to close, with its
  // arguments and result unchanged. Callers get a promise that rejects if the change fails.
  // `onSetIsImpersonnated` is not wrapped and reaches the panel through `host`, so it runs with
  // the panel still open.
  const closeFirst =
    <Args extends unknown[]>(change: (...args: Args) => unknown) =>
    async (...args: Args) => {
      actions.onHideModals()
      await pause(closingTime)
      return change(...args)
    }
  return (
    <>
      <DebugButtonVersionView {...state} {...actions} isQA={host.isQA} textColor={textColor} />
      <DebugModalVerification {...state} {...actions} />
      <Modal title="Debug" isOpen={state.showModalDebug} avoidKeyboard onClose={() => actions.onHideModals()}>
        <DebugView {...host} onSwitchEnv={closeFirst(onSwitchEnv)} onConnectMe={closeFirst(onConnectMe)} />
      </Modal>
    </>
  )
}

type ViewProps = Pick<DebugButtonVersionState, 'countPress'> &
  Pick<BoundActions<DebugButtonVersionActions>, 'onClickVersion' | 'onClickDebug'> &
  Pick<Props, 'isQA' | 'textColor'>

/**
 * The button appears only at exactly `TAPS_TO_REVEAL`, which relies on the store not counting
 * further. Presses are wrapped in arrows so that the press event isn't passed to the actions as an
 * argument.
 */
export const DebugButtonVersionView = ({ countPress, isQA, textColor, onClickVersion, onClickDebug }: ViewProps) => {
  // Without a build number the brackets go too: "3.2.0" rather than "3.2.0 (41)".
  const buildNumber = AppIdentity.getBuildNumber()
  return (
    <View style={styles.row}>
      <Typography fontSize="xs" color={textColor} style={styles.version} onPress={() => onClickVersion()}>
        {AppIdentity.getVersion()}
        {buildNumber && ` (${buildNumber})`}
      </Typography>
      {isQA && (
        <Chip size="xs" variant="outlined" color={textColor}>
          QA
        </Chip>
      )}
      {countPress === TAPS_TO_REVEAL && (
        <IconButton
          iconName="cellphone-cog"
          variant="ghost"
          isSmall
          color={textColor}
          accessibilityLabel="Debug"
          onPress={() => onClickDebug()}
        />
      )}
    </View>
  )
}

/**
 * The padding gives the tiny version text a larger area to tap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  version: { padding: 8 },
})
