/*
 * Connects the prescription form to its store, the navigator context and the search for
 * medications. Edits go through store actions and come back as state. Items change by another
 * route: from the list, from a treatment held in the navigator context, or from a newly created
 * medication announced through PubSub. The wizard frame shows loading, saving and failure from the
 * store's maps.
 */
import { useEffect } from 'react'
import type { Medication } from '#/api/services/medical'
import { SinglePanelWizard } from '#/forms/SinglePanelWizard'
import { useReportEdited } from '#/forms/useReportEdited'
import { WizardForm } from '#/forms/WizardForm'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useMedicalRights } from '../../useMedicalRights'
import { getPrescriptionDescriptors } from './prescriptionDescriptors'
import type { PrescriptionForm } from './prescriptionForm'
import { mppConfig, type PrescriptionWizardInputs } from './prescriptionWizardStore'
import type { TreatmentsProps } from './Treatments'

type Props = PrescriptionWizardInputs & Pick<TreatmentsProps, 'onNavigateToCreateMedication'>

/**
 * Adding and removing the listener must use the same id, or it would outlive the wizard.
 */
const listenerId = 'MedicalPlayerPrescriptionWizard'

/** Writes a prescription, or changes one. It is sent as a whole at the end. */
export const MedicalPlayerPrescriptionWizard = ({ onNavigateToCreateMedication, ...inputs }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { editableTreatment, onSetEditableTreatment, onSetReloadValue } = useNavigatorContext()
  const { hasMedicalPermissions } = useMedicalRights(inputs.userId)
  // The shared treatment is passed in as a prop so that the store can see what the treatment
  // wizard hands back, and the setter goes with it.
  const { state, actions, loadingMap, errorMap } = useLocalStore(mppConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    editableTreatment,
    onSetEditableTreatment,
    onSetReloadValue,
  })

  const { prescription, loadedPrescription } = state
  const { onAddTreatmentItem } = actions
  // A medication created on another screen arrives as a message and is added like one picked from
  // the search. The listener is removed on unmount, and replaced if the action changes so that it
  // does not call an old one.
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.CreateMedication, listenerId, (medication) =>
      onAddTreatmentItem(medication as Medication),
    )
    return () => PubSub.removeListener(PubSubMessageType.CreateMedication, listenerId)
  }, [onAddTreatmentItem])

  return (
    <SinglePanelWizard
      isLoading={Boolean(loadingMap.onGetPrescription)}
      isSaving={Boolean(loadingMap.onDone)}
      hasFailed={Boolean(errorMap.onGetPrescription)}
      onRetry={() => actions.onGetPrescription()}
      onDone={() => actions.onDone()}
      onLeave={inputs.onLeave}
    >
      <MedicalPrescriptionInfoPanel
        prescription={prescription}
        haveItemsChanged={
          loadedPrescription ? prescription.items !== loadedPrescription.items : prescription.items.length > 0
        }
        onFormChange={actions.onFormChange}
        treatments={{
          hasMedicalPermissions,
          // The search expects a list, so an action that returns nothing gives an empty one.
          onSearchMedications: async (search) => (await actions.onSearchMedications(search)) ?? [],
          onAddTreatmentItem,
          onEditTreatment: inputs.onNavigateToTreatmentItemDetails,
          onDeleteTreatmentItem: actions.onDeleteTreatmentItem,
          onNavigateToCreateMedication,
        }}
      />
    </SinglePanelWizard>
  )
}

type PanelProps = {
  prescription: PrescriptionForm
  /**
   * For a loaded prescription the item arrays are compared by reference, for a new one any item
   * counts. The store therefore has to replace the array when items change; altering it in place
   * would go unnoticed.
   */
  haveItemsChanged: boolean
  onFormChange: (name: string, value: unknown) => void
  treatments: Omit<TreatmentsProps, 'items'>
}

const MedicalPrescriptionInfoPanel = ({ prescription, haveItemsChanged, onFormChange, treatments }: PanelProps) => {
  // Items are added and deleted by their own actions and not through onFormChange, so their change
  // is reported separately. Without this, leaving would not ask about added treatments.
  useReportEdited(haveItemsChanged)
  return (
    <WizardForm descriptors={getPrescriptionDescriptors(treatments)} data={prescription} onFormChange={onFormChange} />
  )
}
