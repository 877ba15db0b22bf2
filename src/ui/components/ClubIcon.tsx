/*
 * Draws the `club` picture through `SvgIcon`, passing every prop on.
 */
import { club } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const ClubIcon = (props: DrawingProps) => <SvgIcon {...props} xml={club} />
