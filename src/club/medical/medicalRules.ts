/*
 * Decides what medical staff may do with a consultation and works out how long it keeps a player
 * away. One table, keyed by reason, supplies the icon, the paramedical flag and the end-date flag;
 * the helpers for rights, icons and end dates read it through a single lookup that has a fallback.
 * Stored days pass through one reader, on which both the formatted text and the absence length
 * build. No function changes shared state, so they can be called in any order.
 */
import dayjs from 'dayjs'
import { translate } from '#/i18n/toolkit'
import { getDayNumber } from '#/model/calendarDates'
import { type AclModule, InjuryPosition } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { ModuleFlags } from '#/session/profile/permissions'
import { ConsultationReasons, type Injury } from './medicalRecords'

export type TeamPermissions = Record<string, Partial<ModuleFlags> | undefined>

/** What the user may do with one consultation. */
export type ConsultationUserPermissions = {
  create: boolean
  /** Edit and delete it. */
  manage: boolean
  documents: boolean
  displayMedicalComment: boolean
}

type ReasonRule = {
  iconName: string
  /** Paramedical staff look after it as well. */
  isParamedical: boolean
  /** It keeps the player away for a while, in place of being a visit. */
  hasEndDates: boolean
}

/** In the order in which screens offer them. */
const reasonRules: Record<ConsultationReasons, ReasonRule> = {
  [ConsultationReasons.Injury]: { iconName: 'bandage', isParamedical: false, hasEndDates: true },
  [ConsultationReasons.Illness]: { iconName: 'stethoscope', isParamedical: false, hasEndDates: true },
  [ConsultationReasons.Pedicure]: { iconName: 'shoe-print', isParamedical: true, hasEndDates: false },
  [ConsultationReasons.Podiatry]: { iconName: 'foot-print', isParamedical: true, hasEndDates: false },
  [ConsultationReasons.Physio]: { iconName: 'clipboard-account', isParamedical: true, hasEndDates: false },
  [ConsultationReasons.Osteopathy]: { iconName: 'human', isParamedical: true, hasEndDates: false },
  [ConsultationReasons.Other]: { iconName: 'medical-bag', isParamedical: true, hasEndDates: true },
  [ConsultationReasons.OtherTeam]: { iconName: 'account-multiple', isParamedical: true, hasEndDates: true },
  [ConsultationReasons.Covid]: { iconName: 'virus', isParamedical: false, hasEndDates: true },
  [ConsultationReasons.VaccinationCovid]: { iconName: 'needle', isParamedical: false, hasEndDates: false },
}
const unknownReasonRule: ReasonRule = { iconName: 'medical-bag', isParamedical: false, hasEndDates: true }

/**
 * Object.keys follows the order of insertion as long as the keys aren't integer-like, so the
 * layout of the table is the ranking: its first row gets 0, its second 1. Moving a row moves the
 * reason in the sorted lists too.
 */
const sortedReasons = Object.keys(reasonRules) as ConsultationReasons[]
export const consultationReasonOrder = Object.fromEntries(
  sortedReasons.map((reason, rank) => [reason, rank]),
) as Record<ConsultationReasons, number>

/**
 * Null and reasons outside the table get the fallback rule, so a caller never has to handle a
 * missing one. That rule isn't paramedical: without the medical right nobody can manage such a
 * consultation.
 */
const getRule = (reason: Maybe<string>): ReasonRule => reasonRules[reason as ConsultationReasons] ?? unknownReasonRule

/** Whether the user holds a right in one of the player's teams. */
export const findPermissionsInPlayerTeams = (
  playerTeams: Maybe<{ teamId: string }[]>,
  allTeamsPermissionsMap: Maybe<TeamPermissions>,
  aclModule: AclModule,
): boolean => (playerTeams ?? []).some(({ teamId }) => allTeamsPermissionsMap?.[teamId]?.[aclModule])

export const canCreateConsultation = (hasMedical: boolean, hasParamedical: boolean) => hasMedical || hasParamedical

/**
 * The medical right covers any reason, even an unknown one. The paramedical right alone depends on
 * the table: (false, true) gives true for Physio and false for Injury.
 */
export const canManageConsultation = (hasMedical: boolean, hasParamedical: boolean, reason: Maybe<string>) =>
  hasMedical || (hasParamedical && getRule(reason).isParamedical)

export const canManageConsultationDocuments = (hasMedical: boolean) => hasMedical

export const computeConsultationUserPermissions = (
  hasMedical: boolean,
  hasParamedical: boolean,
  reason: Maybe<string>,
): ConsultationUserPermissions => ({
  create: canCreateConsultation(hasMedical, hasParamedical),
  manage: canManageConsultation(hasMedical, hasParamedical, reason),
  documents: canManageConsultationDocuments(hasMedical),
  displayMedicalComment: hasMedical,
})

/**
 * Hands out a copy, because a caller that sorted or spliced the shared array would also change
 * what the filter below returns.
 */
export const getConsultationReasonsSorted = () => [...sortedReasons]

export const getAvailableConsultationReasonSorted = (hasMedical: boolean, hasParamedical: boolean) =>
  sortedReasons.filter((reason) => canManageConsultation(hasMedical, hasParamedical, reason))

export const getMedicalReasonIconName = (reason: Maybe<string>) => getRule(reason).iconName

/** In spite of its name: true for the reasons that have end dates. */
export const medicalConsultationReasonWithoutEndDate = (reason: Maybe<string>) => getRule(reason).hasEndDates

/**
 * Matches T00:00Z, T00:00:00Z and T00:00:00.000Z, but no other time or offset. On a match only the
 * first ten characters are parsed, which dayjs takes as local midnight, so a stored 5th stays the
 * 5th in any time zone. Other values keep their time and are converted to local time.
 */
const midnightInUtc = /T00:00(:00(\.0+)?)?Z$/

/** Medical days are stored as midnight in UTC, which west of Greenwich is still the day before. */
export const readMedicalDay = (stored: Maybe<string>) =>
  stored ? dayjs(midnightInUtc.test(stored) ? stored.slice(0, 10) : stored) : null

export const formatMedicalDay = (stored: Maybe<string>) => readMedicalDay(stored)?.format('LL') ?? null

/** How many days a consultation keeps the player away: until its end, or until the reference date while it has none. */
export const getIndisponibilityDuration = (
  consultation: Maybe<Pick<Injury, 'startDate' | 'estimatedEndDate' | 'realEndDate'>>,
  referenceDate: Date | number = new Date(),
): number | null => {
  // Null says that there is no consultation; one without a start date gives 0 instead.
  if (!consultation) return null
  const start = readMedicalDay(consultation.startDate)
  if (!start) return 0
  // The real end goes before the estimate, and || also passes over an empty string.
  const end = readMedicalDay(consultation.realEndDate || consultation.estimatedEndDate)
  // The end day isn't counted: from the 3rd to the 10th gives 7. Without an end, a start that is
  // still ahead of the reference date would count negative, hence the lower limit of 0.
  return end ? getDayNumber(end) - getDayNumber(start) : Math.max(0, getDayNumber(referenceDate) - getDayNumber(start))
}

/**
 * An undefined reference date lets the default parameter apply, which is now. If two consultations
 * share an id, the later one wins.
 */
export const processInjuriesMap = (consultations: Maybe<Injury[]>, referenceDate?: Date) =>
  Object.fromEntries(
    (consultations ?? []).map((consultation) => [
      consultation.id,
      getIndisponibilityDuration(consultation, referenceDate),
    ]),
  )

export const translateMedicalPosition = (position: Maybe<string>) => {
  if (position === InjuryPosition.Posterior) return translate('medical.position.posterior')
  return position === InjuryPosition.Anterior ? translate('medical.position.anterior') : 'N/A'
}

/**
 * Missing counts add 0: { a: 2, b: undefined, c: 3 } gives 5, and null gives 0.
 */
export const sumFileCounts = (counts: Maybe<Record<string, number | undefined>>) =>
  Object.values(counts ?? {}).reduce<number>((sum, count) => sum + (count ?? 0), 0)

export const countFiltesLinkedToConsultation = ({ medicalFiles }: Pick<Injury, 'medicalFiles'>) =>
  sumFileCounts(medicalFiles)
