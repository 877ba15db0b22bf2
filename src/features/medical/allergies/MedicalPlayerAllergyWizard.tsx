/*
 * Connects the wizard store to a form with a single panel. The store loads the allergy, keeps the
 * edits and saves them; its loading and error maps drive the state of the wizard frame around the
 * panel. Without an allergyId the same path runs with a blank allergy, and the callbacks in the
 * inputs decide where the user goes after saving.
 */
import { useState } from 'react'
import { SinglePanelWizard } from '#/forms/SinglePanelWizard'
import { WizardForm } from '#/forms/WizardForm'
import { translateAllergySeverity, translateAllergyType } from '#/i18n/labels'
import { AllergySeverity, AllergyType } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useMedicalRights } from '../useMedicalRights'
import { allergyInfoDescriptors, type EditableAllergy } from './allergyForm'
import { type AllergyWizardInputs, awpConfig } from './allergyWizardStore'

/** Creates an allergy, or changes one. */
export const MedicalPlayerAllergyWizard = (inputs: AllergyWizardInputs) => {
  const { dao, accountSubscriptionId, seasonId } = useSdk()
  const { onSetReloadValue } = useNavigatorContext()
  const { hasMedicalPermissions } = useMedicalRights(inputs.userId)
  // The inputs are passed on whole, so the store itself calls onCreate or onUpdate once it has
  // saved. Only onLeave is wired to the frame directly.
  const { state, actions, loadingMap, errorMap } = useLocalStore(awpConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    seasonId,
    onSetReloadValue,
  })
  return (
    <SinglePanelWizard
      isLoading={Boolean(loadingMap.onGetAllergy)}
      isSaving={Boolean(loadingMap.onDone)}
      hasFailed={Boolean(errorMap.onGetAllergy)}
      onRetry={() => actions.onGetAllergy()}
      onDone={() => actions.onDone()}
      onLeave={inputs.onLeave}
    >
      <MedicalPlayerAllerygInfoPanel
        allergy={state.allergy}
        hasMedicalPermissions={hasMedicalPermissions}
        onFormChange={actions.onFormChange}
      />
    </SinglePanelWizard>
  )
}

type PanelProps = {
  allergy: EditableAllergy
  hasMedicalPermissions: boolean
  onFormChange: (name: string, value: unknown) => void
}

const MedicalPlayerAllerygInfoPanel = ({ allergy, hasMedicalPermissions, onFormChange }: PanelProps) => {
  // Taken once when the panel mounts and used as the latest date that can be chosen. A new date in
  // each render would move that limit while the user is typing.
  const [openedAt] = useState(() => new Date())
  const types = Object.values(AllergyType).map((value) => ({ value, label: translateAllergyType(value) }))
  const severities = Object.values(AllergySeverity).map((value) => ({ value, label: translateAllergySeverity(value) }))
  return (
    <WizardForm
      descriptors={allergyInfoDescriptors(types, severities, hasMedicalPermissions, openedAt)}
      data={allergy}
      onFormChange={onFormChange}
    />
  )
}
