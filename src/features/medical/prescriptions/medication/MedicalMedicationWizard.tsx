import { useContext } from 'react'
import { FormGenerator } from '#/forms/FormGenerator'
import { Wizard } from '#/forms/Wizard'
import { WizardContext } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { getMedicationInfoDescriptors } from './medicationDescriptors'
import { configMedicalMedicationWizard, type MedicationForm } from './medicationWizardStore'

type Props = { medicationId?: string; onLeave: () => void }

/** Adds a medication to the account's library, or changes one. */
export const MedicalMedicationWizard = ({ medicationId, onLeave }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(configMedicalMedicationWizard, {
    dao,
    accountSubscriptionId,
    medicationId,
    onLeave,
  })
  const isSaving = Boolean(loadingMap.onDone)
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={Boolean(loadingMap.onGetMedication)}
      showError={Boolean(errorMap.onGetMedication)}
      errorProps={{
        message: translate('medical.medications.e_get_medication'),
        onReload: () => actions.onGetMedication(),
        onExit: onLeave,
      }}
      isViewDisabled={isSaving}
    >
      <Wizard
        isLoading={isSaving}
        onDone={() => actions.onDone()}
        onLeave={onLeave}
        panels={[
          {
            id: 'informations',
            title: translate('informations'),
            hasPaperBackground: true,
            allowDoneHeader: true,
            children: <MedicalMedicationInfoPanel data={state.data} onFormChange={actions.onFormChange} />,
          },
        ]}
      />
    </ViewWrapper>
  )
}

type PanelProps = { data: MedicationForm; onFormChange: (name: string, value: unknown) => void }

const panelIndex = 0

const MedicalMedicationInfoPanel = ({ data, onFormChange }: PanelProps) => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      hideFooter
      descriptors={getMedicationInfoDescriptors()}
      data={data}
      onFormChange={onFormChange}
      onSetFormValidator={(validator) => onSetPanelValidatior(panelIndex, validator)}
    />
  )
}
