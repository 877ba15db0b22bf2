/*
 * Binds the scouting ball drawing to `SvgIcon`, passing other props on.
 */
import { scoutingBall } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const ScoutingBallIcon = (props: DrawingProps) => <SvgIcon {...props} xml={scoutingBall} />
