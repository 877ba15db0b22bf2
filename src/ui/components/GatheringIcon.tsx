/*
 * Draws the `gathering` picture through `SvgIcon`, passing every prop on.
 */
import { gathering } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const GatheringIcon = (props: DrawingProps) => <SvgIcon {...props} xml={gathering} />
