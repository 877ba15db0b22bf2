/*
 * Holds the store of one allergy and lets components read parts of it.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { AllergyActions, AllergyInputs, AllergyState } from './allergyStore'

export type AllergyValue = AllergyInputs & StoreValue<AllergyState, AllergyActions>

/** The allergy whose screen is open. */
export const MedicalPlayerAllergyContext = createStoreContext<AllergyValue>()

/**
 * Takes a selector, so that a component names just the part of the allergy that it uses.
 */
export const useAllergy = <Slice>(select: (allergy: AllergyValue) => Slice): Slice =>
  useStoreSlice(MedicalPlayerAllergyContext, select)
