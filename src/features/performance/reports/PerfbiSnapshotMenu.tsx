/*
 * Offers the actions for one report in a sheet: open it, mark it as unread, manage its sharing or
 * delete it. Sharing and deletion are hidden from users who don't own the report. The two actions
 * that call the server keep the sheet open while they run and close it on success; the others hand
 * over to the parent's navigation.
 */
import type { LightDashboard } from '#/club/performance/dashboardRecords'
import type { PerfbiSnapshot } from '#/club/performance/PerfbiSnapshotContext'
import type { OpenSnapshot } from '#/club/performance/PerfbiSnapshotItem'
import { translate } from '#/i18n/toolkit'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { askToDelete } from '#/ui/components/askToDelete'
import { SlideActions } from '#/ui/components/SlideActions'
import { kvColor } from '#/ui/theme/kvColor'

/**
 * The mode is that of the report's dashboard, and it may be absent.
 */
export type ManageSharing = (snapshotId: string, mode: string | null | undefined) => void

type Props = {
  snapshot?: PerfbiSnapshot
  dashboard?: LightDashboard
  isOpen: boolean
  onClose: () => void
  onNavigateToSnapshot: OpenSnapshot
  onNavigateToManageSharing: ManageSharing
  /** Both reject on failure. */
  onMarkSnapshotAsUnread: (snapshotId: string) => Promise<unknown>
  onDeleteSnapshot: (snapshotId: string) => Promise<unknown>
  /**
   * These flags show progress on the matching option, which stays visible because its press
   * doesn't close the sheet.
   */
  isLoadingUnread: boolean
  isLoadingDelete: boolean
}

/** What can be done with one report. */
export const PerfbiSnapshotMenu = ({ snapshot, dashboard, isOpen, onClose, ...props }: Props) => {
  const { connectedUserId } = useSdk()
  // The fallbacks let the menu render while no report is chosen.
  const { id = '', title, read, isDraft, sharing } = snapshot ?? {}
  // False without a report or an owner. It decides on two options below and on the draft flag
  // passed when the report is opened.
  const isOwner = Boolean(sharing?.owner) && sharing?.owner?.id === connectedUserId
  /** The sheet stays open when it fails. */
  const run = (action: (snapshotId: string) => Promise<unknown>) => action(id).then(onClose, noOp)
  const confirmDeletion = () =>
    askToDelete({
      title: translate('warning'),
      message: translate('perfbi.snapshots.delete_snapshot_confirmation'),
      // Runs after the user confirms. A rejection is swallowed by run, so a failed deletion leaves
      // the sheet open and throws nothing further.
      onDelete: () => run(props.onDeleteSnapshot),
    })
  return (
    <SlideActions
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      options={[
        {
          id: 'see',
          text: translate('see'),
          iconName: 'eye-outline',
          // A draft is announced as such to its owner alone; others open it as a normal report.
          action: () => props.onNavigateToSnapshot(id, title, isOwner && Boolean(isDraft)),
        },
        {
          id: 'markAsUnRead',
          text: translate('perfbi.snapshots.mark_as_unread'),
          iconName: 'eye-off',
          hidden: !read,
          disabledCloseOnPress: true,
          loading: props.isLoadingUnread,
          // Offered for a report that has been read. The sheet closes through run once the promise
          // resolves.
          action: () => run(props.onMarkSnapshotAsUnread),
        },
        {
          id: 'sharing',
          text: translate('sharing_editor.manage_sharing'),
          iconName: 'account-details-outline',
          hidden: !isOwner,
          action: () => props.onNavigateToManageSharing(id, dashboard?.mode),
        },
        {
          id: 'delete',
          text: translate('delete'),
          iconName: 'delete-outline',
          color: kvColor.red.main,
          hidden: !isOwner,
          disabledCloseOnPress: true,
          loading: props.isLoadingDelete,
          action: confirmDeletion,
        },
      ]}
    />
  )
}
