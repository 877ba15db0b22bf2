/*
 * Loads the latest reports of an entity into the shared snapshot context and shows up to three of
 * them as rows. The outer card picks the key, starts the request through its local store and reads
 * the result back from the context entry under that key; the request's return value is not used.
 * Loading and error flags come from the local store, the list from the context, and the view
 * combines them. Pressing a row goes back out through onNavigateToSnapshot, with a flag that tells
 * whether the report is to be finalized.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { findSnapshotStatus } from '#/club/performance/findSnapshotStatus'
import { PerfbiGenerateSnapshotButton } from '#/club/performance/PerfbiGenerateSnapshotButton'
import {
  type PerfbiSnapshot,
  type SnapshotEntity,
  type SnapshotMapEntry,
  usePerfbiSnapshots,
} from '#/club/performance/PerfbiSnapshotContext'
import { PerfbiSnapshotStatus } from '#/club/performance/PerfbiSnapshotStatus'
import { translate } from '#/i18n/toolkit'
import { SharingRole } from '#/model/enums'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { noOp } from '#/session/PreferenceManager'
import { useLocalStore } from '#/store/useLocalStore'
import { Card } from '#/ui/components/Card'
import { Chip } from '#/ui/components/Chip'
import { Heading } from '#/ui/components/Heading'
import { IconButton } from '#/ui/components/IconButton'
import { PerfbiDashboardTypeIcon } from '#/ui/components/PerfbiDashboardTypeIcon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW, SB_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { configPerfbiLastSnapshotsCard, getLastSnapshots } from './perfbiLastSnapshotsStore'

/**
 * The last argument is true when an editor opens a draft by its row; the generate button supplies
 * its own value.
 */
type OpenSnapshot = (snapshotId: string, title: string | undefined, shouldFinalize: boolean) => void

export type PerfbiLastSnapshotsCardProps = {
  /** Under which the context keeps the list. */
  keyId?: string
  entity: SnapshotEntity
  getCount: number
  /** A list that is there is neither loaded again nor dropped. */
  isLazy?: boolean
  /**
   * Leaves out the whole card when the list is empty, but not during loading or after an error.
   */
  hideEmpty?: boolean
  onNavigateToSnapshot: OpenSnapshot
  onNavigateToSnapshotList?: () => void
}

/** The latest reports about something. */
export const PerfbiLastSnapshotsCard = ({ entity, getCount, isLazy, ...props }: PerfbiLastSnapshotsCardProps) => {
  // An entity of type scouting_game_v2 with id G gets the key scouting_game_v2-G-last. Cards with
  // the same key share one entry, so when one that isn't lazy unmounts, the list goes for the
  // others too.
  const keyId = props.keyId ?? `${entity.type}-${entity.id}-last`
  const { reloadSnapshotsView } = useNavigatorContext()
  // The entry is undefined until something is stored under the key; the view then gets an empty
  // list.
  const { entry, onGetPerfbiSnapshots, onRemoveSnapshotMapItem } = usePerfbiSnapshots((snapshots) => ({
    entry: snapshots.snapshotsMap[keyId],
    onGetPerfbiSnapshots: snapshots.onGetPerfbiSnapshots,
    onRemoveSnapshotMapItem: snapshots.onRemoveSnapshotMapItem,
  }))
  const { actions, loadingMap, errorMap } = useLocalStore(configPerfbiLastSnapshotsCard, {
    keyId,
    entry,
    entity,
    getCount,
    isLazy,
    onGetPerfbiSnapshots,
  })
  const { onGetSnapshots } = actions
  const onLazyGetAccountGenericStatuses = useAccountGenericStatuses((store) => store.onLazyGetAccountGenericStatuses)
  useEffect(() => {
    // A failure here ends in noOp and does not touch the card's own error state. The rows still
    // render, with an empty status map.
    onLazyGetAccountGenericStatuses().catch(noOp)
  }, [onLazyGetAccountGenericStatuses])
  // The stamp tells that snapshots have changed elsewhere.
  useEffect(() => {
    // Runs on mounting and again when the key, the laziness or the stamp changes. The cleanup runs
    // before each new run as well as on unmounting, and still holds the old key: going from a to b
    // removes a, then loads b. A lazy card keeps a, and with a filled list under b it makes no
    // request, even when the stamp changes.
    onGetSnapshots()
    return () => {
      if (!isLazy) onRemoveSnapshotMapItem(keyId)
    }
  }, [keyId, isLazy, reloadSnapshotsView, onGetSnapshots, onRemoveSnapshotMapItem])

  return (
    <PerfbiLastSnapshotsCardView
      {...props}
      snapshots={entry?.snapshots ?? []}
      dashboardMap={entry?.dashboardMap}
      isLoading={Boolean(loadingMap.onGetSnapshots)}
      haveError={Boolean(errorMap.onGetSnapshots)}
      onGetSnapshots={onGetSnapshots}
    />
  )
}

type ViewProps = Pick<
  PerfbiLastSnapshotsCardProps,
  'hideEmpty' | 'onNavigateToSnapshot' | 'onNavigateToSnapshotList'
> & {
  snapshots: PerfbiSnapshot[]
  dashboardMap?: SnapshotMapEntry['dashboardMap']
  isLoading: boolean
  haveError: boolean
  onGetSnapshots: () => void
}

export const PerfbiLastSnapshotsCardView = ({ snapshots, dashboardMap, isLoading, haveError, ...props }: ViewProps) => {
  const { hideEmpty, onNavigateToSnapshot, onNavigateToSnapshotList, onGetSnapshots } = props
  // A failed request also leaves the list empty, so without the haveError check the card would
  // vanish together with its reload button. Without the isLoading check it would be gone during
  // the first load.
  if (hideEmpty && snapshots.length === 0 && !isLoading && !haveError) return null
  // The order of the checks decides what wins. Loading comes first, so a reload replaces old rows
  // or an old error with the skeleton, and an error hides rows that are still in the list.
  const renderBody = () => {
    if (isLoading) return <Skeleton height={60} />
    if (haveError) return <ErrorComponent isSmall onReload={onGetSnapshots} />
    if (snapshots.length === 0)
      return <Typography>{translate('perfbi.snapshots.x_snapshots', { count: 0 })}</Typography>
    return getLastSnapshots(snapshots).map((snapshot) => (
      <SnapshotRow
        key={snapshot.id}
        snapshot={snapshot}
        dashboard={dashboardMap?.[snapshot.dashboardId ?? '']}
        onPress={onNavigateToSnapshot}
      />
    ))
  }
  // The number on the button counts the whole loaded list, not the rows: with 12 reports it reads
  // 12 beside three rows. Zero becomes null.
  return (
    <Card style={styles.card}>
      <View style={SB_ROW}>
        <Heading>{translate('dashboard.widgets.snapshots')}</Heading>
        {onNavigateToSnapshotList && (
          <IconButton
            isSmall
            variant="ghost"
            iconName="file-chart-outline"
            displayedNumber={snapshots.length || null}
            accessibilityLabel={translate('dashboard.snapshots.go_to_snapshots_list')}
            onPress={() => onNavigateToSnapshotList()}
          />
        )}
      </View>
      {renderBody()}
    </Card>
  )
}

type RowProps = {
  snapshot: PerfbiSnapshot
  /**
   * Is undefined when the dashboard map isn't there or has no entry for the report. The row then
   * leaves out the icon and label and passes on no mode.
   */
  dashboard: SnapshotMapEntry['dashboardMap'][string]
  onPress: OpenSnapshot
}

const SnapshotRow = ({ snapshot, dashboard, onPress }: RowProps) => {
  const { primary, textColor } = useTheme()
  const statusMap = useAccountGenericStatuses((store) => store.accountGenericStatuses?.statuses)
  const { id, title, isDraft, read, sharing } = snapshot
  // Without sharing data the user doesn't count as an editor, so the status can't be edited and a
  // draft opens without finalizing.
  const isEditor = sharing?.connectedUserRole === SharingRole.Editor
  // Both ways of opening a row end here, so the title goes along each time. A null title becomes
  // undefined, as OpenSnapshot expects.
  const open = (shouldFinalize: boolean) => onPress(id, title ?? undefined, shouldFinalize)
  // The generate button and the unread chip exclude each other: a draft gets the button even when
  // it is unread, and a finished report gets the chip until it is read. The id that the button
  // hands back is ignored in favour of the row's own.
  return (
    <View style={[CENTER_ROW, styles.row]}>
      <PerfbiSnapshotStatus
        isDense
        snapshotId={id}
        status={findSnapshotStatus(snapshot, dashboard, statusMap ?? {})}
        mode={dashboard?.mode}
        canEdit={isEditor}
      />
      <Touchable onPress={() => open(Boolean(isDraft) && isEditor)} style={styles.texts}>
        <Typography underline numberOfLines={1}>
          {title}
        </Typography>
        {dashboard && (
          <View style={[CENTER_ROW, styles.dashboard]}>
            <PerfbiDashboardTypeIcon type={dashboard.type} size={14} color={textColor} />
            <Typography sub numberOfLines={1} style={styles.texts}>
              {dashboard.label}
            </Typography>
          </View>
        )}
      </Touchable>
      {isDraft && (
        <PerfbiGenerateSnapshotButton
          isChip
          isAuto
          isDraft
          snapshotId={id}
          onNavigateToSnapshot={(_id, shouldFinalize) => open(shouldFinalize)}
        />
      )}
      {!isDraft && !read && (
        <Chip size="xs" color={primary} startIconName="eye-off">
          {translate('perfbi.snapshots.unread')}
        </Chip>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: THEME_SPACING_2 },
  row: { gap: THEME_SPACING_2 },
  texts: { flex: 1 },
  dashboard: { gap: THEME_SPACING },
})
