/*
 * Describes the fields of the medication form: picture, name, category, visibility and reference.
 * The `name` of each must be a key of `MedicationForm`, since the store writes a changed value
 * under that very key.
 */
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { translate } from '#/i18n/toolkit'
import { MedicationCategory, MedicationVisibility } from '#/model/enums'

/**
 * A function, so that the labels are translated on each call. The options come from the enums: a
 * new value there appears in its select by itself, but needs a translation under its own value.
 */
export const getMedicationInfoDescriptors = (): FormDescriptors => [
  {
    type: 'file',
    name: 'image',
    label: translate('media-center.image'),
    grid: { xs: 12 },
    props: { type: 'image', disabledCamera: true, imageContainerStyle: { width: 100, height: 100, borderRadius: 5 } },
  },
  { type: 'text', name: 'name', label: translate('name'), required: true },
  {
    type: 'select',
    name: 'category',
    label: translate('medical.medications.category.label'),
    required: true,
    props: {
      options: Object.values(MedicationCategory).map((value) => ({
        value,
        label: translate(`medical.medications.category.${value}`),
      })),
    },
  },
  {
    type: 'select',
    name: 'visibility',
    label: translate('medical.medications.visibility.label'),
    required: true,
    props: {
      multiple: true,
      options: Object.values(MedicationVisibility).map((value) => ({
        value,
        label: translate(`medical.medications.visibility.${value}`),
      })),
    },
  },
  { type: 'text', name: 'reference', label: translate('reference') },
]
