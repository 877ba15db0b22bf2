/*
 * Passes one fixed drawing to SvgIcon; the caller's props style it.
 */
import { addNote } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const AddNoteIcon = (props: DrawingProps) => <SvgIcon {...props} xml={addNote} />
