import { useContext, useEffect } from 'react'
import type { Medication } from '#/api/services/medical'
import { FormGenerator } from '#/forms/FormGenerator'
import { Wizard } from '#/forms/Wizard'
import { WizardContext } from '#/forms/WizardContext'
import { translate } from '#/i18n/toolkit'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useMedicalRights } from '../../useMedicalRights'
import { getPrescriptionDescriptors } from './prescriptionDescriptors'
import type { PrescriptionForm } from './prescriptionForm'
import { mppConfig, type PrescriptionWizardInputs } from './prescriptionWizardStore'
import type { TreatmentsProps } from './Treatments'

type Props = PrescriptionWizardInputs & Pick<TreatmentsProps, 'onNavigateToCreateMedication'>

const listenerId = 'MedicalPlayerPrescriptionWizard'

/** Writes a prescription, or changes one. It is sent as a whole at the end. */
export const MedicalPlayerPrescriptionWizard = ({ onNavigateToCreateMedication, ...inputs }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { editableTreatment, onSetEditableTreatment, onSetReloadValue } = useNavigatorContext()
  const { hasMedicalPermissions } = useMedicalRights(inputs.userId)
  const { state, actions, loadingMap, errorMap } = useLocalStore(mppConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    editableTreatment,
    onSetEditableTreatment,
    onSetReloadValue,
  })

  const { onAddTreatmentItem } = actions
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.CreateMedication, listenerId, (medication) =>
      onAddTreatmentItem(medication as Medication),
    )
    return () => PubSub.removeListener(PubSubMessageType.CreateMedication, listenerId)
  }, [onAddTreatmentItem])

  const isSaving = Boolean(loadingMap.onDone)
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={Boolean(loadingMap.onGetPrescription)}
      showError={Boolean(errorMap.onGetPrescription)}
      errorProps={{ onReload: () => actions.onGetPrescription(), onExit: inputs.onLeave }}
      isViewDisabled={isSaving}
    >
      <Wizard
        isLoading={isSaving}
        onDone={() => actions.onDone()}
        onLeave={inputs.onLeave}
        panels={[
          {
            id: 'informations',
            title: translate('informations'),
            hasPaperBackground: true,
            allowDoneHeader: true,
            children: (
              <MedicalPrescriptionInfoPanel
                prescription={state.prescription}
                onFormChange={actions.onFormChange}
                treatments={{
                  hasMedicalPermissions,
                  onSearchMedications: async (search) => (await actions.onSearchMedications(search)) ?? [],
                  onAddTreatmentItem,
                  onEditTreatment: inputs.onNavigateToTreatmentItemDetails,
                  onDeleteTreatmentItem: actions.onDeleteTreatmentItem,
                  onNavigateToCreateMedication,
                }}
              />
            ),
          },
        ]}
      />
    </ViewWrapper>
  )
}

type PanelProps = {
  prescription: PrescriptionForm
  onFormChange: (name: string, value: unknown) => void
  treatments: Omit<TreatmentsProps, 'items'>
}

const panelIndex = 0

const MedicalPrescriptionInfoPanel = ({ prescription, onFormChange, treatments }: PanelProps) => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      hideFooter
      descriptors={getPrescriptionDescriptors(treatments)}
      data={prescription}
      onFormChange={onFormChange}
      onSetFormValidator={(validator) => onSetPanelValidatior(panelIndex, validator)}
    />
  )
}
