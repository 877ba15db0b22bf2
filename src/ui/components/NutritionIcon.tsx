/*
 * Renders the `nutrition` drawing through SvgIcon, with the caller's props.
 */
import { nutrition } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const NutritionIcon = (props: DrawingProps) => <SvgIcon {...props} xml={nutrition} />
