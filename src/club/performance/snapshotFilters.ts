/*
 * Holds the filters of the snapshot list in three forms: as saved, with dates as text; as edited,
 * with Dayjs dates; and as sent to the back end. Saved filters are converted to a draft, each
 * change to the draft passes through a function that keeps its fields consistent, and the result
 * is converted back for saving. For a search, whatever doesn't narrow the result becomes
 * undefined.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { EntityVisibilityFilter, ReportFlowMode, SortDirection } from '#/model/enums'
import type { PerfbiSnapshotFilterValues, SnapshotEntity } from './PerfbiSnapshotContext'

export const initialSnapshotFilters: PerfbiSnapshotFilterValues = {
  startDate: null,
  endDate: null,
  selectedStatuses: [],
  readStatus: 'all',
  visibility: EntityVisibilityFilter.All,
  selectedOwnerIds: [],
  dashboardTemplateId: null,
  dashboardContexts: [],
  dashboardType: null,
  mode: null,
  flowMode: null,
  isDraft: null,
}

/**
 * Values outside this list, 'all' among them, are not sent.
 */
const flowModes: readonly string[] = Object.values(ReportFlowMode)
/**
 * 'all' has no entry and so gives undefined, which is different from false: false asks for unread
 * reports only.
 */
const readStates: Record<string, boolean | undefined> = { read: true, unread: false }
const draftStates: Record<string, boolean | undefined> = { draft: true, finished: false }
/**
 * An empty choice means no restriction, not a search for nothing.
 */
const unlessEmpty = <Value>(values: Value[]) => (values.length > 0 ? values : undefined)

/** What the back end searches by. */
export type SnapshotSearchFilters = {
  visibilityFilter: string
  sortDirection: SortDirection
  /**
   * Set only when both ends are chosen; one date alone doesn't restrict the search.
   */
  range?: { startDate: string; endDate: string }
  read?: boolean
  statusIds?: string[]
  dashboardId?: string
  contexts?: string[]
  types?: string[]
  mode?: string
  entity?: SnapshotEntity
  isDraft?: boolean
  flowMode?: string
}

/** A chosen template says all that contexts, type and mode could add. */
export const convertSnapshotPerfbiFiltersInput = (
  filters: PerfbiSnapshotFilterValues,
  entity?: SnapshotEntity | null,
): SnapshotSearchFilters => {
  const { startDate, endDate, dashboardTemplateId, dashboardContexts, dashboardType, mode, flowMode } = filters
  return {
    visibilityFilter: filters.visibility || EntityVisibilityFilter.All,
    sortDirection: SortDirection.Descending,
    range: startDate && endDate ? { startDate, endDate } : undefined,
    read: readStates[filters.readStatus],
    statusIds: unlessEmpty(filters.selectedStatuses),
    ...(dashboardTemplateId
      ? { dashboardId: dashboardTemplateId }
      : {
          contexts: unlessEmpty(dashboardContexts),
          types: dashboardType ? [dashboardType] : undefined,
          mode: mode || undefined,
        }),
    entity: entity ?? undefined,
    isDraft: draftStates[filters.isDraft ?? ''],
    flowMode: flowMode && flowModes.includes(flowMode) ? flowMode : undefined,
  }
}

/** The flow mode and the draft state don't count. */
export const hasSnapshotFilters = (filters: PerfbiSnapshotFilterValues): boolean =>
  Boolean(
    filters.startDate ||
      filters.endDate ||
      filters.dashboardTemplateId ||
      filters.dashboardType ||
      filters.mode ||
      filters.selectedStatuses.length ||
      filters.selectedOwnerIds.length ||
      filters.dashboardContexts.length,
  ) ||
  filters.readStatus !== 'all' ||
  filters.visibility !== EntityVisibilityFilter.All

/** The filters while they are edited. */
export type SnapshotFilterDraft = Omit<PerfbiSnapshotFilterValues, 'startDate' | 'endDate'> & {
  startDate: Dayjs | null
  endDate: Dayjs | null
}

const toDate = (date: string | null | undefined) => (date ? dayjs(date) : null)

/**
 * Null gives the initial filters. Flow mode and draft state turn from null into 'all', the value
 * that their option lists use for no restriction.
 */
export const convertPerfbiSnapshotFiltersData = (filters: PerfbiSnapshotFilterValues | null): SnapshotFilterDraft => ({
  ...initialSnapshotFilters,
  ...filters,
  flowMode: filters?.flowMode || 'all',
  isDraft: filters?.isDraft || 'all',
  startDate: toDate(filters?.startDate),
  endDate: toDate(filters?.endDate),
})

/**
 * The way back from the draft. Dates become ISO text in UTC, so the local start of a day may carry
 * the date of the day before.
 */
export const convertFilterToSave = ({
  startDate,
  endDate,
  ...draft
}: SnapshotFilterDraft): PerfbiSnapshotFilterValues => ({
  ...draft,
  readStatus: draft.readStatus || 'all',
  visibility: draft.visibility || EntityVisibilityFilter.All,
  flowMode: draft.flowMode || 'all',
  isDraft: draft.isDraft || 'all',
  startDate: startDate?.toISOString() ?? null,
  endDate: endDate?.toISOString() ?? null,
})

/** The period never ends before it starts, and only automatic reports can be drafts. */
export const changeSnapshotFilter = (
  draft: SnapshotFilterDraft,
  change: Partial<SnapshotFilterDraft>,
): SnapshotFilterDraft => {
  // Only the first case that applies below adjusts other fields, so callers should change one
  // filter at a time.
  const next = { ...draft, ...change }
  // A cleared date is null and skips this case, leaving the other end as it is.
  if (change.startDate) {
    const startDate = change.startDate.startOf('day')
    // With an end on 5 May, choosing 10 May as the start moves the end to the close of 10 May. An
    // end that is later, or not set, stays.
    return { ...next, startDate, endDate: draft.endDate?.isBefore(startDate) ? startDate.endOf('day') : draft.endDate }
  }
  if (change.endDate) {
    const endDate = change.endDate.endOf('day')
    // The mirror case: with a start on 10 May, choosing 5 May as the end moves the start to the
    // beginning of 5 May.
    return { ...next, endDate, startDate: draft.startDate?.isAfter(endDate) ? endDate.startOf('day') : draft.startDate }
  }
  // Manual reports have no draft state to filter by, so an earlier choice is dropped.
  if (change.flowMode === ReportFlowMode.Manual) return { ...next, isDraft: 'all' }
  // Choosing draft or finished lifts the flow mode, since a manual one left in place would
  // contradict it.
  if (change.isDraft && change.isDraft !== 'all') return { ...next, flowMode: 'all' }
  return next
}
