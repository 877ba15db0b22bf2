/*
 * Shows in one sheet who a report is shared with and which entities it is linked to. Each part
 * appears if the report has data for it. Following either one calls the parent's navigation and
 * then closes the sheet.
 */
import { StyleSheet, View } from 'react-native'
import type { LightDashboard } from '#/club/performance/dashboardRecords'
import type { PerfbiSnapshot, SnapshotEntity, SnapshotLink } from '#/club/performance/PerfbiSnapshotContext'
import { ScoutingSharingMembers } from '#/club/sharing/ScoutingSharingMembers'
import { translate } from '#/i18n/toolkit'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { PerfbiSnapshotEntities } from './PerfbiSnapshotEntities'
import type { ManageSharing } from './PerfbiSnapshotMenu'

type Props = {
  isOpen: boolean
  onClose: () => void
  snapshot?: PerfbiSnapshot
  dashboard?: LightDashboard
  /**
   * Passed on to the list of links, where the row that leads to this entity can't be pressed.
   */
  currentEntity?: SnapshotEntity | null
  onPressEntityLinked: (link: SnapshotLink) => void
  onNavigateToManageSharing: ManageSharing
}

/** Who may read a report, and what it is about. */
export const PerfbiSnapshotSlideLinksSharing = ({ isOpen, onClose, snapshot, dashboard, ...props }: Props) => {
  // Without a report nothing is rendered, even if isOpen is true.
  if (!snapshot) return null
  const { id, title, sharing, links } = snapshot
  return (
    <Slide isOpen={isOpen} onClose={onClose} title={title}>
      <View style={styles.content}>
        {sharing && (
          <ScoutingSharingMembers
            sharing={sharing}
            onNavigateToManageSharing={() => {
              // The dashboard's mode goes along so that the receiver can choose the kind of
              // sharing editor.
              props.onNavigateToManageSharing(id, dashboard?.mode)
              onClose()
            }}
          />
        )}
        {links?.length ? (
          <View>
            <Typography bold>{translate('perfbi.snapshots.linked_entities')}</Typography>
            <PerfbiSnapshotEntities
              links={links}
              currentEntity={props.currentEntity}
              onPressEntity={(link) => {
                // The link received here is the target computed by the list, not necessarily the
                // one whose row was pressed.
                props.onPressEntityLinked(link)
                onClose()
              }}
            />
          </View>
        ) : null}
      </View>
    </Slide>
  )
}

const styles = StyleSheet.create({ content: { gap: 12 } })
