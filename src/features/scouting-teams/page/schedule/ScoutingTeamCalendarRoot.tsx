/*
 * Hosts the schedule without the wrapper's padding, as the content sets its own.
 */
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingTeamCalendar } from './ScoutingTeamCalendar'

export const ScoutingTeamCalendarRoot = () => (
  <ViewWrapper disabledPadding>
    <ScoutingTeamCalendar />
  </ViewWrapper>
)
