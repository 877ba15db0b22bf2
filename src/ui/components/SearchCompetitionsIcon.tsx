/*
 * Binds the competition search drawing to `SvgIcon`, passing other props on.
 */
import { searchCompetitions } from '#/ui/icons/drawings'
import { type DrawingProps, SvgIcon } from './SvgIcon'

export const SearchCompetitionsIcon = (props: DrawingProps) => <SvgIcon {...props} xml={searchCompetitions} />
