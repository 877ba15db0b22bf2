/*
 * Builds the descriptors of the shared form fields. They are functions and not constants, so the
 * labels are translated each time a form is built, and the team field can take its options and its
 * locked state from the caller.
 */
import type { FormDescriptor, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumber, isNumberInRange } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { TRAINING_MAX_DURATION, TRAINING_MIN_DURATION } from './sessionInputs'

// The fields that trainings, player sessions and monitoring events have in common.

export const getDateField = (): FormDescriptor => ({
  name: 'date',
  type: 'datetime',
  label: translate('date'),
  required: true,
})

/**
 * Being a number is checked apart from the range, whose limits are 15 and 300 minutes.
 */
export const getDurationField = (): FormDescriptor => ({
  name: 'duration',
  type: 'number',
  label: translate('duration'),
  required: true,
  validations: [
    isNumber as Validation,
    (value) => isNumberInRange(value, TRAINING_MIN_DURATION, TRAINING_MAX_DURATION),
  ],
})

/** What exists stays in its team. */
export const getTeamField = (isExisting: boolean, options: SelectOption<string>[]): FormDescriptor => ({
  name: 'teamId',
  type: 'select',
  label: translate('team'),
  required: true,
  disabled: isExisting,
  props: { options },
})
