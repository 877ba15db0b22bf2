/*
 * Renders the `perfbiDashboard` drawing through SvgIcon, with the caller's props.
 */
import { perfbiDashboard } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const PerfbiDashboardIcon = (props: DrawingProps) => <SvgIcon {...props} xml={perfbiDashboard} />
