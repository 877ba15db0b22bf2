/*
 * Converts a stored treatment into flat form values and back, and works out how a change in one
 * field alters others. setEditableTreatment opens the form, changeTreatment and prefillTreatment
 * return new forms, and updateEditableTreatment builds the treatment to store. Nothing here keeps
 * state or modifies its input. The form may hold incomplete entries while someone types; they are
 * dropped only on the way out.
 */
import dayjs from 'dayjs'
import { readMedicalDay } from '#/club/medical/medicalRules'
import {
  type DayOfWeeks,
  type DosageUnit,
  DoseType,
  Freq,
  TreatmentPrefillOption,
  type TreatmentType,
} from '#/model/enums'
import { processMedicalDateInput } from '../../wizard/consultationForm'
import { hasTime } from '../doseTexts'
import { keepMissing } from '../keepMissing'
import type { Dose, FieldNumber, Treatment } from '../prescriptionRecords'

/** A treatment in its form. */
export type TreatmentForm = {
  /**
   * Unlike the shared comment this may be undefined, and updateEditableTreatment passes that on
   * unchanged.
   */
  medicalComment: string | null | undefined
  additionalComment: string | null
  dosageStrength: FieldNumber
  dosageUnit: DosageUnit | null
  treatmentType: TreatmentType | null
  doseType: DoseType
  /**
   * May be a string as typed, such as '4'. The functions below keep it in step with the number of
   * doses; it is not stored, and is counted afresh when a treatment is opened.
   */
  doseTypeCount: FieldNumber
  doses: Dose[]
  /** Those that a smaller count has just left out: who types "12" passes through "1". */
  leftOutDoses?: Dose[]
  recurrenceFrequency: Freq | null
  recurrenceCount: FieldNumber
  recurrenceByday: DayOfWeeks[]
  startDate: Date | null
  endDate: Date | null
}

/**
 * A missing or unreadable day becomes null, the form's value for no date.
 */
const readDay = (stored: string | null | undefined) => readMedicalDay(stored)?.toDate() ?? null

/**
 * With no treatment every field gets its empty value, so the same call also opens a new form.
 */
export const setEditableTreatment = (treatment?: Treatment | null): TreatmentForm => {
  const { dosage, schedule } = treatment ?? {}
  const { doses, recurrence } = schedule ?? {}
  return {
    medicalComment: treatment ? keepMissing(treatment.medicalComment) : '',
    additionalComment: treatment?.additionalComment || '',
    dosageStrength: dosage?.strength ?? null,
    dosageUnit: dosage?.unit ?? null,
    treatmentType: treatment?.treatmentType ?? null,
    doseType: schedule?.type ?? DoseType.Default,
    doseTypeCount: doses?.length ?? 0,
    doses: doses ?? [],
    recurrenceFrequency: recurrence?.frequency ?? null,
    recurrenceCount: recurrence?.count ?? null,
    recurrenceByday: recurrence?.byday ?? [],
    startDate: readDay(schedule?.startDate),
    endDate: readDay(schedule?.endDate),
  }
}

/** A dose needs a number, and the time or interval that its kind of schedule asks for. */
const isDoseComplete = (dose: Dose, doseType: DoseType) => {
  // Zero counts as no dose, just like null.
  if (!dose.dose) return false
  if (doseType === DoseType.Time) return hasTime(dose)
  // An interval of 0 hours is incomplete too. The remaining kinds need nothing beyond the number.
  return doseType !== DoseType.Interval || Boolean(dose.hours)
}

/**
 * Used both for saving and for the validation in the form, so a change here affects what is
 * reported as well as what is stored. Missing doses give an empty list.
 */
export const filterDosesBeforeSave = (doses: Dose[] | null | undefined, doseType: DoseType) =>
  (doses ?? []).filter((dose) => isDoseComplete(dose, doseType))

/**
 * Strength and unit are stored together or not at all: 5 without a unit gives null. In the same
 * way, count and weekdays are stored only with a frequency.
 */
export const updateEditableTreatment = (form: TreatmentForm): Treatment => {
  const { dosageStrength: strength, dosageUnit: unit, recurrenceFrequency: frequency } = form
  return {
    medicalComment: form.medicalComment,
    additionalComment: form.additionalComment,
    dosage: strength && unit ? { strength, unit } : null,
    treatmentType: form.treatmentType,
    schedule: {
      type: form.doseType,
      doses: filterDosesBeforeSave(form.doses, form.doseType),
      recurrence: frequency
        ? { frequency, count: form.recurrenceCount, byday: form.recurrenceByday, exclusions: [] }
        : null,
      startDate: processMedicalDateInput(form.startDate) ?? null,
      endDate: processMedicalDateInput(form.endDate) ?? null,
    },
  }
}

/**
 * The hour for a first dose, or for one that follows a dose without an hour.
 */
const firstHour = 8
const hoursBetween = 4

/** Four hours later, past midnight on the next day. Midnight itself would count as no time. */
const getNextHour = (hour: number | null | undefined) => (hour ? (hour + hoursBetween) % 24 || hoursBetween : firstHour)

/** What brings the doses up to the count. */
export const addTimeDoses = (doseType: DoseType, doses: Dose[], count: number): Dose[] => {
  const added: Dose[] = []
  // New times continue from the last existing dose. After 16 and 20, a count of 4 adds 4 and 8,
  // because 20 plus 4 wraps to 0 and is replaced by 4.
  let hour = doses.at(-1)?.hours
  // Nothing is added when there are already enough doses.
  while (doses.length + added.length < count) {
    hour = getNextHour(hour)
    added.push(doseType === DoseType.Time ? { dose: 1, hours: hour } : { dose: 1 })
  }
  return added
}

/**
 * Returns only the fields that must follow the new kind; changeTreatment sets the kind itself.
 */
const changeDoseType = (form: TreatmentForm, doseType: DoseType): Partial<TreatmentForm> => {
  if (doseType === DoseType.Time) {
    // Existing doses are kept even without a time. They count as incomplete until one is entered.
    return form.doses.length > 0 ? {} : { doseTypeCount: 1, doses: [{ dose: 1, hours: firstHour, minutes: null }] }
  }
  // Drops what the new kind does not use, so that old times are not stored with it. Only an
  // interval keeps hours: doses at 8 and 12 end up as one dose with hours 8.
  const doses = form.doses.map(({ dose, hours }) => (doseType === DoseType.Interval ? { dose, hours } : { dose }))
  // All doses remain, so the count is still right.
  if (doseType === DoseType.Default) return { doses }
  // An interval or a single dose has exactly one dose, created here if there was none. A single
  // dose does not recur, so its recurrence is cleared too.
  return {
    doseTypeCount: 1,
    doses: doses.length > 0 ? doses.slice(0, 1) : [{ dose: 1 }],
    ...(doseType === DoseType.Unique && { recurrenceFrequency: null, recurrenceCount: null, recurrenceByday: [] }),
  }
}

const changeCount = (form: TreatmentForm, value: unknown): Partial<TreatmentForm> => {
  // An emptied field gives 0, which leaves no doses but still sets them aside.
  const count = Number(value) || 0
  // Includes the doses set aside by the previous count, in their original order. With doses of 2
  // and 3, "1" keeps 2 and sets 3 aside; "12" then finds both again and adds ten.
  const known = [...form.doses, ...(form.leftOutDoses ?? [])]
  return {
    doses: [...known.slice(0, count), ...addTimeDoses(form.doseType, known, count)],
    leftOutDoses: known.slice(count),
  }
}

/**
 * Count and weekdays mean nothing without a frequency, and weekdays nothing for a daily one.
 * Changing to weekly leaves both alone.
 */
const changeFrequency = (frequency: unknown): Partial<TreatmentForm> => {
  if (!frequency) return { recurrenceCount: null, recurrenceByday: [] }
  return frequency === Freq.Daily ? { recurrenceByday: [] } : {}
}

/** What a change of one field changes in others. */
const getConsequences = (form: TreatmentForm, key: string, value: unknown): Partial<TreatmentForm> => {
  // These are the dates before the change; the new one is in value.
  const { startDate, endDate } = form
  switch (key) {
    case 'doseType':
      return changeDoseType(form, value as DoseType)
    case 'doseTypeCount':
      return changeCount(form, value)
    case 'recurrenceFrequency':
      return changeFrequency(value)
    case 'doses':
      // Adding or removing a dose directly has to move the count as well.
      return { doseTypeCount: (value as Dose[]).length }
    case 'startDate': {
      const start = value as Date | null
      // Compared by day, so both dates may fall on the same day. A start on 31 December after an
      // end on the 10th moves the end to 1 January.
      return start && endDate && dayjs(start).isAfter(endDate, 'day')
        ? { endDate: dayjs(start).add(1, 'day').toDate() }
        : {}
    }
    case 'endDate': {
      const end = value as Date | null
      // Here the start moves to the very day of the end, not to the day before it.
      return end && startDate && dayjs(end).isBefore(startDate, 'day') ? { startDate: end } : {}
    }
    default:
      return {}
  }
}

/**
 * The order of the spreads matters. Doses set aside are forgotten first, so they survive only from
 * one count change to the next, when changeCount sets them again. The changed field comes last and
 * keeps exactly what was entered, such as the string '4'.
 */
export const changeTreatment = (form: TreatmentForm, key: string, value: unknown): TreatmentForm => ({
  ...form,
  leftOutDoses: undefined,
  ...getConsequences(form, key, value),
  [key]: value,
})

type Prefilled = Pick<TreatmentForm, 'doseType' | 'doses' | 'recurrenceFrequency'>

/**
 * Fills in only the kind, doses and frequency. An option without a schedule gives null, and
 * prefillTreatment then returns the form untouched.
 */
const generatePrefilledTreatmentSchedule = (option: TreatmentPrefillOption, dose = 1): Prefilled | null => {
  switch (option) {
    case TreatmentPrefillOption.EVERY_6_HOURS:
      return { doseType: DoseType.Interval, doses: [{ dose, hours: 6 }], recurrenceFrequency: null }
    case TreatmentPrefillOption.EVERYDAY:
      return { doseType: DoseType.Default, doses: [{ dose }], recurrenceFrequency: Freq.Daily }
    case TreatmentPrefillOption.PRECISE_TIME: {
      const doses = [8, 12, 16].map((hours) => ({ dose: 1, hours }))
      return { doseType: DoseType.Time, doses, recurrenceFrequency: Freq.Daily }
    }
    case TreatmentPrefillOption.EVERY_WEEK:
      return { doseType: DoseType.Default, doses: [{ dose }], recurrenceFrequency: Freq.Weekly }
    case TreatmentPrefillOption.SINGLE_DOSE:
      return { doseType: DoseType.Unique, doses: [{ dose }], recurrenceFrequency: null }
    default:
      return null
  }
}

/** A common schedule; how long it lasts is left to the person. */
export const prefillTreatment = (form: TreatmentForm, option: TreatmentPrefillOption): TreatmentForm => {
  // The count is taken from the doses, 3 for the precise times, to keep both in step. Comments,
  // strength and dates stay as they were.
  const schedule = generatePrefilledTreatmentSchedule(option)
  return schedule ? { ...form, ...schedule, doseTypeCount: schedule.doses.length, recurrenceCount: null } : form
}
