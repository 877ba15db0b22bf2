/*
 * Renders one panel of the event form from the wizard's shared store. The players, periods and
 * teams in the store become select options, which are merged with the event type's descriptor and
 * the panel's layout into the fields to draw. Values and changes go through the store, so panels
 * work on the same form data.
 */
import { WizardForm } from '#/forms/WizardForm'
import { useSdk } from '#/session/SdkContext'
import { type SizedPanel, transformEventActionDescritorToForm } from '../eventActionForm'
import { getPeriodOptions, getPlayerOptions, getTeamOptions } from './eventFormOptions'
import { useGameEventsWizard } from './GameEventsWizardContext'

export const GameEventForm = ({ formLayout }: { formLayout: SizedPanel }) => {
  const { locale } = useSdk()
  const { formData, onFormChange, eventActionDescriptor, enabledActionMap, ...known } = useGameEventsWizard(
    (store) => ({
      formData: store.formData,
      onFormChange: store.onFormChange,
      eventActionDescriptor: store.eventActionDescriptor,
      enabledActionMap: store.enabledActionMap,
      players: store.players,
      otherPlayers: store.otherPlayers,
      regularPeriods: store.regularPeriods,
      teams: store.teams,
    }),
  )
  const { players, otherPlayers, regularPeriods, teams } = known
  const options = {
    playerOptions: getPlayerOptions(players, otherPlayers),
    periodOptions: getPeriodOptions(regularPeriods),
    teamOptions: getTeamOptions(teams),
  }
  // Without a descriptor there are no fields to build. The return has to stay below the hooks,
  // which must run on every render.
  if (!eventActionDescriptor) return null
  return (
    <WizardForm
      descriptors={transformEventActionDescritorToForm(
        eventActionDescriptor,
        formLayout,
        options,
        locale,
        enabledActionMap,
      )}
      data={formData}
      onFormChange={onFormChange}
    />
  )
}
