/*
 * Binds the scouting user drawing to `SvgIcon`, passing other props on.
 */
import { scoutingUser } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const ScoutingUserIcon = (props: DrawingProps) => <SvgIcon {...props} xml={scoutingUser} />
