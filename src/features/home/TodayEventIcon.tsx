/*
 * Draws the icon of today's events as a single path, built once when the module loads; size and
 * colour come from the props.
 */
import { type DrawingProps, SvgIcon } from '#/ui/components/SvgIcon'
import { draw } from '#/ui/icons/draw'

/** An open tray below three rays. */
const trayWithRays = draw(
  '20 20',
  'M9 1h2v4H9zM3.2 3.6l1.4-1.400 2.700 2.700-1.400 1.400zM12.7 4.9l2.7-2.7 1.4 1.4-2.7 2.7zM3.5 8h13L19 13v4q0 2-2 2H3q-2 0-2-2v-4zM4.7 10l-1.500 3H7q.5 2.500 3 2.500t3-2.500h3.800l-1.500-3zM3 15v2h14v-2h-2.600q-1.300 2.500-4.400 2.500T5.600 15z',
)

export const TodayEventIcon = (props: DrawingProps) => <SvgIcon {...props} xml={trayWithRays} />
