/*
 * Defines the feed's data and the pure steps around a search. Before it, the rights give the
 * available types, wanted types are narrowed to these, and the input is put together from filters
 * and paging. After it, the logs are turned into days whose labels are split into parts ready to
 * draw. Nothing here keeps state, so the store and the view can call these functions at any time.
 */
import dayjs, { type ConfigType } from 'dayjs'
import { translate } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { AclModule, EntityType, type ParameterType } from '#/model/enums'
import type { SdkContextValue } from '#/session/SdkContext'
import { convertActivityLabel, type LabelPart } from './activityLabel'

export const ACTIVITY_CENTER_PAGE_SIZE = 20

export type ActivityLog = {
  id: string
  entityType: EntityType
  timestamp: string
  /** A text with links. */
  label: string
}
export type Activity = Omit<ActivityLog, 'label'> & { content: LabelPart[] }
export type ActivityDay = { id: string; date: string; data: Activity[] }

/** Whose activity is wanted. */
export type ActivityEntity = { id?: string; type: ParameterType | EntityType }
export type ActivityFilters = {
  /** Empty for all. */
  entityTypes: EntityType[]
  /** The end of a day; null for today. */
  date: string | null
}

type Access = {
  featureAccess: { feature: Pick<SdkContextValue['featureAccess']['feature'], 'scouting' | 'snapshot'> }
  permissions: Partial<SdkContextValue['permissions']> | null | undefined
}

/**
 * The record covers the whole enum, so a new type doesn't compile until it has a rule.
 */
const accessRules: Record<EntityType, (access: Access) => boolean | undefined> = {
  [EntityType.Shortlist]: ({ featureAccess }) => featureAccess.feature.scouting,
  [EntityType.ScoutingEvent]: ({ featureAccess }) => featureAccess.feature.scouting,
  [EntityType.ScoutingUser]: ({ featureAccess }) => featureAccess.feature.scouting,
  [EntityType.Questionnaire]: () => true,
  [EntityType.NoteContext]: () => true,
  [EntityType.Snapshot]: ({ featureAccess }) => featureAccess.feature.snapshot,
  [EntityType.GameV2Scouting]: ({ featureAccess }) => featureAccess.feature.scouting,
  [EntityType.GameV2HptPerformance]: ({ permissions }) => permissions?.[AclModule.GameV2],
  [EntityType.GameV2HptAnalysis]: ({ permissions }) => permissions?.[AclModule.AdversaryAnalysis],
}

/**
 * The order is that of the enum. A permission that is missing gives undefined, which filters the
 * type out just like false.
 */
export const computeActivityAvailableEntityTypes = (
  featureAccess: Access['featureAccess'],
  permissions: Access['permissions'],
): EntityType[] => Object.values(EntityType).filter((type) => accessRules[type]({ featureAccess, permissions }))

/** Those of the wanted types that the user may see. */
export const computePreFiltersActivityEventTypes = (
  available: EntityType[],
  wanted: readonly string[] | null | undefined,
): EntityType[] => (wanted ?? []).flatMap((type) => available.find((known) => known === type) ?? [])

type InputOptions = {
  locale: string
  timeZoneId: string | undefined
  count: number
  /** The last activity before the wanted page. */
  refId: string | null | undefined
  refDate: string
  parameters: ActivityEntity | undefined
  filters?: ActivityFilters
  available: EntityType[]
}

export const generateActivityInput = ({ filters, available, parameters, refDate, ...input }: InputOptions) => {
  // No chosen type means all available ones, sent by name, so the search isn't left open to types
  // without a right. If none are available either, the field is left undefined below.
  const entityTypes = filters?.entityTypes.length ? filters.entityTypes : available
  // A page begins either behind an activity or at a date, never both. For a first page the chosen
  // day goes before refDate; the reference itself is passed on within the rest of the input.
  return {
    ...input,
    refDate: input.refId ? undefined : (filters?.date ?? refDate),
    parameters: parameters && [parameters],
    entityTypes: entityTypes.length > 0 ? entityTypes : undefined,
  }
}

/**
 * The label is taken out and replaced by its parts, so the view never meets the raw text.
 */
const convertActivityLog = ({ label, ...log }: ActivityLog): Activity => ({
  ...log,
  content: convertActivityLabel(label),
})

/** By day, as the server wrote it; the newest day first. */
export const convertActivityLogs = (logs: ActivityLog[]): ActivityDay[] => {
  const days = new Map<string, ActivityDay>()
  for (const log of logs) {
    // The text is cut, not parsed, because parsing would move the activity into the device's time
    // zone. "2024-06-15T00:10:00.000+02:00" gives "2024-06-15", although it is 14 June in UTC.
    const id = log.timestamp.slice(0, 'YYYY-MM-DD'.length)
    // A day takes its date from the first log found for it, and its activities keep the order in
    // which they came.
    const day = days.get(id) ?? { id, date: log.timestamp, data: [] }
    days.set(id, day)
    day.data.push(convertActivityLog(log))
  }
  // The arguments are swapped to put the newest first; timestamps written from the year down can
  // be compared as text.
  return [...days.values()].sort((one, other) => compareTexts(other.date, one.date))
}

/**
 * The LL format is the locale's long date and relies on dayjs's localizedFormat plugin being
 * registered beforehand.
 */
export const formatActivityDay = (date: string, now: ConfigType): string =>
  dayjs(date).isSame(now, 'day') ? translate('today') : dayjs(date).format('LL')
