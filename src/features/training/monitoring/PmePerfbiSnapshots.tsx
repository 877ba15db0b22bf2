/*
 * Lists the snapshots of the event named in the route params, and offers to create one when the
 * store's event yields a main linked entity.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { usePmeSnapshotDashboardCreate } from './usePmeSnapshotDashboardCreate'

type TabParams = { Snapshots: { eventId: string } }

/** The tab of a monitoring event with the reports about it. */
export const PmePerfbiSnapshots = () => {
  const { eventId } = useRoute<RouteProp<TabParams, 'Snapshots'>>().params
  // These are {} until the store has its event, so the create handler stays falsy; the list needs
  // only the id from the route.
  const createParams = usePmeSnapshotDashboardCreate()
  const openWizard = useOpenSnapshotWizard()
  return (
    <PerfbiSnapshotsTab
      entity={{ id: eventId, type: DashboardSnapshotEntityType.PlayerMonitoringEvent }}
      onPressCreateSnapshot={createParams.mainLinkedEntity && openWizard && (() => openWizard(createParams))}
    />
  )
}
