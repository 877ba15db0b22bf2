/*
 * Renders the `perfbiDashboardComposite` drawing through SvgIcon, with the caller's props.
 */
import { perfbiDashboardComposite } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const PerfbiDashboardCompositeIcon = (props: DrawingProps) => (
  <SvgIcon {...props} xml={perfbiDashboardComposite} />
)
