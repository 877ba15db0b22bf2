import { type RouteProp, useRoute } from '@react-navigation/native'
import { extractPmeLinkedEntities } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { usePme } from './PmeContext'

type TabParams = { Snapshots: { eventId: string } }

/** The tab of a monitoring event with the reports about it. */
export const PmePerfbiSnapshots = () => {
  const { eventId } = useRoute<RouteProp<TabParams, 'Snapshots'>>().params
  const { teamsMap } = useSdk()
  const event = usePme((store) => store.pmeEvent)
  const openWizard = useOpenSnapshotWizard()
  return (
    <PerfbiSnapshotsTab
      entity={{ id: eventId, type: DashboardSnapshotEntityType.PlayerMonitoringEvent }}
      onPressCreateSnapshot={event && openWizard && (() => openWizard(extractPmeLinkedEntities(event, teamsMap)))}
    />
  )
}
