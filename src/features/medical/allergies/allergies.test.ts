/*
 * Checks the pure rules behind the allergy screens: reading stored filters, filtering the list,
 * and converting between a record and its form. No store or component is involved.
 */
import { expect, test } from 'vitest'
import { AllergySeverity, AllergyType } from '#/model/enums'
import { computeAllergyInput, computeEditableAllergy } from './allergyForm'
import {
  type AllergyFilters,
  computedFilteredAllergies,
  computeHasFiltersBadge,
  DEFAULT_ALLERGY_FILTERS,
  onValidateFilters,
} from './allergyRules'

test('of a stored filter only known values are kept', () => {
  // The cast lets values through that the enums do not have, as an old preference could. Of the
  // two types only 'food' survives, and 'deadly' becomes null.
  const stored = { types: ['food', 'metal'], severity: 'deadly', onlyActive: true } as unknown as AllergyFilters
  const filters = onValidateFilters(stored)
  expect(filters).toEqual({ types: ['food'], severity: null, onlyActive: true })
  expect(computeHasFiltersBadge(filters)).toBe(true)
  expect(computeHasFiltersBadge(onValidateFilters(null))).toBe(false)
})

test('an allergy is listed when it meets every filter', () => {
  const allergies = [
    { id: 'nuts', type: AllergyType.Food, severity: AllergySeverity.Severe, isActive: true },
    { id: 'milk', type: AllergyType.Food, severity: AllergySeverity.Light },
    { id: 'pollen', type: AllergyType.Respiratory, severity: AllergySeverity.Severe, isActive: true },
  ]
  const list = (filters: Partial<AllergyFilters>) =>
    computedFilteredAllergies(allergies, { ...DEFAULT_ALLERGY_FILTERS, ...filters }).map(({ id }) => id)
  expect(list({})).toEqual(['nuts', 'milk', 'pollen'])
  // The milk allergy has no isActive at all, which counts as not active, so it drops out along
  // with the pollen one.
  expect(list({ types: [AllergyType.Food], onlyActive: true })).toEqual(['nuts'])
  expect(list({ severity: AllergySeverity.Severe })).toEqual(['nuts', 'pollen'])
})

test('what the form never had is not sent, and what it had goes back unchanged', () => {
  // A fixed moment instead of the default of now, so the result can be compared exactly after its
  // way through a Date and back to text.
  const detectedAt = '2026-03-01T10:00:00.000Z'
  expect(computeAllergyInput(computeEditableAllergy(null, detectedAt))).toEqual({
    name: '',
    type: null,
    severity: null,
    symptoms: '',
    isActive: false,
    hasPAI: false,
    detectedAt,
  })
  // The id and the files are no form fields and must not be sent back. The missing type and
  // severity must stay missing instead of turning into null.
  const allergy = { id: 'nuts', name: 'Nuts', detectedAt, medicalComment: 'Pen in the bag', files: { scan: 1 } }
  expect(computeAllergyInput(computeEditableAllergy(allergy))).toEqual({
    name: 'Nuts',
    detectedAt,
    medicalComment: 'Pen in the bag',
  })
})
