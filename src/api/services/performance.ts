/*
 * Builds the requests for performance dashboards, their snapshots and the sessions behind them,
 * and hands each one to an operation together with the caller's client. No state is kept between
 * calls, so ids, locale and time zone are passed in every time they are needed. Many functions
 * only arrange their arguments and give the answer a type that nothing here checks at run time.
 * Some do more: a dashboard's widgets are parsed from text, and the indicators of a session and a
 * player's own snapshots pass through converters before they are returned. Nothing is caught here,
 * so a failure surfaces to the caller as a rejected promise.
 */
import type { APIClient } from '#/api/APIClient'
import { type Id, operation } from '#/api/operation'
import {
  computeDashboardSnapshotData,
  computeIndicatorsForSession,
  deleteDashboardSnapshot,
  getDashboardSnapshot,
  getPerformanceDashboard,
  listPerformanceDashboards,
  listPerformanceDashboardsLight,
  markDashboardSnapshotUnread,
  searchDashboardSnapshots,
  searchIndicatorsById,
  searchSnapshotsAsPlayer,
  submitDashboardSnapshot,
  toggleFavoriteDashboard,
  updateDashboardSnapshotStatus,
  updateSnapshotSharing,
} from '#/api/operations'
import {
  GameContext,
  type IndicatorCategorySource,
  type PerfDashboardContext,
  ScoutingEventMode,
  IndicatorCategorySecondaryTypes as SecondaryTypes,
  SessionType,
  IndicatorCategoryTypes as Types,
} from '#/model/enums'
import { convertAnalysisVarResult, playerSnapshotsOutputTransform } from '#/model/linkedRecords'
import type { Maybe } from '#/model/Maybe'
import type { SharingInput } from './notes'

export type IndicatorCategory = { id: string; source: IndicatorCategorySource }
/**
 * A result's value is unknown, so a reader must narrow it before using it as a number or a text.
 */
export type PlayerStatistics = {
  playerResults: { userId: string; results: { id: string; name?: string; value?: unknown }[] }[]
  indicators: { id: string; secondaryType?: string }[]
}
/**
 * The staff search and the player's own search both take this shape, so a change to it reaches
 * both requests.
 */
export type SnapshotSearch = { filters: object; pagination: { offset: number; limit: number } }
/**
 * Only the snapshots are certain to be there by this type; a caller who wants the total must first
 * check that there is a pagination.
 */
export type FoundSnapshots<Snapshot> = {
  snapshots: Snapshot[]
  dashboards?: unknown[]
  pagination?: { total: number }
}

/**
 * The user id fills the placeholder in the path, while the names listed under query travel as
 * query parameters.
 */
const listSessions = operation('getPerfBiSessions', 'GET', '/search/calendar/users/{userId}', {
  query: ['startDate', 'endDate', 'timeZoneId', 'type', 'season', 'scoutingEventMode'],
})

export const onGetPerformanceListDashboard = <Dashboard = unknown>(dao: APIClient, accountSubscriptionId: Id) =>
  listPerformanceDashboards<Dashboard[]>(dao, { accountSubscriptionId })

export const getPerfbiDashboardsLight = <Dashboard = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  context?: Maybe<PerfDashboardContext>,
) => listPerformanceDashboardsLight<Dashboard[]>(dao, { accountSubscriptionId, context })

/** The description of the widgets comes as text. */
export const onGetPerformanceDashboard = async <Dashboard extends { ui: unknown } = { ui: unknown }>(
  dao: APIClient,
  accountSubscriptionId: Id,
  dashboardId: Id,
): Promise<Dashboard> => {
  // On the wire `ui` is text, which the type argument states; callers see it only after parsing.
  const dashboard = await getPerformanceDashboard<Dashboard & { ui: string }>(dao, {
    accountSubscriptionId,
    dashboardId,
  })
  // The spread comes first so that the parsed value replaces the text: { ui: '[1,2]' } becomes {
  // ui: [1, 2] }. Text that isn't valid JSON makes JSON.parse throw, and the promise rejects
  // instead of giving a dashboard without widgets.
  return { ...dashboard, ui: JSON.parse(dashboard.ui) }
}

export const onToggleFavoritePerformnanceDashboard = (dao: APIClient, accountSubscriptionId: Id, dashboardId: Id) =>
  toggleFavoriteDashboard(dao, { accountSubscriptionId, dashboardId })

/**
 * The ruleset is skipped unless the caller passes false. False is sent as null, so the request
 * carries either true or null for this flag.
 */
export const onGetAnalysisCategoriesById = (
  dao: APIClient,
  accountSubscriptionId: Id,
  indicatorCategoryIds: string[],
  locale: Id,
  skipRuleset = true,
) =>
  searchIndicatorsById<{ indicatorCategories: IndicatorCategory[] }>(dao, {
    accountSubscriptionId,
    locale,
    skipRuleset: skipRuleset || null,
    payload: { indicatorCategoryIds },
  })

/**
 * Both indicator requests spread this into their reference filters, so these lists are sent empty
 * rather than left out. The spread copies the top level only: the arrays are the same objects in
 * each payload and must not be changed in place.
 */
const noFilters = { tagIds: [], pmeTypes: [], trainingTypes: [], competitionIds: [] }

/** What was measured of each player in a game, compared with the games since the date. */
export const onGetGameUsersStatistics = (
  dao: APIClient,
  accountSubscriptionId: Id,
  gameId: Id,
  startDate: Id,
  locale: Id,
) =>
  computeIndicatorsForSession<PlayerStatistics>(dao, {
    accountSubscriptionId,
    locale,
    payload: {
      session: { gameContext: GameContext.Official, type: SessionType.GameV2, id: gameId },
      analysisVarCategories: [Types.Objective],
      secondaryTypes: [SecondaryTypes.Objective_Game_Stats, SecondaryTypes.Objective_Fitness],
      refSessionFilters: { ...noFilters, types: [SessionType.GameV2], startDate },
    },
  })

/** What players said of a session: results by user id, then by their own id. */
export const onGetSessionAnalysisVariables = async (
  dao: APIClient,
  accountSubscriptionId: Id,
  sessionType: SessionType,
  id: Id,
  locale: Id,
) => {
  // A player session is handled as training, while another type, such as GameV2, passes through
  // unchanged. The result serves both the session itself and its reference sessions, so the two
  // can't differ.
  const type = sessionType === SessionType.PlayerSession ? SessionType.Training : sessionType
  // Unlike the statistics of a game, this payload has no start date, so the reference sessions are
  // narrowed by type alone.
  const payload = {
    session: { type, id },
    analysisVarCategories: [Types.Subjective],
    refSessionFilters: { ...noFilters, types: [type] },
  }
  return convertAnalysisVarResult(await computeIndicatorsForSession(dao, { accountSubscriptionId, locale, payload }))
}

export const getPerfbiSnapshots = <Snapshot = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: SnapshotSearch,
) => searchDashboardSnapshots<FoundSnapshots<Snapshot>>(dao, { accountSubscriptionId, payload })

/** The signed-in player's own snapshots, with the fields of those that staff read. */
export const getPlayerPerfbiSnapshots = async <Snapshot extends object = object>(
  dao: APIClient,
  payload: SnapshotSearch,
) => {
  // By this type the player's answer may lack any field, the snapshots included, so the converter
  // may be handed undefined.
  const answer = await searchSnapshotsAsPlayer<Partial<FoundSnapshots<Snapshot>>>(dao, { payload })
  // Only the snapshots are replaced; dashboards and pagination stay as they were answered, because
  // the spread comes first.
  return { ...answer, snapshots: playerSnapshotsOutputTransform(answer.snapshots) }
}

export const getPerfbiSnapshot = <Snapshot = unknown>(dao: APIClient, accountSubscriptionId: Id, snapshotId: Id) =>
  getDashboardSnapshot<Snapshot>(dao, { accountSubscriptionId, snapshotId })

export const onDeleteDashboardSnapshot = (dao: APIClient, accountSubscriptionId: Id, snapshotId: Id) =>
  deleteDashboardSnapshot(dao, { accountSubscriptionId, snapshotId })

export const onMarkDashboardSnapshotUnread = (dao: APIClient, accountSubscriptionId: Id, snapshotId: Id) =>
  markDashboardSnapshotUnread(dao, { accountSubscriptionId, snapshotId })

export const onUpdateDashboardSnapshotStatus = (
  dao: APIClient,
  accountSubscriptionId: Id,
  snapshotId: Id,
  payload: { statusId: string | null },
) => updateDashboardSnapshotStatus(dao, { accountSubscriptionId, snapshotId, payload })

export const onUpdateSnapshotSharing = <Sharing = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  snapshotId: Id,
  payload: SharingInput,
) => updateSnapshotSharing<Sharing>(dao, { accountSubscriptionId, snapshotId, payload })

/** Not found means that there is no data. */
export const computePerfbiSnapshotData = <SnapshotData = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: object,
  locale: Id,
  timeZone: Id,
) => computeDashboardSnapshotData<SnapshotData>(dao, { accountSubscriptionId, payload, locale, timeZone })

/** Submits a draft. */
export const finalizePerfbiSnapshot = (
  dao: APIClient,
  accountSubscriptionId: Id,
  snapshotId: Id,
  locale: Id,
  timeZone: Id,
) => submitDashboardSnapshot(dao, { accountSubscriptionId, snapshotId, locale, timeZone })

export const getPerfBiSessions = <Session = unknown>(
  dao: APIClient,
  startDate: Id,
  endDate: Id,
  userId: Id,
  sessionTypes: SessionType[],
  timeZoneId: Id,
  season?: Id,
  isScouting = false,
) => {
  // Both conditions must hold. With isScouting true but only Training among the types this is
  // false, and so it is for ScoutingEvent when isScouting is left at its default.
  const seesAllEvents = isScouting && sessionTypes.includes(SessionType.ScoutingEvent)
  // Several types travel as one value, so 'A' and 'B' go out as 'A,B'. With no types at all the
  // join gives an empty text, which is sent as null.
  return listSessions<Session[]>(dao, {
    userId,
    startDate,
    endDate,
    timeZoneId,
    type: sessionTypes.join(',') || null,
    season,
    scoutingEventMode: seesAllEvents ? ScoutingEventMode.AllAccessibleEvents : null,
  })
}
