import { retrieveConsultationReasonOption } from './consultationReasonOptions'
import { MedicalChip } from './MedicalChip'
import type { MedicalMap } from './MedicalContext'

type Props = { reason: string | null | undefined; consultationReasonsMap: MedicalMap }

export const ConsultationReasonChip = ({ reason, consultationReasonsMap }: Props) => {
  const option = retrieveConsultationReasonOption(reason, consultationReasonsMap)
  return option && <MedicalChip startIconName={consultationReasonsMap[option.value]?.icon}>{option.label}</MedicalChip>
}
