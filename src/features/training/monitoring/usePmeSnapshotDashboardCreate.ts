import { extractPmeLinkedEntities, type SnapshotCreateParams } from '#/club/performance/linkedEntities'
import { useSdk } from '#/session/SdkContext'
import { usePme } from './PmeContext'

/** What a report about the open event is attached to. */
export const usePmeSnapshotDashboardCreate = (): SnapshotCreateParams => {
  const { teamsMap } = useSdk()
  const event = usePme((store) => store.pmeEvent)
  return event ? extractPmeLinkedEntities(event, teamsMap) : {}
}
