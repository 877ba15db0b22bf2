/*
 * Connects a dashboard or report to the session, the theme and the shared stores, then draws it.
 * What the contexts supply goes into a local store together with the props, and the state and
 * actions of that store go on to PerfbiDashboardView. When the store reports an error, the error
 * screen takes the view's place.
 */
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { usePerformanceBi } from '#/club/performance/PerformanceBiContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useTheme } from '#/ui/theme/useTheme'
import { configPerfbiDashboard, type PerfbiDashboardInputs, readReportOptions } from './dashboardScreenStore'
import { type PageLinks, PerfbiDashboardView } from './PerfbiDashboardView'

/**
 * The view puts these four into the page's address, next to the ids and the theme.
 */
export type PerfbiDashboardScreenProps = PerfbiDashboardInputs &
  PageLinks & {
    teamId?: string | null
    playerIds?: string[] | null
    userIds?: string[] | null
    date?: string | null
  }

/** A dashboard or a report, in the page that draws it. */
export const PerfbiDashboard = (props: PerfbiDashboardScreenProps) => {
  const session = useSdk()
  const { isDark } = useTheme()
  const { perfbiDashboardParams } = useNavigatorContext()
  const { dashboards, onLazyGetDashboard } = usePerformanceBi((store) => ({
    dashboards: store.dashboards,
    onLazyGetDashboard: store.onLazyGetDashboard,
  }))
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses((store) => store.onLazyGetScoutingPlayerStatuses)
  const onLazyGetAccountGenericStatuses = useAccountGenericStatuses((store) => store.onLazyGetAccountGenericStatuses)
  // The values from the contexts follow the props, so they win over a prop of the same name.
  const { state, actions } = useLocalStore(configPerfbiDashboard, {
    ...props,
    session,
    isDark,
    dashboards,
    perfbiDashboardParams,
    onLazyGetDashboard,
    onLazyGetScoutingPlayerStatuses,
    onLazyGetAccountGenericStatuses,
  })
  // The view is unmounted meanwhile, so hiding the error mounts it again and the page loads from
  // the start.
  if (state.showErrorHandler) {
    return (
      <CenterView>
        <ErrorComponent onReload={() => actions.onHideErrorHandler()} onExit={props.onGoBack} />
      </CenterView>
    )
  }
  // State and actions are spread after the props and win where names meet. The report options are
  // looked up by dashboardId, so readReportOptions gets undefined while the dashboard isn't in the
  // loaded list.
  return (
    <PerfbiDashboardView
      {...props}
      {...state}
      {...actions}
      isDark={isDark}
      localReportOptions={readReportOptions(dashboards.find(({ id }) => id === props.dashboardId))}
    />
  )
}
