/*
 * Prepares the choices for the event form and hands them to the form generator. Players come from
 * the line-up and tactical systems from the account, both turned into select options. The edited
 * values stay with the parent, which receives changes and the validator through callbacks.
 */
import { useAccount } from '#/club/account/AccountContext'
import { FormGenerator, type FormValidator } from '#/forms/FormGenerator'
import { translatePlayer } from '#/i18n/labels'
import { compareLabels } from '#/model/compareTexts'
import type { GameEventTypeDefinition } from '#/model/enums'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { eventFormDescriptors } from './gameEventDescriptors'
import type { EditableGameEvent } from './gameEventInput'

type Props = {
  editableEvent: EditableGameEvent | null
  def: GameEventTypeDefinition
  sportId: string | null
  lineupPlayers: LegacyLineupPlayer[]
  onFormChange: (name: string, value: unknown) => void
  onSetFormValidator: (validator: FormValidator) => void
}

export const EventWizardFormPanel = ({ editableEvent, def, sportId, lineupPlayers, ...form }: Props) => {
  // Systems without positions are dropped below. One with 11 positions gets the group "11" and the
  // order -11, which is smaller than the -7 of a system with seven.
  const lineupDefinitions = useAccount((account) => account.lineupDefinitions)
  // The mapping creates a new array, so sorting by label leaves the order of the line-up itself
  // untouched.
  const players = lineupPlayers
    .map(({ playerId, userInfo }) => ({ value: playerId, label: translatePlayer(userInfo) }))
    .sort(compareLabels)
  // The largest teams first.
  const systems = lineupDefinitions
    .filter(({ positions }) => positions.length > 0)
    .map(({ id, name, positions: { length } }) => ({
      value: id,
      label: name ?? '',
      groupId: String(length),
      groupOrder: -length,
    }))
  // The descriptors are built from the current values, so that a choice in one field can change
  // the fields and options of the others.
  return (
    <FormGenerator
      hideFooter
      disabledKeyboardAware
      descriptors={eventFormDescriptors(editableEvent, def, sportId, players, systems)}
      data={editableEvent}
      onFormChange={form.onFormChange}
      onSetFormValidator={form.onSetFormValidator}
    />
  )
}
