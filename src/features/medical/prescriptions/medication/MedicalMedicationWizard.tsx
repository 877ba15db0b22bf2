/*
 * Connects the store of a medication to a wizard with a single panel. Changes in the form go to
 * the store's `onFormChange` and come back as `data`, so the fields hold no values of their own
 * here. `onDone` saves, and the store leaves by itself after success.
 */
import { SinglePanelWizard } from '#/forms/SinglePanelWizard'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { getMedicationInfoDescriptors } from './medicationDescriptors'
import { configMedicalMedicationWizard, type MedicationForm } from './medicationWizardStore'

type Props = { medicationId?: string; onLeave: () => void }

/** Adds a medication to the account's library, or changes one. */
export const MedicalMedicationWizard = ({ medicationId, onLeave }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  // `onLeave` is given to the store for leaving after a save, and to the wizard below for leaving
  // without one.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configMedicalMedicationWizard, {
    dao,
    accountSubscriptionId,
    medicationId,
    onLeave,
  })
  return (
    <SinglePanelWizard
      isLoading={Boolean(loadingMap.onGetMedication)}
      isSaving={Boolean(loadingMap.onDone)}
      hasFailed={Boolean(errorMap.onGetMedication)}
      errorMessage={translate('medical.medications.e_get_medication')}
      onRetry={() => actions.onGetMedication()}
      onDone={() => actions.onDone()}
      onLeave={onLeave}
    >
      <MedicalMedicationInfoPanel data={state.data} onFormChange={actions.onFormChange} />
    </SinglePanelWizard>
  )
}

type PanelProps = { data: MedicationForm; onFormChange: (name: string, value: unknown) => void }

/**
 * The descriptors are made anew on each render, so their labels are translated at that moment and
 * not when the module loads.
 */
const MedicalMedicationInfoPanel = ({ data, onFormChange }: PanelProps) => (
  <WizardForm descriptors={getMedicationInfoDescriptors()} data={data} onFormChange={onFormChange} />
)
