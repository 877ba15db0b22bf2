/*
 * Provides the medicines of the demo club and two prescriptions that the doctor has written for
 * injured players. Prescription items refer to medicines by name and players by last name; both
 * are resolved when the module loads. Dates are given as days from now, so that the prescriptions
 * look recent whenever the demo starts.
 */
import type { Medication } from '#/api/services/medical'
import type { Prescription, PrescriptionItem, Treatment } from '#/features/medical/prescriptions/prescriptionRecords'
import { DosageUnit, DoseType, Freq, MedicationCategory, MedicationVisibility, TreatmentType } from '#/model/enums'
import { people } from './club'
import { players } from './players'

const { Drug, Supplement, Other } = MedicationCategory
const { Medical, Paramedical, Nutrition } = MedicationVisibility

/**
 * The place in this table becomes the id: Paracetamol is "medication-1". Adding a row in the
 * middle renames those after it.
 */
const medicationRows: [name: string, category: MedicationCategory, visibility: MedicationVisibility[]][] = [
  ['Paracetamol', Drug, [Medical, Paramedical]],
  ['Ibuprofen', Drug, [Medical]],
  ['Diclofenac gel', Drug, [Medical, Paramedical]],
  ['Cetirizine', Drug, [Medical]],
  ['Omeprazole', Drug, [Medical]],
  ['Vitamin D3', Supplement, [Medical, Nutrition]],
  ['Magnesium', Supplement, [Medical, Paramedical, Nutrition]],
  ['Whey protein', Supplement, [Nutrition]],
  ['Cold spray', Other, [Medical, Paramedical]],
]

export const medications = medicationRows.map(
  ([name, category, visibility], index): Medication => ({
    id: `medication-${index + 1}`,
    name,
    category,
    visibility,
    reference: null,
    image: null,
  }),
)

const DAY_IN_MS = 24 * 60 * 60 * 1000
/**
 * Keeps the time of day at loading.
 */
const getDate = (days: number) => new Date(Date.now() + days * DAY_IN_MS).toISOString()
/**
 * Midnight in UTC on that day. Loaded at 15:30 UTC, getDay(-8) gives 00:00 eight days earlier,
 * while getDate(-8) gives 15:30.
 */
const getDay = (days: number) => `${getDate(days).slice(0, 10)}T00:00:00.000Z`

/**
 * The name has to match the table exactly, or medication is undefined. An item that needs no
 * medicine, such as the bandage, is written out with null instead.
 */
const take = (name: string, treatment: Treatment): PrescriptionItem => ({
  medication: medications.find((medication) => medication.name === name),
  treatment,
})
const doctor = people.find(({ principal }) => principal === 'doctor@demo.club')

/**
 * lastName and days are shorthand that the map below turns into a recipient and a date; the rest
 * goes into the prescription as it is.
 */
type Row = Pick<Prescription, 'medicalComment' | 'additionalComment' | 'items'> & { lastName: string; days: number }

/**
 * The count of a schedule includes both the first and the last day: from -8 to -4 makes 5, from
 * -30 to -24 makes 7. Change them together.
 */
const rows: Row[] = [
  {
    lastName: 'Diallo',
    days: -8,
    medicalComment: 'No ibuprofen in the first 48 hours.',
    additionalComment: 'Ice for 15 minutes after each session.',
    items: [
      take('Paracetamol', {
        dosage: { strength: 500, unit: DosageUnit.Milligram },
        treatmentType: TreatmentType.Tablet,
        schedule: {
          type: DoseType.Time,
          doses: [8, 14, 20].map((hours) => ({ dose: 1, hours, minutes: 0 })),
          recurrence: { frequency: Freq.Daily, count: 5, byday: [], exclusions: [] },
          startDate: getDay(-8),
          endDate: getDay(-4),
        },
      }),
      { treatment: { additionalComment: 'Compression bandage during the day.' }, medication: null },
    ],
  },
  {
    lastName: 'Boateng',
    days: -30,
    additionalComment: 'On the outer side of the ankle, not on broken skin.',
    items: [
      take('Diclofenac gel', {
        dosage: { strength: 1, unit: DosageUnit.Percentage },
        treatmentType: TreatmentType.Gel,
        schedule: {
          type: DoseType.Interval,
          doses: [{ dose: 1, hours: 8 }],
          recurrence: { frequency: Freq.Daily, count: 7, byday: [], exclusions: [] },
          startDate: getDay(-30),
          endDate: getDay(-24),
        },
      }),
    ],
  },
]

/**
 * lastName and days are taken out first so that the spread adds nothing but comments and items.
 * Without the doctor, createdBy is undefined; without a matching player, the name from the row
 * remains but the user id is empty.
 */
export const prescriptions = rows.map(({ lastName, days, ...row }, index): Prescription => {
  const player = players.find((candidate) => candidate.lastName === lastName)
  return {
    id: `prescription-${index + 1}`,
    prescriptionDate: getDate(days),
    prescribedTo: { id: player?.userId ?? '', firstName: player?.firstName, lastName },
    createdBy: doctor && { id: doctor.id, firstName: doctor.firstName, lastName: doctor.lastName },
    visibleToPlayer: false,
    visibility: [Medical],
    ...row,
  }
})
