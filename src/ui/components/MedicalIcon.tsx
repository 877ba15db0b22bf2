/*
 * Renders the `medical` drawing through SvgIcon, with the caller's props.
 */
import { medical } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const MedicalIcon = (props: DrawingProps) => <SvgIcon {...props} xml={medical} />
