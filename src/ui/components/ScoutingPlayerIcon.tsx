/*
 * Binds the scouting player drawing to `SvgIcon`, passing other props on.
 */
import { scoutingPlayer } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const ScoutingPlayerIcon = (props: DrawingProps) => <SvgIcon {...props} xml={scoutingPlayer} />
