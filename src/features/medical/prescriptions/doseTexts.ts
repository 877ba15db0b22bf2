/*
 * Turns a treatment into readable lines and decides whether it has anything to show.
 * `getTreatmentDoses` drops the doses without an amount, picks the wording by the type of the
 * schedule, then adds the recurrence as a last line. The helpers return lists of lines, so that a
 * type with nothing to say adds none.
 */
import dayjs from 'dayjs'
import type { Medication } from '#/api/services/medical'
import { translate } from '#/i18n/toolkit'
import { DoseType, Freq } from '#/model/enums'
import type { Dose, Treatment, TreatmentSchedule } from './prescriptionRecords'

/**
 * Trimming removes the space that an empty option, such as `dosage`, would leave at the end: '1x
 * Tablet' instead of '1x Tablet '.
 */
const text = (key: string, options?: Record<string, string | number | null | undefined>) =>
  translate(`medical.prescriptions.${key}`, options).trim()

/** On a day on which no clock is changed. */
const formatTime = ({ hours, minutes }: Dose) => dayjs(new Date(2000, 0, 1, hours ?? 0, minutes ?? 0)).format('LT')

/**
 * 0:00 is no time, since both numbers are falsy, while 0:30 is one because of its minutes.
 */
export const hasTime = ({ hours, minutes }: Dose) => Boolean(hours || minutes)

const getTreatmentDefaultDose = (doses: Dose[], type: string) => {
  // Doses without an amount are already gone here, so amounts of 3 and 0 count as one dose and
  // read '3x Tablet all at once'.
  const isAlone = doses.length === 1
  return doses.map(({ dose }) => {
    const alone = (dose ?? 0) > 1 ? text('all_at_once_dose') : ''
    return text('x_dose_dosage', { type, dose, dosage: isAlone ? alone : text('divided_dose') })
  })
}

const getTreatmentTime = (doses: Dose[], type: string) =>
  doses.filter(hasTime).map((dose) => text('x_dose_time', { type, dose: dose.dose, time: formatTime(dose) }))

/**
 * Takes the first dose and ignores the rest. The list must not be empty, or taking it apart would
 * throw; `getTreatmentDoses` sees to that.
 */
const getTreatmentInterval = ([{ dose, hours }]: Dose[], type: string) =>
  hours ? [text('x_dose_interval', { type, dose, interval: text('x_hours', { hours }) })] : []

const getDoseLines = (schedule: TreatmentSchedule, doses: Dose[], type: string): string[] => {
  switch (schedule.type) {
    case DoseType.Default:
      return getTreatmentDefaultDose(doses, type)
    case DoseType.Time:
      return getTreatmentTime(doses, type)
    case DoseType.Interval:
      return getTreatmentInterval(doses, type)
    case DoseType.Unique:
      return [text('x_dose_dosage', { type, dose: doses[0].dose, dosage: text('dose_type.unique').toLowerCase() })]
    default:
      return []
  }
}

const getTreatmentRecurrenceTranslation = ({ recurrence }: TreatmentSchedule) => {
  const isDaily = recurrence?.frequency === Freq.Daily
  // Frequencies other than daily and weekly have no wording and give no line.
  if (!recurrence || (!isDaily && recurrence.frequency !== Freq.Weekly)) return ''
  const { count } = recurrence
  // A recurrence without a count, or with 0, has no end: 'Every day' instead of 'Every day for 10
  // day(s)'.
  return text('x_recurrence', {
    recurrence: translate(isDaily ? 'everyday' : 'everyweek'),
    count: count ? text(isDaily ? 'until_x_days' : 'until_x_weeks', { count }).toLowerCase() : '',
  })
}

/** How and when a treatment is taken, a line for each dose. */
export const getTreatmentDoses = (treatment: Treatment | null | undefined): string => {
  const { schedule, treatmentType } = treatment ?? {}
  if (!schedule) return ''
  const type = treatmentType ? translate(`medical.medications.type.${treatmentType}`) : text('dose')
  const doses = (schedule.doses ?? []).filter(({ dose }) => (dose ?? 0) > 0)
  // The check on the length protects the helpers that read the first dose. A schedule without
  // usable doses can still give its recurrence line.
  const lines = doses.length > 0 ? getDoseLines(schedule, doses, type) : []
  return [...lines, getTreatmentRecurrenceTranslation(schedule)].filter(Boolean).join('\n')
}

/** There is nothing to tell about a medication without doses, nor about no medication without a comment. */
export const isTreatmentEmpty = (
  treatment: Treatment | null | undefined,
  medication: Medication | null | undefined,
) => {
  if (!treatment) return true
  // With a medication the number of entries decides, whatever their amounts, and comments don't
  // count. Without one, either comment is enough.
  return medication ? !treatment.schedule?.doses?.length : !treatment.medicalComment && !treatment.additionalComment
}
