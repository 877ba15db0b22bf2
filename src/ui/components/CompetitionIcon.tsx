/*
 * Draws the `competition` picture, 18 in size unless told otherwise; only size and colour are
 * passed on.
 */
import { competition } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const CompetitionIcon = ({ size = 18, color }: DrawingProps) => (
  <SvgIcon size={size} color={color} xml={competition} />
)
