/*
 * Describes the data of a report and narrows it to one person, or finds out who has any. Results
 * lie by data source and then by user id, so the functions go through the sources and look up the
 * same user in each. Narrowing builds new maps and leaves the input alone; a missing snapshot or
 * list of periods becomes null. Answer texts depend on results: the answer ids are gathered from a
 * user's results first, and the text map is then filtered by them.
 */
import { PerformanceDashboardType } from '#/model/enums'

export type ReportPlayer = { userId?: string | null; id?: string; firstName?: string | null; lastName?: string | null }

type PlayerResult = { sessionValue?: unknown; answerId?: string | null }
/** By data source, then by user. */
type ResultMap<Result> = Record<string, Record<string, Result | null | undefined> | null | undefined>
export type PeriodResults = {
  results?: ResultMap<PlayerResult> | null
  textResults?: ResultMap<{ text: string }[]> | null
}

/** What the back end has worked out for a report. Fields that aren't named here go into the report as they came. */
export type SnapshotData = {
  allPlayers: ReportPlayer[]
  snapshotData?: PeriodResults | null
  longitudinalData?: PeriodResults[] | null
  answerTextMap?: Record<string, { text?: string | null } | undefined> | null
  userFormTypeMap?: Record<string, unknown> | null
  session?: unknown
  sessions?: unknown[] | null
  gameInfo?: unknown
  dateRange?: unknown
  sessionOptionId?: unknown
  refOptionId?: unknown
  widgetStateMap?: unknown
  playersCommentByWidget?: unknown
}

/**
 * A single object that all importers share, so copy it before changing anything in it.
 */
export const emptySnapshotData: SnapshotData = { allPlayers: [], session: null, sessions: [], answerTextMap: {} }

/** The id under which a person's results are kept. */
export const getUserId = ({ userId, id }: ReportPlayer): string => userId ?? id ?? ''

/**
 * A result object counts even if its value is 0, because only the object itself is tested; an
 * empty list of texts doesn't count.
 */
const isGiven = (result: unknown) => (Array.isArray(result) ? result.length > 0 : Boolean(result))

/** Figures that the app's own formulas make of others say nothing about whether somebody took part. */
export const filterSnapshotUserIdsWithData = (
  dashboardType: string | null | undefined,
  userIds: string[],
  data: PeriodResults | null | undefined,
  computedDatasourceIds: ReadonlySet<string>,
): Set<string> => {
  // The set is empty for other types whatever the results hold, so it doesn't prove there that
  // nobody has data.
  if (dashboardType !== PerformanceDashboardType.Snapshot) return new Set()
  // Computed ids are left out of the results only; a text counts even when it stands under such an
  // id.
  const collected = Object.entries(data?.results ?? {}).filter(([id]) => !computedDatasourceIds.has(id))
  const resultsByUser = [...collected.map(([, results]) => results), ...Object.values(data?.textResults ?? {})]
  return new Set(userIds.filter((userId) => resultsByUser.some((results) => isGiven(results?.[userId]))))
}

export const extractSnapshotPlayerResult = <Result>(
  results: ResultMap<Result> | null | undefined,
  userId: string,
): ResultMap<Result> =>
  Object.fromEntries(
    Object.entries(results ?? {}).flatMap(([dataSourceId, byUser]) => {
      const result = byUser?.[userId]
      // A source without a result for the user is dropped altogether. For u1, speed with u1 and u2
      // becomes speed with u1 alone.
      return isGiven(result) ? [[dataSourceId, { [userId]: result }]] : []
    }),
  )

/**
 * Only these two maps are narrowed. Further fields that a period may carry pass through the spread
 * unchanged, so a new field about several people has to be narrowed here as well.
 */
const getPeriodForUser = <Period extends PeriodResults>(period: Period, userId: string): Period => ({
  ...period,
  results: extractSnapshotPlayerResult(period.results, userId),
  textResults: extractSnapshotPlayerResult(period.textResults, userId),
})

export const getSnapshotDataForUser = (data: PeriodResults | null | undefined, userId: string) =>
  data ? getPeriodForUser(data, userId) : null

export const getLongitudinalDataForUser = (periods: PeriodResults[] | null | undefined, userId: string) =>
  periods ? periods.map((period) => getPeriodForUser(period, userId)) : null

/**
 * Adds to the set it is given and returns that same set, which lets several periods share one;
 * without it, each call starts a new set.
 */
export const collectPlayerAnswerIdsOnPeriod = (
  results: PeriodResults['results'],
  userId: string,
  answerIds = new Set<string>(),
): Set<string> => {
  for (const byUser of Object.values(results ?? {})) {
    const answerId = byUser?.[userId]?.answerId
    if (answerId) answerIds.add(answerId)
  }
  return answerIds
}

export const collectPlayerAnswerIdsOnPeriods = (periods: PeriodResults[], userId: string): Set<string> => {
  const answerIds = new Set<string>()
  for (const { results } of periods) collectPlayerAnswerIdsOnPeriod(results, userId, answerIds)
  return answerIds
}

export const getAnswerTextMapForUser = (
  data: PeriodResults | null | undefined,
  periods: PeriodResults[] | null | undefined,
  answerTextMap: SnapshotData['answerTextMap'],
  userId: string,
) => {
  // The periods are read only when there is no single snapshot.
  const answerIds = data
    ? collectPlayerAnswerIdsOnPeriod(data.results, userId)
    : collectPlayerAnswerIdsOnPeriods(periods ?? [], userId)
  return Object.fromEntries(Object.entries(answerTextMap ?? {}).filter(([id]) => answerIds.has(id)))
}
