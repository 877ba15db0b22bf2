/*
 * Turns consultation reasons into select options with a label and, where the map names one, an
 * icon. The full list takes the reasons in their sorted order and builds each option through the
 * single lookup.
 */
import type { MedicalMap } from '#/club/medical/MedicalContext'
import { getConsultationReasonsSorted } from '#/club/medical/medicalRules'
import type { SelectOption } from '#/forms/SelectOption'
import { Icon } from '#/ui/components/Icon'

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

/**
 * For a reason without an entry the lookup gives null, and `?? []` makes `flatMap` add nothing.
 * Without a map the list is empty.
 */
export const transformInjuryReasonsInSelectOption = (
  consultationReasonsMap: MedicalMap | null | undefined,
): SelectOption<string>[] =>
  getConsultationReasonsSorted().flatMap(
    (reason) => retrieveConsultationReasonOption(reason, consultationReasonsMap ?? {}) ?? [],
  )
