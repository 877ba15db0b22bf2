/*
 * Keeps the state of the screen around an embedded dashboard page: the context it is given, the
 * pickers it asks for, and whether it is reloading, has failed or can make a report. On mount, and
 * when the default parameters or the session id change, onInit runs three loads and then has the
 * context built from the props. What the page asks for lands in one nullable field per request,
 * and closing empties them together. A reload or an error also drops the report flag, as it
 * belongs to the page that is gone. The last function stands apart and reads report choices from a
 * dashboard's JSON.
 */
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { isValidScoutingContext } from '#/club/performance/dashboardRights'
import { type PerfDashboardContext, PerfDashboardMode } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'
import { createPageContext, type PageContext, type PageSession } from './pageContext'
import { noRequests, type PageRequests, type ReportOption } from './pageRequests'

export type PerfbiDashboardState = PageRequests & {
  /** Null until all is gathered. */
  perfbiContext: PageContext | null
  /** The page is ready to make a report file. */
  isDownloadReportEnabled: boolean
  /** The page is thrown away, to be loaded from the start. */
  forceReload: boolean
  /** The page has given up. */
  showErrorHandler: boolean
  /**
   * True when either the context or the mode of the opened dashboard says scouting.
   */
  isScouting: boolean
  /**
   * Taken from shouldFinalizeSnapshot at the start and lowered once the snapshot is finalized.
   */
  displayFinalizeButton: boolean
}

export type PerfbiDashboardInputs = {
  dashboardId?: string | null
  snapshotId?: string | null
  sessionId?: string | null
  context?: PerfDashboardContext | null
  shouldFinalizeSnapshot?: boolean
}

export type PerfbiDashboardProps = PerfbiDashboardInputs & {
  session: PageSession
  isDark: boolean
  dashboards: PerformanceDashboard[]
  /**
   * Default parameters by session id; a missing map or entry gives the page an empty object.
   */
  perfbiDashboardParams: Record<string, object | undefined> | null
  onLazyGetDashboard: () => Promise<unknown>
  onLazyGetScoutingPlayerStatuses: () => Promise<unknown>
  onLazyGetAccountGenericStatuses: () => Promise<unknown>
}

/** Each opens a picker with what the page has sent, or closes it. */
type RequestActions = {
  onSetSelectData: SetRequest<'selectData'>
  onSetSelectMultipleData: SetRequest<'selectMultipleData'>
  onSetBooleanData: SetRequest<'booleanData'>
  onSetDatePickerData: SetRequest<'datePickerData'>
  onSetSelectPlayersData: SetRequest<'selectPlayersData'>
  onSetSortData: SetRequest<'sortData'>
  onSetSelectStatusData: SetRequest<'selectStatusData'>
  onSetSelectDashboardStatusData: SetRequest<'selectDashboardStatusData'>
  onSetQuestionnaireAnsweringData: SetRequest<'questionnaireAnsweringData'>
  onSetVisibleLinkedEntities: SetRequest<'linkedEntities'>
  onOpenReports: SetRequest<'reportOptions'>
}
/**
 * Ties the argument of a setter to the field it fills, null included, so that the same action
 * opens and closes a picker.
 */
type SetRequest<Name extends keyof PageRequests> = (data: PageRequests[Name]) => void

export type PerfbiDashboardActions = RequestActions & {
  /** Gathers what the page will ask for. */
  onInit: () => void
  onInitPerfbiContext: (defaultParameters: object) => void
  onCloseRequests: () => void
  onSetReportStatus: (isDownloadReportEnabled: boolean) => void
  onForceReload: () => void
  onSnapshotFinalized: () => void
  onSetErrorHandler: () => void
  onHideErrorHandler: () => void
}

/**
 * Milliseconds for which forceReload stays true.
 */
const reloadPause = 1000

/** What a page has asked for and announced goes with it. */
const noPage = { ...noRequests, isDownloadReportEnabled: false }

/**
 * Either sign is enough: with dashboardId 'd2' and a record of id 'd2' in Scouting mode the answer
 * is true whatever the context says. With an empty list only the context decides.
 */
const isOfScouting = ({ context, dashboards, dashboardId }: PerfbiDashboardProps) =>
  isValidScoutingContext(context) ||
  dashboards.some(({ id, mode }) => id === dashboardId && mode === PerfDashboardMode.Scouting)

export const configPerfbiDashboard: StoreConfig<PerfbiDashboardState, PerfbiDashboardProps, PerfbiDashboardActions> = {
  name: 'PerfbiDashboard',
  getInitialState: (props) => ({
    ...noPage,
    perfbiContext: null,
    forceReload: false,
    showErrorHandler: false,
    isScouting: isOfScouting(props),
    displayFinalizeButton: Boolean(props.shouldFinalizeSnapshot),
  }),
  onMount: ({ a }) => a.onInit(),
  onPropsChange: [
    {
      // These two pick the default parameters, so a change of either must rebuild the context. The
      // former context stays in the state until the loads have settled.
      getDeps: ({ perfbiDashboardParams, sessionId }) => [perfbiDashboardParams, sessionId],
      sideEffects: ({ a }) => a.onInit(),
    },
    {
      // The list can change after mount, so the flag computed at the start is worked out again.
      getDeps: ({ dashboards, context }) => [dashboards, context],
      effects: ({ p }) => ({ isScouting: isOfScouting(p) }),
    },
  ],
  actions: {
    onInit: {
      isErrorManaged: true,
      // What can't be loaded is missing in the pickers; the page is shown all the same.
      getPromise: ({ p }) =>
        Promise.allSettled([
          p.onLazyGetDashboard(),
          p.onLazyGetScoutingPlayerStatuses(),
          p.onLazyGetAccountGenericStatuses(),
        ]),
      // With sessionId '7' this passes on perfbiDashboardParams['7'].
      sideEffects: ({ p, a }) => a.onInitPerfbiContext(p.perfbiDashboardParams?.[p.sessionId ?? ''] ?? {}),
    },
    // The props also serve as the description of what is opened: snapshotId, context and isDark
    // are read from them. The whole context is replaced, so nothing of the former one lingers.
    onInitPerfbiContext: ({ p, args: [defaultParameters] }) => ({
      perfbiContext: createPageContext(p.session, p, defaultParameters),
    }),
    // This setter and those below touch their own field alone, so a new request leaves the others
    // as they are.
    onSetSelectData: ({ args: [selectData] }) => ({ selectData }),
    onSetSelectMultipleData: ({ args: [selectMultipleData] }) => ({ selectMultipleData }),
    onSetBooleanData: ({ args: [booleanData] }) => ({ booleanData }),
    onSetDatePickerData: ({ args: [datePickerData] }) => ({ datePickerData }),
    onSetSelectPlayersData: ({ args: [selectPlayersData] }) => ({ selectPlayersData }),
    onSetSortData: ({ args: [sortData] }) => ({ sortData }),
    onSetSelectStatusData: ({ args: [selectStatusData] }) => ({ selectStatusData }),
    onSetSelectDashboardStatusData: ({ args: [selectDashboardStatusData] }) => ({ selectDashboardStatusData }),
    onSetQuestionnaireAnsweringData: ({ args: [questionnaireAnsweringData] }) => ({ questionnaireAnsweringData }),
    onSetVisibleLinkedEntities: ({ args: [linkedEntities] }) => ({ linkedEntities }),
    onOpenReports: ({ args: [reportOptions] }) => ({ reportOptions }),
    // Empties all requests, whichever picker was closed, and leaves the page context and the
    // report flag.
    onCloseRequests: () => noRequests,
    onSetReportStatus: ({ args: [isDownloadReportEnabled] }) => ({ isDownloadReportEnabled }),
    onForceReload: {
      // Runs before the pause, so the requests go at once. Lowering showErrorHandler lets a reload
      // also serve as the way out of an error.
      preEffects: () => ({ ...noPage, forceReload: true, showErrorHandler: false }),
      // Without a pause, true and false could meet in one render and the old page would stay.
      getPromise: () => new Promise((resolve) => setTimeout(resolve, reloadPause)),
      effects: () => ({ forceReload: false }),
    },
    onSnapshotFinalized: {
      effects: () => ({ displayFinalizeButton: false }),
      // The reload doesn't touch displayFinalizeButton, so the button stays hidden afterwards.
      sideEffects: ({ a }) => a.onForceReload(),
    },
    onSetErrorHandler: () => ({ ...noPage, showErrorHandler: true }),
    onHideErrorHandler: () => ({ showErrorHandler: false }),
  },
}

/** The report files that a dashboard says it can make. */
export const readReportOptions = (dashboard: PerformanceDashboard | null | undefined): ReportOption[] => {
  // The ui field is JSON text: {"reports":[{"id":"r1","label":"Load"}]} gives [{ value: 'r1',
  // label: 'Load' }]. No dashboard, no ui or no reports gives an empty list. Text that can't be
  // parsed, or that holds a bare null, throws inside the try and ends in the same empty list.
  try {
    const { reports } = JSON.parse(dashboard?.ui ?? '{}') as { reports?: { id: string; label: string }[] }
    return (reports ?? []).map(({ id, label }) => ({ value: id, label }))
  } catch {
    return []
  }
}
