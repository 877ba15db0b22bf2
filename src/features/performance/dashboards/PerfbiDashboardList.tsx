/*
 * Loads the performance dashboards and shows them in a list with search, filters and marks. The
 * outer component deals with loading, failure and emptiness, and hands over to the inner view once
 * there is something to show or a refresh is running. The inner view keeps search text and filters
 * in a local store and applies them at each render. A context, when given, changes much of the
 * behaviour: it limits what is offered, turns favourites into one preferred dashboard, and hides
 * filters that it already settles.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { isValidScoutingContext } from '#/club/performance/dashboardRights'
import { type PerformanceBiValue, usePerformanceBi } from '#/club/performance/PerformanceBiContext'
import { translate } from '#/i18n/toolkit'
import type { PerfDashboardContext } from '#/model/enums'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import { SearchInput } from '#/ui/components/SearchInput'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { DashboardItem } from './DashboardItem'
import { getDashboardViewMode, hasFiltersOnList, isOfferedIn, onFilterPerbiDashboards } from './dashboardFilters'
import { perfbiListStore } from './dashboardListStore'
import { PerfbiDashboardListFilters } from './PerfbiDashboardListFilters'

export type PerfbiDashboardListProps = {
  /** Of the screen that the list is a part of. */
  context?: PerfDashboardContext
  /**
   * Narrows the offer together with the context, and hides the team filter when a context is given
   * as well.
   */
  teamId?: string | null
  /**
   * The label is never empty: a dashboard without one is opened under the translated menu name.
   */
  onPressDashboard: (dashboardId: string, label: string) => void
}

/** The performance dashboards that the user may open. */
export const PerfbiDashboardList = (props: PerfbiDashboardListProps) => {
  // Takes the whole value, because the inner view needs its dashboards, maps and actions alike.
  const store = usePerformanceBi((dashboards) => dashboards)
  const { onLazyGetDashboard, dashboards, loadingMap, errorMap } = store
  // Refreshing passes true, as the retry button does, while the first load passes nothing.
  const [refreshing, refresh] = useRefreshControl(async () => onLazyGetDashboard(true))
  // At first, and when a new profile has emptied the store.
  const isEmpty = dashboards.length === 0
  // Depends on emptiness and not on the list itself, so a load that brings no dashboards doesn't
  // start another one by itself.
  useEffect(() => {
    if (isEmpty) onLazyGetDashboard()
  }, [isEmpty, onLazyGetDashboard])

  // A refresh is left out here, so that pulling down keeps the list on screen instead of swapping
  // it for placeholders.
  if (loadingMap.onGetDashboard && !refreshing) return <LoadingList />
  // Has to come before the check for emptiness: a first load that failed also leaves the list
  // empty, and the user would be told that there are no dashboards instead of being offered a
  // retry.
  if (errorMap.onGetDashboard) {
    return (
      <CenterView>
        <ErrorComponent message={translate('perfbi.e_dashboard_list')} onReload={() => onLazyGetDashboard(true)} />
      </CenterView>
    )
  }
  // While an empty list is being refreshed, the list view is shown, since it carries the refresh
  // indicator.
  if (isEmpty && !refreshing) {
    return (
      <CenterView>
        <EmptyComponent title={translate('perfbi.no_dashboard_available')} />
      </CenterView>
    )
  }
  return <DashboardListView {...props} store={store} refreshing={refreshing} onRefresh={refresh} />
}

/**
 * Sizes the placeholders only; real rows take the height of their content.
 */
const rowHeight = 56

const LoadingList = () => (
  <View style={styles.loading}>
    <Skeleton height={100} />
    {Array.from({ length: 15 }, (_, index) => (
      <Skeleton key={index} height={rowHeight} />
    ))}
  </View>
)

type ViewProps = PerfbiDashboardListProps & { store: PerformanceBiValue; refreshing: boolean; onRefresh: () => void }

/**
 * The mark of a row has two meanings. With a context it shows and toggles the preferred dashboard
 * of that context, of which there is one at most; without a context it is the dashboard's own
 * favourite flag, and several rows can have it.
 */
const DashboardListView = ({ context, teamId, store, onPressDashboard, refreshing, onRefresh }: ViewProps) => {
  const { dashboards, perfbiTeamIds, availableContexts, preferredDashboardContextMap } = store
  const { profileUserType, featureAccess } = useSdk()
  // Depends on the kind of profile and on access to scouting; any mode other than "all" also hides
  // the mode filter below.
  const viewMode = getDashboardViewMode(profileUserType, featureAccess.feature.scouting)
  const { state, actions } = useLocalStore(perfbiListStore, { perfbiTeamIds, availableContexts, viewMode, context })
  const { filters, searchValue, showFilters } = state
  const isScout = profileUserType === 'scout'
  // Undefined without a context, and then no dashboard matches and the floating button stays away.
  const preferredId = context && preferredDashboardContextMap[context]
  // Searched among all dashboards rather than the filtered ones, so the button stays while a
  // search hides its row. The preferred one must still be offered for this context and team,
  // otherwise there is no button.
  const preferred = dashboards.find(
    (dashboard) => dashboard.id === preferredId && isOfferedIn(dashboard, context, teamId),
  )
  // Rows and the floating button both open through here, which gives them the same fallback for a
  // missing or empty label.
  const open = ({ id, label }: PerformanceDashboard) =>
    onPressDashboard(id, label || translate('menu_configuration.labels.perfbi'))
  // The filter panel gets all dashboards, not the filtered ones, so that its choices don't shrink
  // with each filter. With a context it hides context and mode, and also team if one is given or
  // the context is a scouting one. Without a context, a scout sees neither context nor team.
  return (
    <View style={styles.fill}>
      <HeaderNavigationCard disabledPadding>
        <View style={styles.header}>
          <Button
            variant="ghost"
            endIconName="filter-variant"
            displayDot={hasFiltersOnList(filters)}
            onPress={() => actions.onToggleFilters()}
          >
            {translate('filters')}
          </Button>
          <View style={styles.fill}>
            <SearchInput searchValue={searchValue} onSearchChange={actions.onSearchDashboard} />
          </View>
        </View>
      </HeaderNavigationCard>
      <VirtualList
        data={onFilterPerbiDashboards(dashboards, filters, searchValue, context, teamId)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <DashboardItem
            dashboard={item}
            hasBookmark={Boolean(context)}
            isMarked={context ? preferredId === item.id : Boolean(item.isFavorite)}
            onToggleMark={() =>
              context
                ? store.onTogglePreferredDashboardContext(context, item.id)
                : store.onToggleFavoriteDashboard(item.id)
            }
            onPress={() => open(item)}
          />
        )}
        ListEmptyComponent={<EmptyComponent title={translate('perfbi.no_dashboard_matching_filter')} />}
        ListFooterComponent={<View style={styles.footer} />}
        hideKeyboardOnScroll
        refreshing={refreshing}
        onRefresh={onRefresh}
        contentContainerStyle={styles.content}
      />
      <PerfbiDashboardListFilters
        isOpen={showFilters}
        onClose={actions.onToggleFilters}
        filters={filters}
        onValidateFilters={actions.onValidateFilters}
        dashboards={dashboards}
        perfbiTeamIds={perfbiTeamIds}
        hiddenFiltersMap={
          context
            ? { context: true, team: Boolean(teamId) || isValidScoutingContext(context), mode: true }
            : { context: isScout, team: isScout, mode: viewMode !== 'all' }
        }
      />
      {preferred && (
        <IconButton
          accessibilityLabel={preferred.label ?? undefined}
          buttonProps={{ hitSlop: 20 }}
          onPress={() => open(preferred)}
          style={styles.preferred}
        >
          <PerfbiDashboardIcon />
        </IconButton>
      )}
    </View>
  )
}

/**
 * The preferred button floats over the list and takes up no room in it; the footer adds 40 below
 * the last row, so that this row can be scrolled further up.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  loading: { gap: THEME_SPACING, padding: VIEW_SPACING },
  header: { ...CENTER_ROW, gap: THEME_SPACING_2, paddingRight: THEME_SPACING_2, paddingBottom: THEME_SPACING_2 },
  content: { padding: VIEW_SPACING },
  footer: { height: 40 },
  preferred: { position: 'absolute', right: 20, bottom: 20 },
})
