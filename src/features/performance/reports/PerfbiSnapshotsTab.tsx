import type { SnapshotEntity } from '#/club/performance/PerfbiSnapshotContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { PerfbiSnapshotsBase } from './PerfbiSnapshotsBase'

/** The tab of a screen with the reports about what it shows. */
export const PerfbiSnapshotsTab = ({ entity }: { entity: SnapshotEntity }) => (
  <ViewWrapper disabledPadding>
    <PerfbiSnapshotsBase entity={entity} />
  </ViewWrapper>
)
