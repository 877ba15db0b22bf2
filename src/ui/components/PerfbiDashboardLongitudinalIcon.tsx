/*
 * Renders the `perfbiDashboardLongitudinal` drawing through SvgIcon, with the caller's props.
 */
import { perfbiDashboardLongitudinal } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const PerfbiDashboardLongitudinalIcon = (props: DrawingProps) => (
  <SvgIcon {...props} xml={perfbiDashboardLongitudinal} />
)
