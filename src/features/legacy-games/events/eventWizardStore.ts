/*
 * Holds the state of the event form and carries it to the game's store. Each change is merged into
 * the edited event along with the values that follow from it. Saving runs in two steps:
 * onValidateForm checks the form and builds the input, then onSendGameEventUpdate creates or
 * updates. The form must have registered its validator before saving can do anything.
 */
import { findGameEventTypeFromGameEventDef } from '#/api/helpers/gameEvents'
import type { FormValidator } from '#/forms/FormGenerator'
import { translate } from '#/i18n/toolkit'
import { type GameEventType, type GameEventTypeDefinition, GameSide, GoalAreaType, GoalChanceType } from '#/model/enums'
import { alert } from '#/platform/alert'
import type { StoreConfig } from '#/store/useLocalStore'
import type { GameEventInput, LegacyGameValue } from '../LegacyGameContext'
import type { ListedGameEvent } from '../legacyGameRecords'
import {
  type EditableGameEvent,
  retrieveDefaultPeriodForMinute,
  transformEditableGameEventsToInput,
  transformGameEventToEditable,
} from './gameEventInput'

export type EventWizardInputs = {
  /** None when a new event is entered. */
  event?: ListedGameEvent | null
  def: GameEventTypeDefinition
  sportId: string | null
  onClose: () => void
  onDeleteEventConfirmation: (eventId: string, type: GameEventType) => void
}
type State = {
  editableEvent: EditableGameEvent | null
  formValidationFunc: FormValidator | null
  isDirty: boolean
  /** The period follows the minute until it is chosen. */
  isPeriodChosen: boolean
}
type Props = EventWizardInputs & Pick<LegacyGameValue, 'game' | 'gameSide' | 'onCreateGameEvent' | 'onUpdateGameEvent'>
type Actions = {
  onFormChange: (name: string, value: unknown) => void
  onSetFormValidator: (validator: FormValidator) => void
  onValidateForm: () => void
  onSendGameEventUpdate: (event: GameEventInput) => void
}

const refuse = (onClose: () => void) =>
  alert(translate('warning'), translate('game.e_event_not_supported'), [{ text: translate('ok'), onPress: onClose }])

export const eventWizardConfig: StoreConfig<State, Props, Actions> = {
  // An event that already has a period counts as chosen, so correcting its minute doesn't move it
  // to another period.
  getInitialState: ({ event }) => ({
    editableEvent: transformGameEventToEditable(event),
    formValidationFunc: null,
    isDirty: false,
    isPeriodChosen: Boolean(event?.period),
  }),
  actions: {
    // Derived values are spread after the changed one and so win over older entries. For a new
    // event, entering a minute also fills in the period; once the user sets the period, later
    // minutes leave it alone, and so does emptying the minute. A penalty fixes the area and clears
    // the own goal, whose switch the form then hides.
    onFormChange: ({ s, p, args: [name, value] }) => ({
      isDirty: true,
      isPeriodChosen: s.isPeriodChosen || name === 'period',
      editableEvent: {
        ...s.editableEvent,
        // The back end might keep what is left out.
        [name]: value ?? null,
        ...(name === 'minute' &&
          Boolean(value) &&
          !s.isPeriodChosen && { period: retrieveDefaultPeriodForMinute(p.sportId, String(value)) }),
        ...(name === 'goalChanceTypeId' &&
          value === GoalChanceType.Penalty && { areaScoreFromId: GoalAreaType.Surface, isOwnGoal: false }),
      },
    }),
    onSetFormValidator: ({ args: [formValidationFunc] }) => ({ formValidationFunc }),
    onValidateForm: {
      sideEffects: ({ s, p, a }) => {
        // The validator returns something truthy when the form has errors, and nothing is sent
        // then.
        if (!s.formValidationFunc || s.formValidationFunc()) return
        const teamIds = [p.game?.homeTeam?.teamId, p.game?.awayTeam?.teamId]
        // The input wants the own team first. With home A and away B, a coach of the away side
        // gets B as own team and A as opponent. Reversing in place is harmless, as the array was
        // made just above.
        const [ownTeamId, opponentTeamId] = p.gameSide === GameSide.Home ? teamIds : teamIds.reverse()
        const input = transformEditableGameEventsToInput(p.def, s.editableEvent, ownTeamId, opponentTeamId)
        // Without an input the event can't be saved in this form; the user is told so, and
        // confirming closes the dialog.
        if (input) a.onSendGameEventUpdate(input)
        else refuse(p.onClose)
      },
    },
    onSendGameEventUpdate: {
      // The game's store tells of a failure.
      isErrorManaged: true,
      getPromise: ({ p, args: [input] }) => {
        const type = findGameEventTypeFromGameEventDef(p.def) as GameEventType
        // The presence of an event decides: its id is needed for an update, while a new one has
        // none yet.
        return p.event ? p.onUpdateGameEvent(p.event.id, type, input) : p.onCreateGameEvent(type, input)
      },
      sideEffects: ({ p }) => p.onClose(),
    },
  },
}
