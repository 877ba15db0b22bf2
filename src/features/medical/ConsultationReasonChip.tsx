/*
 * Shows a consultation reason as a chip, with its label from the matching option and its icon from
 * the map. Where no option is found, no chip is drawn.
 */
import type { MedicalMap } from '#/club/medical/MedicalContext'
import { retrieveConsultationReasonOption } from './consultationReasonOptions'
import { MedicalChip } from './MedicalChip'

type Props = { reason: string | null | undefined; consultationReasonsMap: MedicalMap }

export const ConsultationReasonChip = ({ reason, consultationReasonsMap }: Props) => {
  const option = retrieveConsultationReasonOption(reason, consultationReasonsMap)
  return option && <MedicalChip startIconName={consultationReasonsMap[option.value]?.icon}>{option.label}</MedicalChip>
}
