/*
 * Edits one treatment in a wizard with two panels, of which exactly one is visible at a time. The
 * item comes from the navigator context, a local store turns it into form state, and each field
 * change runs through the store's onFormChange. Finishing calls the store's onDone, which puts the
 * result back into the same context and then leaves.
 */
import { Wizard } from '#/forms/Wizard'
import { WizardForm } from '#/forms/WizardForm'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { isTreatmentEmpty } from '../doseTexts'
import { PrefillOptionsSelector } from './PrefillOptionsSelector'
import { getTreatmentDescriptors } from './treatmentDescriptors'
import type { TreatmentForm } from './treatmentForm'
import { getHandedItem, treatmentWizardConfig } from './treatmentWizardStore'

/** Changes one treatment of the prescription below. Nothing is sent from here. */
export const TreatmentWizard = ({ onLeave }: { onLeave: () => void }) => {
  const { editableTreatment: rawTreatmentInfo, onSetEditableTreatment } = useNavigatorContext()
  const { state, actions } = useLocalStore(treatmentWizardConfig, {
    rawTreatmentInfo,
    onSetEditableTreatment,
    onLeave,
  })
  // The medication is read from the handed item because the form state has no field for it.
  const { treatment, medication } = getHandedItem(rawTreatmentInfo)
  // The choice of a common schedule is offered only for an item with a medication and an empty
  // treatment. Picking an option sets selectedPrefillOption, which makes this false and swaps the
  // panels.
  const isPrefilling =
    Boolean(medication) && state.selectedPrefillOption === null && isTreatmentEmpty(treatment, medication)
  return (
    <Wizard
      onDone={() => actions.onDone()}
      onLeave={onLeave}
      panels={[
        {
          id: 'prefill',
          title: translate('medical.prescriptions.predefine_configuration'),
          hidden: !isPrefilling,
          hideFooter: true,
          children: <PrefillOptionsSelector onSelect={actions.onSetPrefillOption} />,
        },
        {
          id: 'informations',
          title: translate('informations'),
          hidden: isPrefilling,
          hasPaperBackground: true,
          allowDoneHeader: true,
          children: (
            <TreatmentItemInfoPanel
              form={state.editableTreatment}
              hasMedication={Boolean(medication?.id)}
              onFormChange={actions.onFormChange}
            />
          ),
        },
      ]}
    />
  )
}

type PanelProps = {
  form: TreatmentForm
  hasMedication: boolean
  onFormChange: (name: string, value: unknown) => void
}

const TreatmentItemInfoPanel = ({ form, hasMedication, onFormChange }: PanelProps) => {
  // Permissions may be missing, in which case the medical comment is hidden.
  const { permissions } = useSdk()
  return (
    <WizardForm
      descriptors={getTreatmentDescriptors(form, hasMedication, Boolean(permissions?.medical))}
      data={form}
      onFormChange={onFormChange}
    />
  )
}
