import type { SnapshotEntity } from '#/club/performance/PerfbiSnapshotContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { PerfbiSnapshotsBase } from './PerfbiSnapshotsBase'

type Props = {
  entity: SnapshotEntity
  /** Absent where the user can't create any. */
  onPressCreateSnapshot?: (() => void) | null
}

/** The tab of a screen with the reports about what it shows. */
export const PerfbiSnapshotsTab = (props: Props) => (
  <ViewWrapper disabledPadding>
    <PerfbiSnapshotsBase {...props} />
  </ViewWrapper>
)
