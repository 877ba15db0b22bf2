/*
 * Draws the consultation's fields as a form. Apart from the two callbacks, the props pass whole to
 * the descriptor builder, so a new setting needs no change here.
 */
import { WizardForm } from '#/forms/WizardForm'
import { type ConsultationFormSettings, getMedicalConsultationDescriptors } from './consultationDescriptors'

type Props = ConsultationFormSettings & { onFormChange: (key: string, value: unknown) => void; onSubmit: () => void }

export const ConsultationInformationPanel = ({ onFormChange, onSubmit, ...settings }: Props) => {
  return (
    <WizardForm
      descriptors={getMedicalConsultationDescriptors(settings)}
      data={settings.data}
      onFormChange={onFormChange}
      onDone={onSubmit}
    />
  )
}
