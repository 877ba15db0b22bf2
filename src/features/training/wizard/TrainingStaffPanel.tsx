/*
 * Joins the staff selection to the wizard's form: the chosen ids are read from its informations
 * and go back through onUpdateStaffIds. A form without staff ids counts as an empty selection.
 */
import { useReportEdited } from '#/forms/useReportEdited'
import { ConvocationStaff } from './ConvocationStaff'
import { useTrainingWizard } from './TrainingWizardContext'

export const TrainingStaffPanel = () => {
  const wizard = useTrainingWizard(({ informations, availableStaffs, isEdited, onUpdateStaffIds }) => ({
    staffIds: informations.staffIds,
    availableStaffs,
    isEdited,
    onUpdateStaffIds,
  }))
  useReportEdited(wizard.isEdited)
  return (
    <ConvocationStaff
      staffIds={wizard.staffIds ?? []}
      availableStaffs={wizard.availableStaffs}
      onUpdateStaffIds={wizard.onUpdateStaffIds}
    />
  )
}
