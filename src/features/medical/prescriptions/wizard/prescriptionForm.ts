/*
 * Converts a prescription between three shapes: the stored record, the values of the form and the
 * input for the API. A new form starts from defaults and an existing one from its record; both
 * become input in the same way.
 */
import type { PrescriptionInput } from '#/api/services/medical'
import { MedicationVisibility } from '#/model/enums'
import { keepMissing } from '../keepMissing'
import type { Prescription, PrescriptionItem } from '../prescriptionRecords'

/** A prescription in its form. */
export type PrescriptionForm = {
  prescriptionDate: Date | null
  visibleToPlayer: boolean
  /** The player's user id. */
  prescribedTo: string
  items: PrescriptionItem[]
  medicalComment: string | null | undefined
  additionalComment: string | null
  visibility: MedicationVisibility[]
}

export const getNewPrescription = (userId: string): PrescriptionForm => ({
  prescriptionDate: new Date(),
  visibleToPlayer: false,
  prescribedTo: userId,
  items: [],
  medicalComment: '',
  additionalComment: '',
  visibility: [MedicationVisibility.Medical],
})

/**
 * A record without a date gets the present moment, and one without a player falls back to the
 * given userId.
 */
export const convertPrescriptionToEditable = (prescription: Prescription, userId = ''): PrescriptionForm => ({
  prescriptionDate: new Date(prescription.prescriptionDate || Date.now()),
  visibleToPlayer: Boolean(prescription.visibleToPlayer),
  prescribedTo: prescription.prescribedTo?.id ?? userId,
  items: prescription.items ?? [],
  medicalComment: keepMissing(prescription.medicalComment),
  additionalComment: prescription.additionalComment || '',
  visibility: prescription.visibility ?? [MedicationVisibility.Medical],
})

/**
 * Each item is reduced to its treatment and the id of its medication. An item without a medication
 * gets no medicationId key at all, rather than an undefined one.
 */
export const convertPrescriptionToInput = ({
  prescriptionDate,
  items,
  ...form
}: PrescriptionForm): PrescriptionInput => ({
  ...form,
  prescriptionDate: (prescriptionDate ?? new Date()).toISOString(),
  items: items.map(({ treatment, medication }) => ({ treatment, ...(medication && { medicationId: medication.id }) })),
  medicalComment: keepMissing(form.medicalComment),
  additionalComment: form.additionalComment || '',
})
