/*
 * Renders the `perfbiDashboardSnapshot` drawing through SvgIcon, with the caller's props.
 */
import { perfbiDashboardSnapshot } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const PerfbiDashboardSnapshotIcon = (props: DrawingProps) => <SvgIcon {...props} xml={perfbiDashboardSnapshot} />
