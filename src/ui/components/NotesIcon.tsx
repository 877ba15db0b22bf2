/*
 * Renders the `notes` drawing through SvgIcon, with the caller's props.
 */
import { notes } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const NotesIcon = (props: DrawingProps) => <SvgIcon {...props} xml={notes} />
