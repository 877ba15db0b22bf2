import { useContext } from 'react'
import { FormGenerator } from '#/forms/FormGenerator'
import { WizardContext } from '#/forms/WizardContext'
import { type ConsultationFormSettings, getMedicalConsultationDescriptors } from './consultationDescriptors'

type Props = ConsultationFormSettings & { onFormChange: (key: string, value: unknown) => void; onSubmit: () => void }

const panelIndex = 1

export const ConsultationInformationPanel = ({ onFormChange, onSubmit, ...settings }: Props) => {
  const { onSetPanelValidatior } = useContext(WizardContext)
  return (
    <FormGenerator
      hideFooter
      descriptors={getMedicalConsultationDescriptors(settings)}
      data={settings.data}
      onFormChange={onFormChange}
      onDone={onSubmit}
      onSetFormValidator={(validator) => onSetPanelValidatior(panelIndex, validator)}
    />
  )
}
