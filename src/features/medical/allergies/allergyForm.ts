/*
 * Converts an allergy between the record of the API and its form, and describes the fields of that
 * form. Loading turns the detection date from text into a Date, saving turns it back, and the
 * other fields pass through one list of names in both directions.
 */
import type { Allergy, AllergyInput } from '#/api/services/medical'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import type { AllergySeverity, AllergyType } from '#/model/enums'

/** An allergy in its form. */
export type EditableAllergy = Omit<AllergyInput, 'detectedAt'> & { detectedAt: Date | null }

/**
 * A field that is not listed here is dropped on loading and on saving, so a new form field has to
 * be added here as well as to the descriptors. Only undefined is left out later: a null, such as
 * an emptied choice, is kept and sent. The date is missing because its type changes on the way.
 */
const inputFields = [
  'name',
  'type',
  'severity',
  'isActive',
  'hasPAI',
  'symptoms',
  'medicalComment',
  'additionalComment',
] as const satisfies (keyof AllergyInput)[]

/** Fields that the record never had stay away. */
const pickFields = (record: AllergyInput | Omit<EditableAllergy, 'detectedAt'>): AllergyInput =>
  Object.fromEntries(inputFields.flatMap((field) => (record[field] === undefined ? [] : [[field, record[field]]])))

export const computeEditableAllergy = (
  allergy?: Allergy | null,
  defaultDetectedAt: Date | string = new Date(),
): EditableAllergy => {
  // The || also lets an empty text fall back to the default, which would otherwise give an invalid
  // date.
  const detectedAt = new Date(allergy?.detectedAt || defaultDetectedAt)
  // Only a new allergy gets blanks for its missing fields. An existing one keeps its gaps, so that
  // saving does not send values it never had.
  return allergy
    ? { ...pickFields(allergy), detectedAt }
    : { name: '', type: null, severity: null, detectedAt, isActive: false, hasPAI: false, symptoms: '' }
}

/**
 * A date that was cleared in the form is sent as the moment of the call, since toISOString needs a
 * Date.
 */
export const computeAllergyInput = ({ detectedAt, ...allergy }: EditableAllergy): AllergyInput => ({
  ...pickFields(allergy),
  detectedAt: (detectedAt ?? new Date()).toISOString(),
})

/**
 * 24 × 60 × 60 × 1000 = 86,400,000 milliseconds after the epoch, which is 2 January 1970 at
 * midnight UTC.
 */
const firstDay = new Date(24 * 60 * 60 * 1000)
const fullRow = { xs: 12 }

/**
 * Each name must match a key of the form's data, because the wizard stores a change under that
 * name. Hiding the medical comment removes only the field: a loaded value stays in the data and is
 * still part of the input.
 */
export const allergyInfoDescriptors = (
  typeOptions: SelectOption<AllergyType>[],
  severityOptions: SelectOption<AllergySeverity>[],
  hasMedicalPermissions: boolean,
  now: Date = new Date(),
): FormDescriptors => [
  { type: 'text', name: 'name', label: translate('name'), required: true },
  {
    type: 'select',
    name: 'type',
    label: translate('allergy_types.label'),
    required: true,
    props: { options: typeOptions },
  },
  {
    type: 'select',
    name: 'severity',
    label: translate('severity.label'),
    required: true,
    props: { options: severityOptions },
  },
  {
    type: 'date',
    name: 'detectedAt',
    label: translate('medical.wizard.allergy.detectedAt'),
    required: true,
    props: { minimumDate: firstDay, maximumDate: now },
  },
  { type: 'switch', name: 'isActive', label: translate('medical.wizard.allergy.is_active'), required: true },
  { type: 'switch', name: 'hasPAI', label: translate('medical.wizard.allergy.PAI'), required: true },
  {
    type: 'textarea',
    name: 'symptoms',
    label: translate('medical.wizard.allergy.symptoms'),
    required: true,
    grid: fullRow,
  },
  {
    type: 'textarea',
    name: 'medicalComment',
    label: translate('medical.label.medical_comment'),
    hide: !hasMedicalPermissions,
    grid: fullRow,
    props: { caption: translate('medical.wizard.medical_comment_info') },
  },
  {
    type: 'textarea',
    name: 'additionalComment',
    label: translate('medical.wizard.allergy.additional_comment'),
    grid: fullRow,
  },
]
