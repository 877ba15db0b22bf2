/*
 * Draws the `calendar` picture through `SvgIcon`, passing every prop on.
 */
import { calendar } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const CalendarIcon = (props: DrawingProps) => <SvgIcon {...props} xml={calendar} />
