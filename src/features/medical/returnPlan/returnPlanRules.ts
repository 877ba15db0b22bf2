/*
 * Decides which injuries a return plan shows and numbers the days within them. The season filter
 * narrows consultations to injuries that fit between two bounds. The planning function walks
 * through a range of days, asks computeInjuryOffset about each injury and attaches the display
 * texts where the answer is not null. Nothing is kept between calls.
 */
import dayjs from 'dayjs'
import type { MedicalDataMap } from '#/club/medical/MedicalContext'
import { ConsultationReasons, type Injury } from '#/club/medical/medicalRecords'
import { readMedicalDay } from '#/club/medical/medicalRules'
import { translate } from '#/i18n/toolkit'
import { formatDate, getDayNumber } from '#/model/calendarDates'
import type { Season } from '#/session/profile/seasons'

/** An injury as the plan names it. */
export type RttInjuryInfo = {
  id: string
  label: string
  diagnosis?: string | null
  localization?: string | null
  startDay?: string
  returnDay?: string
}

/** Where a day lies within an injury: its first day is 0, the day of the return -1. */
export type InjuryOfDay = { info: RttInjuryInfo; offset: number }

/**
 * The estimate steps in for an empty real end as well as for a null one.
 */
const getReturnDay = ({ realEndDate, estimatedEndDate }: Injury) => readMedicalDay(realEndDate || estimatedEndDate)

/**
 * An attached OSIICS record supplies both diagnosis and localization; the data maps are read for
 * these two only when there is none. A reason that the map does not hold gets the translated word
 * for an injury.
 */
export const computeInjuryInfo = (injury: Injury, data: MedicalDataMap): RttInjuryInfo => {
  const { id, orchardOsiics, orchardRegion, diagnosticId, localisationId, consultationReasonId } = injury
  return {
    id,
    label: data.consultationReasonsMap[consultationReasonId ?? '']?.label ?? translate('medical.label.injury'),
    diagnosis: orchardOsiics ? orchardOsiics.label : data.diagnosisMap[diagnosticId ?? '']?.label,
    localization: orchardOsiics ? orchardRegion?.label : data.localizationsMap[localisationId ?? '']?.label,
    startDay: readMedicalDay(injury.startDate)?.format('L'),
    returnDay: getReturnDay(injury)?.format('L'),
  }
}

type Bounds = Pick<Season, 'extendedStartDate' | 'extendedEndDate'>

/**
 * Without a season the result is empty. An injury with no end passes the upper bound, since the
 * optional call gives undefined there.
 */
export const filterInjuriesForCurrSeason = (consultations: Injury[], season: Bounds | null | undefined): Injury[] =>
  season
    ? consultations.filter((consultation) => {
        const start = readMedicalDay(consultation.startDate)
        // Moved to the end of the day so that the whole return day has to fit into the season.
        const end = getReturnDay(consultation)?.endOf('day')
        return (
          consultation.consultationReasonId === ConsultationReasons.Injury &&
          start &&
          !start.startOf('day').isBefore(season.extendedStartDate) &&
          !end?.isAfter(season.extendedEndDate)
        )
      })
    : []

/** Null on days before the injury and after the return. One without an end lasts. */
export const computeInjuryOffset = (injury: Injury, day: string): number | null => {
  const start = readMedicalDay(injury.startDate)
  if (!start?.isValid()) return null
  const end = getReturnDay(injury)
  const offset = getDayNumber(day) - getDayNumber(start)
  // Infinity keeps an open injury from running out and from matching the return day below.
  const daysLeft = end ? getDayNumber(end) - getDayNumber(day) : Number.POSITIVE_INFINITY
  // Written as a negated comparison so that NaN is turned away too, which `daysLeft < 0` would let
  // through.
  if (offset < 0 || !(daysLeft >= 0)) return null
  // From 27 to 31 March, the 30th gives 3 and the 31st gives -1. If both dates are the 27th, the
  // offset is 0 and the first day wins over the return.
  return offset > 0 && daysLeft === 0 ? -1 : offset
}

/** The injuries of each day from the first one on, until the last one begins. */
export const computeRttPlanningWithInjuries = (
  startDate: string,
  endDate: string,
  injuries: Injury[],
  data: MedicalDataMap,
): Record<string, InjuryOfDay[] | undefined> => {
  const planning: Record<string, InjuryOfDay[]> = {}
  // These are strings being compared, which works for days written like 2026-03-27. The end date
  // itself is left out.
  for (let day = startDate; day < endDate; day = formatDate(dayjs(day).add(1, 'day'))) {
    const ofDay = injuries.flatMap((injury) => {
      const offset = computeInjuryOffset(injury, day)
      return offset === null ? [] : { info: computeInjuryInfo(injury, data), offset }
    })
    // A day without injuries gets no key, hence the undefined in the return type.
    if (ofDay.length > 0) planning[day] = ofDay
  }
  return planning
}
