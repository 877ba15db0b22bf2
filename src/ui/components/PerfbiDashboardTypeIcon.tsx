/*
 * Chooses the drawing for a dashboard type and passes the remaining props on to it.
 */
import { PerformanceDashboardType } from '#/model/enums'
import { PerfbiDashboardCompositeIcon } from './PerfbiDashboardCompositeIcon'
import { PerfbiDashboardLongitudinalIcon } from './PerfbiDashboardLongitudinalIcon'
import { PerfbiDashboardSnapshotIcon } from './PerfbiDashboardSnapshotIcon'
import type { DrawingProps } from './SvgIcon'

type Props = DrawingProps & { type?: string | null }

export const PerfbiDashboardTypeIcon = ({ type, ...props }: Props) => {
  switch (type) {
    case PerformanceDashboardType.Snapshot:
      return <PerfbiDashboardSnapshotIcon {...props} />
    case PerformanceDashboardType.Composite:
      return <PerfbiDashboardCompositeIcon {...props} />
    // The longitudinal icon doubles as the fallback, so a missing or unknown type looks the same
    // as a longitudinal one.
    default:
      return <PerfbiDashboardLongitudinalIcon {...props} />
  }
}
