/*
 * Checks that an empty list of questionnaires hides its field only once loading has ended without
 * an error.
 */
import { expect, test, vi } from 'vitest'
import { type AssignationForm, getAssignationInformationDescriptors } from './getAssignationInformationDescriptors'

test.each([
  ['there are none', {}, true],
  ['they could not be loaded', { error: true }, false],
  ['they are loaded again', { loading: true }, false],
])('questionnaires: when %s', (_case, state, isHidden) => {
  // The case's state is spread last to override the defaults, while options stays empty
  // throughout.
  const select = { options: [], loading: false, error: false, disabled: false, retryFunc: vi.fn(), ...state }
  // The fields that the descriptors read into without a guard.
  const form = { questionnaireSelect: select, scoutsSelect: select, playersModeOptions: [] }
  const fields = getAssignationInformationDescriptors(form as unknown as AssignationForm)
  expect(fields.find((field) => field && field.name === 'questionnaireId')).toMatchObject({ hide: isHidden })
})
