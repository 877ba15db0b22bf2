/*
 * Describes the fields of the prescription form as data: a date, two comments and the list of
 * treatments, which a component of its own draws. The caller supplies everything that list needs
 * except the items, which the form hands to render.
 */
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { translate } from '#/i18n/toolkit'
import type { PrescriptionItem } from '../prescriptionRecords'
import { Treatments, type TreatmentsProps } from './Treatments'

const full = { xs: 12 }

/**
 * Without medical permissions the medical comment is hidden, while the shared comment stays.
 */
export const getPrescriptionDescriptors = (treatments: Omit<TreatmentsProps, 'items'>): FormDescriptors => [
  {
    type: 'datetime',
    name: 'prescriptionDate',
    label: translate('medical.prescriptions.prescription_date'),
    required: true,
    grid: full,
  },
  {
    type: 'textarea',
    name: 'medicalComment',
    label: translate('medical.label.medical_comment'),
    hide: !treatments.hasMedicalPermissions,
    props: { caption: translate('medical.wizard.medical_comment_info') },
  },
  { type: 'textarea', name: 'additionalComment', label: translate('medical.label.shared_comment') },
  {
    type: 'custom-value',
    name: 'items',
    label: translate('medical.prescriptions.treatments', { count: 2 }),
    grid: full,
    render: (items) => <Treatments {...treatments} items={items as PrescriptionItem[]} />,
  },
]
