/*
 * Holds the rules for filtering allergies and for choosing their icon, free of any state. Stored
 * filters are first brought into a valid shape, and the other functions rely on that shape, for
 * instance on types being an array.
 */
import type { Allergy } from '#/api/services/medical'
import { sumFileCounts } from '#/club/medical/medicalRules'
import { AllergySeverity, AllergyType } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'

const icons: Record<AllergyType, string> = {
  [AllergyType.Skin]: 'allergy',
  [AllergyType.Respiratory]: 'bacteria-outline',
  [AllergyType.Food]: 'food-apple',
  [AllergyType.Other]: 'mother-heart',
}

/**
 * An unknown or missing type gives null, so callers have one case without an icon to handle.
 */
export const getAllergyIcon = (type: string | null | undefined) =>
  isValueInEnum(AllergyType, type) ? icons[type] : null

export const countFiltesLinkedToAllergy = ({ files }: Pick<Allergy, 'files'>) => sumFileCounts(files)

export type AllergyFilters = {
  /** Empty for every type. */
  types: AllergyType[]
  severity: AllergySeverity | null
  onlyActive: boolean
}

export const DEFAULT_ALLERGY_FILTERS: AllergyFilters = { types: [], severity: null, onlyActive: false }

/** What was stored may be of another version of the app. */
export const onValidateFilters = (stored: Partial<AllergyFilters> | null | undefined): AllergyFilters => {
  // This is the shared constant itself, not a copy, so callers must not change the result in
  // place.
  if (!stored) return DEFAULT_ALLERGY_FILTERS
  const { types, severity } = stored
  // The order matters: stored values cover the defaults, and the checked types and severity cover
  // the stored ones.
  return {
    ...DEFAULT_ALLERGY_FILTERS,
    ...stored,
    types: (types ?? []).filter((type) => isValueInEnum(AllergyType, type)),
    severity: isValueInEnum(AllergySeverity, severity) ? severity : null,
  }
}

export const computeHasFiltersBadge = ({ types, severity, onlyActive }: AllergyFilters) =>
  types.length > 0 || Boolean(severity) || onlyActive

export const computedFilteredAllergies = (
  allergies: Allergy[] | null | undefined,
  filters: AllergyFilters | null | undefined,
): Allergy[] => {
  if (!allergies || !filters) return allergies ?? []
  const { types, severity, onlyActive } = filters
  // An empty choice lets everything pass, otherwise all three conditions must hold. An allergy
  // without a type passes while no type is chosen but fails as soon as one is.
  return allergies.filter(
    (allergy) =>
      (types.length === 0 || (allergy.type && types.includes(allergy.type))) &&
      (!severity || allergy.severity === severity) &&
      (!onlyActive || allergy.isActive),
  )
}
