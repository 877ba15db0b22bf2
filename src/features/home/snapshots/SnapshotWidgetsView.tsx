/*
 * Draws the dashboard's strip of snapshots from props alone, without reading a store. The wrapper
 * gets the loading, error and empty flags, and one reload callback serves both the error content
 * and pull to refresh. For a snapshot the dashboard is looked up first, because the item and the
 * status both need it. A card leading to the full list closes the strip once enough snapshots are
 * there.
 */
import { StyleSheet } from 'react-native'
import type { GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { findSnapshotStatus } from '#/club/performance/findSnapshotStatus'
import type { PerfbiSnapshot, SnapshotMapEntry } from '#/club/performance/PerfbiSnapshotContext'
import { PerfbiSnapshotItem } from '#/club/performance/PerfbiSnapshotItem'
import { translate } from '#/i18n/toolkit'
import { DashboardWidgetType } from '#/model/enums'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { ActionCard } from '../ActionCard'
import { CARD_GAP, CardStrip, CardStripPlaceholder } from '../CardStrip'
import { WidgetWrapper } from '../WidgetWrapper'
import type { SnapshotsWidgetProps } from './SnapshotsWidget'
import { SHOWN_SNAPSHOTS } from './snapshotsWidgetStore'

/**
 * The base type comes in through a type-only import, so this module and the widget that renders it
 * do not load each other in a circle at run time.
 */
type Props = SnapshotsWidgetProps & {
  snapshots: PerfbiSnapshot[]
  dashboardsMap: SnapshotMapEntry['dashboardMap']
  ctxStatusMap: GenericStatuses['statuses']
  /**
   * Chooses the wording of the empty message and is also passed on to the items.
   */
  isPlayer: boolean
  connectedUserId: string | null
  loading: boolean
  haveError: boolean
  onGetLastPerfbiSnapshots: () => void
}

/**
 * Ten snapshots bring the closing card, nine do not. The limit compared here is also sent with the
 * request, so a full strip is taken as the sign that more may exist, even when there are exactly
 * ten.
 */
export const SnapshotWidgetsView = ({ snapshots, isPlayer, onGetLastPerfbiSnapshots, ...props }: Props) => (
  <WidgetWrapper
    type={DashboardWidgetType.Snapshots}
    loading={props.loading}
    renderLoading={<CardStripPlaceholder height={100} />}
    error={props.haveError}
    errorProps={{ onReload: onGetLastPerfbiSnapshots, widgetName: translate('dashboard.widgets.snapshots') }}
    empty={snapshots.length === 0}
    renderEmpty={
      <EmptyComponent
        hideTitle
        subTitle={
          isPlayer
            ? translate('dashboard.snapshots.empty_list_player')
            : translate('perfbi.snapshots.x_snapshots', { count: 0 })
        }
      />
    }
    onPullToRefresh={onGetLastPerfbiSnapshots}
  >
    <CardStrip
      data={snapshots}
      getKey={({ id }) => id}
      renderCard={(snapshot) => {
        // A snapshot may come without a dashboardId, hence the fallback key. The same result goes
        // to the item and to findSnapshotStatus, so the two cannot disagree about the dashboard.
        const dashboard = props.dashboardsMap[snapshot.dashboardId ?? '']
        return (
          <PerfbiSnapshotItem
            isReadOnly
            snapshot={snapshot}
            dashboard={dashboard}
            status={findSnapshotStatus(snapshot, dashboard, props.ctxStatusMap)}
            isPlayer={isPlayer}
            connectedUserId={props.connectedUserId}
            onNavigateToSnapshot={props.onPressSnapshot}
            style={styles.card}
          />
        )
      }}
      footer={
        snapshots.length >= SHOWN_SNAPSHOTS && (
          <ActionCard
            text={translate('dashboard.snapshots.see_more_snapshots')}
            label={translate('dashboard.snapshots.go_to_snapshots_list')}
            onPress={props.onPressViewMore}
            style={styles.card}
          />
        )
      }
    />
  </WidgetWrapper>
)

const styles = StyleSheet.create({ card: { flex: 1, marginRight: CARD_GAP, marginBottom: 4 } })
