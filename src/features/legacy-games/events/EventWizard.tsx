/*
 * Shows the form for one game event in a modal and connects it with two stores. The game's store
 * supplies the players, the save actions and the loading flags; a local store holds the edited
 * values, the validator and whether anything was changed. Changes flow from the form panel into
 * the local store, and the save button starts its validation, which leads on to creating or
 * updating the event.
 */
import { StyleSheet } from 'react-native'
import { translateGameEventDefinition } from '#/api/helpers/gameEvents'
import { finishTyping } from '#/forms/pendingTyping'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Modal } from '#/ui/components/Modal'
import { useLegacyGame } from '../LegacyGameContext'
import { EventWizardFormPanel } from './EventWizardFormPanel'
import { type EventWizardInputs, eventWizardConfig } from './eventWizardStore'

/**
 * Choosing to complete just dismisses the alert, and the entered values stay; onLeave runs on the
 * destructive choice alone.
 */
const askToLeave = (onLeave: () => void) =>
  alert(translate('warning'), translate('unsaved_change_in_progress'), [
    { text: translate('complete'), style: 'cancel' },
    { text: translate('leave'), style: 'destructive', onPress: onLeave },
  ])

/** The dialog in which an event is entered or changed. */
export const EventWizard = (props: EventWizardInputs) => {
  const { event, def, sportId, onClose, onDeleteEventConfirmation } = props
  // What remains in "game" after the two named values is passed on to the local store, so a field
  // added to this selection reaches that store too.
  const { isBusy, lineupPlayers, ...game } = useLegacyGame(({ loadingMap, ...store }) => ({
    game: store.game,
    gameSide: store.gameSide,
    lineupPlayers: store.lineupPlayers,
    isBusy: Boolean(loadingMap.onCreateGameEvent || loadingMap.onUpdateGameEvent || loadingMap.onDeleteGameEvent),
    onCreateGameEvent: store.onCreateGameEvent,
    onUpdateGameEvent: store.onUpdateGameEvent,
  }))
  // The event being edited and the game's actions come in together, since the local store chooses
  // between create and update itself.
  const { state, actions } = useLocalStore(eventWizardConfig, { ...props, ...game })
  return (
    <Modal
      isOpen
      avoidKeyboard
      isFullWidth
      title={translateGameEventDefinition(def)}
      isLoading={isBusy}
      headerButtons={
        event && (
          <IconButton
            variant="ghost"
            iconName="delete"
            accessibilityLabel={translate('delete')}
            disabled={isBusy}
            onPress={() => onDeleteEventConfirmation(event.id, event.type)}
          />
        )
      }
      onClose={onClose}
      onPressBackdrop={() => {
        // While a request is running, a press beside the dialog is ignored, so the dialog stays
        // until the outcome is known.
        if (isBusy) return
        if (state.isDirty) askToLeave(onClose)
        else onClose()
      }}
      style={styles.dialog}
      viewStyle={styles.body}
      renderFooter={() => (
        <Button
          flex={1}
          borderRadius="full"
          loading={isBusy}
          onPress={() => {
            // Text still being typed has to reach the store first. A press on a phone leaves the
            // focus in the field, and validation would otherwise read the value from before the
            // typing.
            finishTyping()
            actions.onValidateForm()
          }}
        >
          {translate('save')}
        </Button>
      )}
    >
      <EventWizardFormPanel
        editableEvent={state.editableEvent}
        def={def}
        sportId={sportId}
        lineupPlayers={lineupPlayers}
        onFormChange={actions.onFormChange}
        onSetFormValidator={actions.onSetFormValidator}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({
  dialog: { width: '100%', maxWidth: 700, maxHeight: '85%' },
  body: { paddingHorizontal: 0 },
})
