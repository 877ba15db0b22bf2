/*
 * Renders the `mediaCenter` drawing through SvgIcon, with the caller's props.
 */
import { mediaCenter } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const MediaCenterIcon = (props: DrawingProps) => <SvgIcon {...props} xml={mediaCenter} />
