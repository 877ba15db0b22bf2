/*
 * Renders the `physicalTest` drawing through SvgIcon, with the caller's props.
 */
import { physicalTest } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const PhysicalTestIcon = (props: DrawingProps) => <SvgIcon {...props} xml={physicalTest} />
