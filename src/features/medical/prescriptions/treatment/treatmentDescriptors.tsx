/*
 * Builds the field descriptions of the treatment form from its current values, so the visible
 * fields follow what has been entered. getTreatmentDescriptors joins up to three collapsible
 * sections: comments, schedule and strength. The functions are pure and keep no state; they have
 * to be called again after each change for hidden, required and sizing flags to stay right.
 */
import type { FormDescriptor, FormDescriptors } from '#/forms/FormDescriptor'
import { translateDosageUnit, translateDoseType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { DosageUnit, DoseType, Freq, TreatmentType } from '#/model/enums'
import type { Dose } from '../prescriptionRecords'
import { TreatmentMedicationDosesInput } from './TreatmentMedicationDosesInput'
import { filterDosesBeforeSave, type TreatmentForm } from './treatmentForm'

const half = { xs: 6 }
const full = { xs: 12 }
const maxDoses = 24
const maxRecurrences = 365

const text = (key: string) => translate(`medical.prescriptions.${key}`)

/**
 * The flag only hides the medical comment. Its value stays in the form, and
 * updateEditableTreatment copies it whatever this flag says, so someone without the right does not
 * blank it by saving.
 */
const getCommentFields = (hasMedicalPermissions: boolean): FormDescriptors => [
  {
    type: 'textarea',
    name: 'medicalComment',
    label: translate('medical.label.medical_comment'),
    hide: !hasMedicalPermissions,
    grid: full,
    props: { caption: translate('medical.wizard.medical_comment_info') },
  },
  { type: 'textarea', name: 'additionalComment', label: translate('medical.label.shared_comment'), grid: full },
]

/**
 * The validation of the doses uses the same filter as updateEditableTreatment, so the form reports
 * an error exactly when saving would drop a dose. An interval with one dose and no hours filters
 * down to 0 of 1 and shows the error.
 */
const getDoseFields = (form: TreatmentForm): FormDescriptors => {
  const { doseType, treatmentType } = form
  // Only these two kinds can have several doses. changeDoseType cuts the others to one, so their
  // count is hidden and the type field takes the whole row.
  const isCounted = doseType === DoseType.Default || doseType === DoseType.Time
  return [
    {
      type: 'select',
      name: 'doseType',
      label: text('dose_type.label'),
      required: true,
      grid: isCounted ? half : full,
      props: {
        disabledClearable: true,
        options: Object.values(DoseType).map((value) => ({ value, label: translateDoseType(value) })),
      },
    },
    {
      type: 'number',
      name: 'doseTypeCount',
      label: text('number_of_doses'),
      required: true,
      hide: !isCounted,
      grid: half,
      props: { min: 1, max: maxDoses, step: 1 },
    },
    {
      type: 'custom-value',
      name: 'doses',
      label: text('dose_details'),
      grid: full,
      // A dose that says too little would be left out of the treatment.
      validations: [
        (doses) =>
          filterDosesBeforeSave(doses as Dose[], doseType).length < (doses as Dose[]).length
            ? text('error_dose_input')
            : null,
      ],
      // The input gets the kind of schedule along with the doses, because the kind decides whether
      // a dose also needs a time or an interval.
      render: (doses, onChange) => (
        <TreatmentMedicationDosesInput doses={doses as Dose[]} {...{ doseType, treatmentType, onChange }} />
      ),
    },
  ]
}

/**
 * The count appears once a frequency is chosen, and the weekdays only for a weekly one. This
 * matches changeFrequency, which clears the same values when their fields disappear. A date can be
 * cleared only while it is set.
 */
const getRecurrenceFields = ({ recurrenceFrequency, startDate, endDate }: TreatmentForm): FormDescriptors => {
  // Also switches the label of the count between weeks and days, since the same number is read in
  // the unit of the frequency.
  const isWeekly = recurrenceFrequency === Freq.Weekly
  return [
    {
      type: 'select',
      name: 'recurrenceFrequency',
      label: translate('frequency'),
      grid: half,
      props: {
        options: [
          { value: Freq.Daily, label: translate('everyday') },
          { value: Freq.Weekly, label: translate('everyweek') },
        ],
      },
    },
    {
      type: 'number',
      name: 'recurrenceCount',
      label: translate(`medical.prescriptions.${isWeekly ? 'until_x_weeks' : 'until_x_days'}`, { count: 'x' }),
      required: true,
      hide: !recurrenceFrequency,
      grid: half,
      props: { min: 1, max: maxRecurrences, step: 1 },
    },
    { type: 'days', name: 'recurrenceByday', label: translate('days'), hide: !isWeekly, grid: full },
    {
      type: 'date',
      name: 'startDate',
      label: translate('start_date'),
      grid: half,
      props: { enabledClearable: Boolean(startDate) },
    },
    {
      type: 'date',
      name: 'endDate',
      label: translate('end_date'),
      grid: half,
      props: { enabledClearable: Boolean(endDate) },
    },
  ]
}

/** One without the other would be left out of the treatment. */
const getStrengthFields = ({ dosageStrength, dosageUnit }: TreatmentForm): FormDescriptors => [
  {
    type: 'number',
    name: 'dosageStrength',
    label: text('dosage_strength'),
    required: Boolean(dosageUnit),
    grid: half,
    props: { min: 0 },
  },
  {
    type: 'select',
    name: 'dosageUnit',
    label: text('unit.label'),
    required: Boolean(dosageStrength),
    grid: half,
    props: { options: Object.values(DosageUnit).map((value) => ({ value, label: translateDosageUnit(value) })) },
  },
  {
    type: 'select',
    name: 'treatmentType',
    label: text('treatment_type'),
    grid: full,
    props: {
      options: Object.values(TreatmentType).map((value) => ({
        value,
        label: translate(`medical.medications.type.${value}`),
      })),
    },
  },
]

export const getTreatmentDescriptors = (
  form: TreatmentForm,
  hasMedication: boolean,
  hasMedicalPermissions: boolean,
): FormDescriptors => {
  // Doses need a medication, while recurrence and dates only need a schedule that is not a single
  // dose. A single dose without a medication leaves this list empty, and the section is then
  // dropped below.
  const schedule = [
    ...(hasMedication ? getDoseFields(form) : []),
    ...(form.doseType === DoseType.Unique ? [] : getRecurrenceFields(form)),
  ]
  // The satisfies check holds each section to the descriptor type while keeping its own inferred
  // shape.
  const section = (id: string, label: string, isCollaspedByDefault: boolean, descriptors: FormDescriptors) =>
    ({ type: 'section-collapse', id, label, isCollaspedByDefault, descriptors }) satisfies FormDescriptor
  // A section that does not apply leaves false in the list instead of a descriptor. Without a
  // medication the schedule starts collapsed, and the strength section is absent.
  return [
    section('comments', translate('comments'), false, getCommentFields(hasMedicalPermissions)),
    schedule.length > 0 && section('schedule', text('dosage'), !hasMedication, schedule),
    hasMedication && section('dosage', text('dosage_strength'), true, getStrengthFields(form)),
  ]
}
