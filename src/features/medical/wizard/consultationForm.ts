/*
 * Turns a stored injury, or a blank start, into form values, works out what changing one field
 * does to the others, and turns the values into the input that is saved. Data goes from
 * getNewConsultation or convertInjuryToWizardData through changeConsultation to
 * convertWizardDataToInjuryInput. No state is kept between calls, and the form passed in is not
 * altered. The form holds local dates, while the input holds a day as midnight UTC.
 */
import dayjs from 'dayjs'
import type { ConsultationInput } from '#/api/services/medical'
import { ConsultationReasons, type Injury } from '#/club/medical/medicalRecords'
import { medicalConsultationReasonWithoutEndDate, readMedicalDay } from '#/club/medical/medicalRules'
import type { FormTypesValue } from '#/club/players/FormTypesContext'
import { InjuryEventTarget, type InjuryLaterality, type InjuryPosition, PlayerStatus } from '#/model/enums'

type Choice = string | null

/** A consultation in its form. Days are held as their last moment. */
export type ConsultationWizardData = {
  startDate: Date | null
  estimatedEndDate: Date | null
  realEndDate: Date | null
  /** The form type that the player gets once the consultation is saved. */
  newStatus: Choice
  injuryTypeId: Choice
  injuryCauseId: Choice
  /** The injury is described in OSIICS, not in the app's own lists. */
  isOrchard: boolean
  localisationId: Choice
  diagnosticId: Choice
  laterality: InjuryLaterality | null
  position: InjuryPosition | null
  surface: Choice
  relapse: boolean
  target: InjuryEventTarget
  /** The training or game in which it happened. */
  eventId: Choice
  orchardRegionId: Choice
  orchardTypeId: Choice
  orchardOsiicsId: Choice
  comment: Choice
  /** Undefined when it isn't the user's to read: what was never received is never sent. */
  medicalComment: Choice | undefined
}

export const getNewConsultation = (isOrchard: boolean): ConsultationWizardData => ({
  startDate: dayjs().endOf('day').toDate(),
  estimatedEndDate: null,
  realEndDate: null,
  newStatus: null,
  injuryTypeId: null,
  injuryCauseId: null,
  isOrchard,
  localisationId: null,
  diagnosticId: null,
  laterality: null,
  position: null,
  surface: null,
  relapse: false,
  target: InjuryEventTarget.Other,
  eventId: null,
  orchardRegionId: null,
  orchardTypeId: null,
  orchardOsiicsId: null,
  comment: null,
  medicalComment: null,
})

/**
 * Reasons outside this table suggest no status. The undefined in the value type makes the lookup
 * below handle that case.
 */
const reasonStatuses: Record<string, PlayerStatus | undefined> = {
  [ConsultationReasons.Injury]: PlayerStatus.Injured,
  [ConsultationReasons.Illness]: PlayerStatus.Sick,
  [ConsultationReasons.OtherTeam]: PlayerStatus.Selection,
  [ConsultationReasons.Covid]: PlayerStatus.Absent,
}

/** The status that a reason suggests, as far as the account offers it. */
export const getConsultationFormType = (
  reason: string | null | undefined,
  formTypesMap: FormTypesValue['formTypesMap'],
) => {
  const status = reasonStatuses[reason ?? '']
  // A status that the map lacks or the account has switched off gives null too, so choosing such a
  // reason also clears the status suggested by the reason before it.
  return status && formTypesMap[status]?.activeInAccount ? status : null
}

/**
 * These ids count only under OSIICS. The hip and buttock regions lose front and back but keep
 * their sides, head and neck the reverse, and the four regions in both lists lose both.
 */
const withoutPosition = ['chest', 'abdomen', 'groin_hip', 'thoracic_spine', 'lumbar_spine', 'buttock_pelvis']
const withoutLaterality = ['chest', 'abdomen', 'thoracic_spine', 'lumbar_spine', 'head', 'neck']

/** Some regions of OSIICS have no sides, others no front and back. */
export const didInjuryHavePositionAndLaterality = (orchardRegionId: string | null | undefined, isOrchard: boolean) => ({
  hasPosition: !isOrchard || !withoutPosition.includes(orchardRegionId ?? ''),
  hasLaterality: !isOrchard || !withoutLaterality.includes(orchardRegionId ?? ''),
})

/**
 * A null end stays null. With a start at the last moment of 10 March, an end at midnight that same
 * day is earlier, so it is raised to the start as well.
 */
const raiseTo = (start: Date, end: Date | null) => (end && end < start ? start : end)

/** The form after a change of one field, with what else that field decides. */
export const changeConsultation = (
  data: ConsultationWizardData,
  key: string,
  value: unknown,
): ConsultationWizardData => {
  if (key === 'startDate') {
    // A cleared date becomes undefined, which dayjs reads as now, so the start falls back to today
    // and is not emptied.
    const startDate = dayjs((value as Date | null) ?? undefined)
      .endOf('day')
      .toDate()
    // Who looks at the calendar and leaves the day as it is keeps the event.
    if (startDate.getTime() === data.startDate?.getTime()) return data
    // The events on offer are listed by start day, so another day drops the chosen one. Ends move
    // only if overtaken: with an end on 20 March, a start moved to 1 April pulls it to 1 April.
    return {
      ...data,
      startDate,
      eventId: null,
      estimatedEndDate: raiseTo(startDate, data.estimatedEndDate),
      realEndDate: raiseTo(startDate, data.realEndDate),
    }
  }
  // An end on or after the start keeps the time it came with; it is not moved to the end of its
  // day. Without a start there is nothing to compare it with.
  if (key === 'estimatedEndDate' || key === 'realEndDate') {
    const end = value as Date | null
    return { ...data, [key]: end && data.startDate ? raiseTo(data.startDate, end) : end }
  }
  const changed = { ...data, [key]: value ?? null }
  // Choosing the same value again must return here, or picking the current region once more would
  // wipe the type and code below it.
  if (data[key as keyof ConsultationWizardData] === changed[key as keyof ConsultationWizardData]) return data
  if (key === 'orchardRegionId') {
    const { hasLaterality, hasPosition } = didInjuryHavePositionAndLaterality(changed.orchardRegionId, data.isOrchard)
    // Type and code are picked within a region, so neither outlives it. Side and position stay
    // where the new region has them: going to head drops 'left' but keeps 'anterior'.
    return {
      ...changed,
      orchardTypeId: null,
      orchardOsiicsId: null,
      laterality: hasLaterality ? data.laterality : null,
      position: hasPosition ? data.position : null,
    }
  }
  if (key === 'orchardTypeId') return { ...changed, orchardOsiicsId: null }
  return key === 'target' ? { ...changed, eventId: null } : changed
}

/**
 * Gives a stored day the same last moment that a changed start gets, so that picking the loaded
 * day again compares equal and keeps the event.
 */
const readDay = (stored: string | null | undefined) => readMedicalDay(stored)?.endOf('day').toDate() ?? null

export const convertInjuryToWizardData = (injury: Injury): ConsultationWizardData => {
  const target = injury.eventTarget || InjuryEventTarget.Other
  // The target decides which event counts: a record aimed at training takes its id from training,
  // even if it has a game too.
  const events = {
    [InjuryEventTarget.Training]: injury.training,
    [InjuryEventTarget.Game]: injury.game,
    [InjuryEventTarget.Other]: null,
  }
  // The status starts as null, so saving a loaded record sends none unless a reason is chosen
  // again. Unlike comment, medicalComment gets no null fallback, which keeps undefined apart from
  // an empty comment.
  return {
    startDate: readDay(injury.startDate),
    estimatedEndDate: readDay(injury.estimatedEndDate),
    realEndDate: readDay(injury.realEndDate),
    newStatus: null,
    injuryTypeId: injury.injuryTypeId || null,
    injuryCauseId: injury.injuryCauseId || null,
    isOrchard: Boolean(injury.orchardOsiics),
    localisationId: injury.localisationId || null,
    diagnosticId: injury.diagnosticId || null,
    laterality: injury.laterality || null,
    position: injury.position || null,
    surface: injury.surface || null,
    relapse: injury.relapse ?? false,
    target,
    eventId: events[target]?.id ?? null,
    orchardRegionId: injury.orchardRegion?.id ?? null,
    orchardTypeId: injury.orchardType?.id ?? null,
    orchardOsiicsId: injury.orchardOsiics?.orchardOsiicsId ?? null,
    comment: injury.comment ?? null,
    medicalComment: injury.medicalComment,
  }
}

/** The local day, whatever the time zone. */
export const processMedicalDateInput = (date: Date | null | undefined) =>
  date ? `${dayjs(date).format('YYYY-MM-DD')}T00:00:00.000Z` : undefined

const covidCode = 'MPIC'

/**
 * Sends the terms of one nomenclature only, and the event under the key of its target: 'game' with
 * 'g' gives gameId 'g' and no trainingId. Spreading false adds no key.
 */
const getInjuryInput = (data: ConsultationWizardData): ConsultationInput => ({
  injuryTypeId: data.injuryTypeId,
  injuryCauseId: data.injuryCauseId,
  ...(data.isOrchard
    ? { orchardOsiicsId: data.orchardOsiicsId }
    : { localisationId: data.localisationId, diagnosticId: data.diagnosticId }),
  ...(data.target === InjuryEventTarget.Training && { trainingId: data.eventId ?? undefined }),
  ...(data.target === InjuryEventTarget.Game && { gameId: data.eventId ?? undefined }),
  relapse: data.relapse,
  laterality: data.laterality,
  position: data.position,
  surface: data.surface,
})

export const convertWizardDataToInjuryInput = (
  reason: string | null,
  data: ConsultationWizardData,
  userId: string,
): ConsultationInput => {
  // The last moment of 10 March becomes '2026-03-10T00:00:00.000Z'. Converting the instant itself
  // to UTC would give 11 March in zones behind UTC.
  const startDate = processMedicalDateInput(data.startDate)
  // A visit ends on the day it starts, whatever end the form holds: podiatry from 10 March with an
  // end of 12 March is sent as ending on 10 March.
  const isVisit = !medicalConsultationReasonWithoutEndDate(reason)
  return {
    userId,
    consultationReasonId: reason,
    comment: data.comment,
    medicalComment: data.medicalComment,
    startDate,
    estimatedEndDate: processMedicalDateInput(data.estimatedEndDate),
    realEndDate: isVisit ? startDate : processMedicalDateInput(data.realEndDate),
    ...(reason === ConsultationReasons.Injury && getInjuryInput(data)),
    ...(reason === ConsultationReasons.Covid && { orchardOsiicsId: covidCode }),
  }
}

/** What is over by now says nothing about how the player is. */
export const getStatusToSend = ({ newStatus, realEndDate, estimatedEndDate }: ConsultationWizardData, now: Date) => {
  // The real end outranks the estimate. With neither, the consultation is still open and the
  // status goes out.
  const end = realEndDate ?? estimatedEndDate
  return end && now >= end ? null : newStatus
}
