import type { SelectOption } from '#/forms/SelectOption'
import { Icon } from '#/ui/components/Icon'
import type { MedicalMap } from './MedicalContext'
import { getConsultationReasonsSorted } from './medicalRules'

const defaultIconSize = 22

export const retrieveConsultationReasonOption = (
  reason: string | null | undefined,
  consultationReasonsMap: MedicalMap,
  iconSize = defaultIconSize,
): SelectOption<string> | null => {
  const entry = consultationReasonsMap[reason ?? '']
  if (!reason || !entry) return null
  return { label: entry.label, value: reason, icon: entry.icon ? <Icon name={entry.icon} size={iconSize} /> : null }
}

export const transformInjuryReasonsInSelectOption = (
  consultationReasonsMap: MedicalMap | null | undefined,
): SelectOption<string>[] =>
  getConsultationReasonsSorted().flatMap(
    (reason) => retrieveConsultationReasonOption(reason, consultationReasonsMap ?? {}) ?? [],
  )
