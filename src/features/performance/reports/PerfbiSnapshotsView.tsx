/*
 * Draws the list of reports together with the button for its filters, an optional create button
 * and the three panels that open over it. It holds no state: everything arrives as props from the
 * store and the context, and each press goes back through a bound action. The store remembers an
 * open panel by the id of its report, and the view looks that id up in the current entry on every
 * render. The list asks for further pages as the user nears its end, while its header, empty text
 * and footer share out the loading and error states so that they don't contradict each other.
 */
import { StyleSheet, View } from 'react-native'
import type { GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { findSnapshotStatus } from '#/club/performance/findSnapshotStatus'
import type { PerfbiSnapshot, PerfbiSnapshotState, SnapshotMapEntry } from '#/club/performance/PerfbiSnapshotContext'
import { PerfbiSnapshotItem } from '#/club/performance/PerfbiSnapshotItem'
import { hasSnapshotFilters } from '#/club/performance/snapshotFilters'
import { haveBothModes } from '#/club/performance/snapshotOptions'
import { translate, translateScouting } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import type { BoundActions, StoreView } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { RecyclerList } from '#/ui/components/RecyclerList'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { PerfbiSnapshotMenu } from './PerfbiSnapshotMenu'
import { PerfbiSnapshotSlideLinksSharing } from './PerfbiSnapshotSlideLinksSharing'
import type { PerfbiSnapshotsLinks } from './PerfbiSnapshots'
import { PerfbiSnapshotsFilters } from './PerfbiSnapshotsFilters'
import type { PerfbiSnapshotsActions, PerfbiSnapshotsState } from './snapshotsStore'

/**
 * The two maps are keyed by the names of the store's actions, so renaming an action means changing
 * the lookups below as well.
 */
type Props = PerfbiSnapshotsLinks &
  PerfbiSnapshotsState &
  BoundActions<PerfbiSnapshotsActions> &
  Pick<StoreView<PerfbiSnapshotsState, PerfbiSnapshotsActions>, 'loadingMap' | 'errorMap'> & {
    /**
     * Undefined as long as the context holds no list under the key; the view then works with empty
     * defaults.
     */
    entry: SnapshotMapEntry | undefined
    dashboardFilters: PerfbiSnapshotState['dashboardFilters']
    isPlayer: boolean
    statusMap: GenericStatuses['statuses']
    connectedUserId: string | null
  }

/**
 * One set of props serves the whole view and is passed on to the list unchanged. A failure to load
 * the dashboards for the filters reaches the filter panel only, so the list stays usable without
 * them.
 */
export const PerfbiSnapshotsView = (props: Props) => {
  const { entry, loadingMap, errorMap, isPlayer } = props
  // Gives undefined for a null id, for a missing entry and for a report that is no longer in the
  // list. Since isOpen below depends on the result, a panel closes by itself once its report is
  // gone, and after a reload it shows the new copy of the report rather than an old one.
  const findSnapshot = (id: string | null) => entry?.snapshots.find((snapshot) => snapshot.id === id)
  // Accepts a missing report because both panels call it while they are closed.
  const findDashboard = (snapshot?: PerfbiSnapshot) => entry?.dashboardMap[snapshot?.dashboardId ?? '']
  const menuSnapshot = findSnapshot(props.slideMenu)
  const sharedSnapshot = findSnapshot(props.slideSharingLinks)
  // Order matters here: the create button is positioned absolutely and comes after the list, so it
  // is drawn on top of it.
  return (
    <View style={styles.fill}>
      <HeaderNavigationCard disabledPadding>
        <Button
          variant="ghost"
          endIconName="filter-variant"
          displayDot={hasSnapshotFilters(props.filters)}
          onPress={() => props.onShowFilters()}
          style={styles.filters}
        >
          {translate('filters')}
        </Button>
      </HeaderNavigationCard>
      <SnapshotList {...props} findDashboard={findDashboard} />
      {props.onPressCreateSnapshot && (
        <IconButton
          iconName="file-chart-outline"
          accessibilityLabel={translateScouting('generate_report')}
          buttonProps={{ hitSlop: 20 }}
          onPress={() => props.onPressCreateSnapshot?.()}
          style={styles.create}
        />
      )}
      <PerfbiSnapshotsFilters
        isOpen={props.showFilters}
        onClose={props.onCloseSlides}
        filters={props.filters}
        onFiltersChange={props.onFiltersChange}
        isPlayer={isPlayer}
        statusMap={props.statusMap}
        dashboardFilters={props.dashboardFilters}
        loadingError={{
          template: {
            loading: Boolean(loadingMap.onGetDashboardForFilters),
            error: errorMap.onGetDashboardForFilters,
            onRetry: props.onGetDashboardForFilters,
          },
        }}
      />
      <PerfbiSnapshotMenu
        snapshot={menuSnapshot}
        dashboard={findDashboard(menuSnapshot)}
        isOpen={Boolean(menuSnapshot)}
        onClose={props.onCloseSlides}
        onNavigateToSnapshot={props.onNavigateToSnapshot}
        onNavigateToManageSharing={props.onNavigateToManageSharing}
        onMarkSnapshotAsUnread={props.onMarkAsUnread}
        onDeleteSnapshot={props.onDeleteSnapshot}
        isLoadingUnread={Boolean(loadingMap.onMarkAsUnread)}
        isLoadingDelete={Boolean(loadingMap.onDeleteSnapshot)}
      />
      <PerfbiSnapshotSlideLinksSharing
        snapshot={sharedSnapshot}
        dashboard={findDashboard(sharedSnapshot)}
        isOpen={Boolean(sharedSnapshot)}
        onClose={props.onCloseSlides}
        currentEntity={props.entity}
        onPressEntityLinked={props.onPressEntityLinked}
        onNavigateToManageSharing={props.onNavigateToManageSharing}
      />
    </View>
  )
}

/**
 * The lookup is handed in so that rows and panels resolve a dashboard in the same way.
 */
type ListProps = Props & { findDashboard: (snapshot: PerfbiSnapshot) => SnapshotMapEntry['dashboardMap'][string] }

const SnapshotList = ({ findDashboard, ...props }: ListProps) => {
  const { entry, loadingMap, errorMap, isPlayer, statusMap } = props
  // With no entry, page and totalPage are both 0, so loadNext finds 1 < 0 false and asks for
  // nothing.
  const { snapshots = [], totalSnapshots = 0, totalPage = 0, page = 0, dashboardMap = {} } = entry ?? {}
  // The store marks onInit as loading from the start, so counting it here keeps the empty text
  // from flashing up before the first request.
  const isLoading = Boolean(loadingMap.onGetSnapshots || loadingMap.onInit)
  // Either action may carry the error, as onInit runs onGetSnapshots as a part of its own work.
  const hasFailed = Boolean(errorMap.onGetSnapshots || errorMap.onInit)
  // Worked out once over the dashboards of the whole entry, so that all rows agree on whether to
  // show the mode.
  const isModeShown = haveBothModes(Object.values(dashboardMap))
  const loadNext = () => {
    // Pages count from 0: of 3 pages, page 1 leads to a request for page 2, and page 2 to none, as
    // 2 + 1 < 3 is false. The loading check prevents a second request for the same page when the
    // end is reached again, and after a failure only the footer's retry or a fresh load goes on,
    // not mere scrolling.
    if (!isLoading && !hasFailed && page + 1 < totalPage) props.onGetSnapshots(page + 1)
  }
  // The rows also read statusMap and isModeShown, which are not part of data; extraData names them
  // so that a change in either draws the rows again.
  return (
    <RecyclerList
      data={snapshots}
      extraData={[statusMap, isModeShown]}
      // A new report comes into sight.
      maintainVisibleContentPosition={{ disabled: true }}
      keyExtractor={({ id }) => id}
      renderItem={({ item: snapshot }) => {
        // Looked up once per row, since the status depends on the dashboard too.
        const dashboard = findDashboard(snapshot)
        return (
          <PerfbiSnapshotItem
            snapshot={snapshot}
            dashboard={dashboard}
            status={findSnapshotStatus(snapshot, dashboard, statusMap)}
            connectedUserId={props.connectedUserId}
            isPlayer={isPlayer}
            displayDashboardMode={isModeShown}
            onNavigateToSnapshot={props.onNavigateToSnapshot}
            onPressMenu={() => props.onShowSlideMenu(snapshot.id)}
            onPressSharingAndLinks={() => props.onShowSlideSharingLinks(snapshot.id)}
            style={styles.item}
          />
        )
      }}
      ListHeaderComponent={
        <ListCount isLoading={isLoading && snapshots.length === 0} count={hasFailed ? 0 : totalSnapshots} />
      }
      ListEmptyComponent={
        isLoading || hasFailed ? null : (
          <EmptyComponent title={translate('perfbi.snapshots.x_snapshots', { count: 0 })} />
        )
      }
      ListFooterComponent={<ListFooter isLoading={isLoading} hasFailed={hasFailed} onRetry={props.onRetry} />}
      refreshing={Boolean(loadingMap.onRefresh)}
      onRefresh={() => props.onRefresh()}
      onEndReached={loadNext}
      onEndReachedThreshold={0.1}
      contentContainerStyle={styles.content}
    />
  )
}

/**
 * The caller reports loading only while there are no rows, so the total stays in place while a
 * further page loads. It passes 0 after a failure, which hides the line; a list that is really
 * empty gets its text from ListEmptyComponent instead.
 */
const ListCount = ({ isLoading, count }: { isLoading: boolean; count: number }) => {
  if (isLoading) return <Skeleton width={75} height={15} style={styles.count} />
  if (count === 0) return null
  return (
    <Typography sub fontSize="xs" style={styles.count}>
      {translate('perfbi.snapshots.x_snapshots', { count })}
    </Typography>
  )
}

type FooterProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void }

/**
 * Loading comes before failure, so a retry replaces the error with the placeholder even if the
 * earlier error is still set. With neither, the list ends without a footer.
 */
const ListFooter = ({ isLoading, hasFailed, onRetry }: FooterProps) => {
  if (isLoading) return <Skeleton height={100} />
  return hasFailed ? <ErrorComponent message={translateScouting('e_get_data')} onReload={onRetry} /> : null
}

/**
 * The bottom padding of 80 leaves room below the last report for the create button, which floats
 * 20 from the corner.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  filters: { alignSelf: 'center' },
  content: { padding: VIEW_SPACING, paddingBottom: 80 },
  item: { marginBottom: VIEW_SPACING },
  count: { marginBottom: VIEW_SPACING },
  create: { position: 'absolute', right: 20, bottom: 20 },
})
