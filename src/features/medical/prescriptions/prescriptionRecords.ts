import type { Medication, PrescriptionInput } from '#/api/services/medical'
import type { UserNames } from '#/i18n/labels'
import type { DayOfWeeks, DosageUnit, DoseType, Freq, TreatmentType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** A number as number fields hold it: as text once a person has typed it. */
export type FieldNumber = Maybe<number | string>

/** What is taken at once. */
export type Dose = {
  dose?: number | null
  /** The hour of the day, or the interval in hours. */
  hours?: number | null
  /** A time of 0:00 counts as none. */
  minutes?: number | null
}

export type TreatmentSchedule = {
  type?: Maybe<DoseType>
  doses?: Maybe<Dose[]>
  /** For that many days or weeks. */
  recurrence?: Maybe<{ frequency: Freq; count?: FieldNumber; byday?: Maybe<DayOfWeeks[]>; exclusions: [] }>
  /** Calendar days: see `readMedicalDay`. */
  startDate?: Maybe<string>
  endDate?: Maybe<string>
}

export type Treatment = {
  /** The strength of the product. */
  dosage?: Maybe<{ strength?: FieldNumber; unit?: Maybe<DosageUnit> }>
  treatmentType?: Maybe<TreatmentType>
  schedule?: Maybe<TreatmentSchedule>
  /** For those with the medical right. */
  medicalComment?: Maybe<string>
  additionalComment?: Maybe<string>
}

export type PrescriptionItem = { treatment?: Maybe<Treatment>; medication?: Maybe<Medication> }

export type Prescription = Omit<PrescriptionInput, 'items' | 'prescribedTo'> & {
  id: string
  prescribedTo?: Maybe<UserNames & { id: string }>
  createdBy?: Maybe<UserNames & { id: string }>
  items?: Maybe<PrescriptionItem[]>
}
