/*
 * Holds what is open on the events screen: the menu for adding, or the form with the definition
 * and event it works on. Choosing a definition leads from the menu to the form, and hiding the
 * form clears the choice. Deletion is the one action with a side effect: it asks first, then calls
 * the delete function that the store receives as a prop.
 */
import { translate } from '#/i18n/toolkit'
import type { GameEventType, GameEventTypeDefinition } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import { askToDelete } from '#/ui/components/askToDelete'
import type { LegacyGameValue } from '../LegacyGameContext'
import type { ListedGameEvent } from '../legacyGameRecords'

type State = {
  /** The menu of events to add is open. */
  showAddEventModal: boolean
  showEventWizard: boolean
  selectedTypeDefintion: GameEventTypeDefinition | null
  /** None when a new event is entered. */
  selectedEvent: ListedGameEvent | null
}
type Actions = {
  onShowAddEventModal: () => void
  onHideAddEventModal: () => void
  /** Opens the form. */
  onSelectEvent: (definition: GameEventTypeDefinition | null, event?: ListedGameEvent) => void
  onHideEventWizard: () => void
  onDeleteEventConfirmation: (eventId: string, type: GameEventType) => void
}

/**
 * Serves both as the initial state and as the reset, so an event edited before cannot linger in
 * the next form.
 */
const closed: State = {
  showAddEventModal: false,
  showEventWizard: false,
  selectedTypeDefintion: null,
  selectedEvent: null,
}

export const gameEventsStore: StoreConfig<State, Pick<LegacyGameValue, 'onDeleteGameEvent'>, Actions> = {
  getInitialState: () => closed,
  actions: {
    onShowAddEventModal: () => ({ showAddEventModal: true, showEventWizard: false }),
    onHideAddEventModal: () => ({ showAddEventModal: false }),
    // Menu and form swap in one update, so they are never both open. Without an event the
    // selection is set to null, which makes the form one for a new event.
    onSelectEvent: ({ args: [definition, event] }) => ({
      showAddEventModal: false,
      showEventWizard: true,
      selectedTypeDefintion: definition,
      selectedEvent: event ?? null,
    }),
    onHideEventWizard: () => closed,
    onDeleteEventConfirmation: {
      sideEffects: ({ p, a, args: [eventId, type] }) => {
        // The form closes only once the deletion has succeeded. A rejection skips that step and is
        // swallowed, leaving the form open with its event.
        const remove = () =>
          p
            .onDeleteGameEvent(eventId, type)
            .then(() => a.onHideEventWizard())
            .catch(noOp)
        askToDelete({
          title: translate('warning'),
          message: translate('game.delete_event_confirmation'),
          answer: translate('delete'),
          onDelete: remove,
        })
      },
    },
  },
}
