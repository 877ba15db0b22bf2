/*
 * Shows ScoutingTeamInformations without the wrapper's padding, as that view sets its own spacing.
 */
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingTeamInformations } from './ScoutingTeamInformations'

export const ScoutingTeamInformationsRoot = () => (
  <ViewWrapper disabledPadding>
    <ScoutingTeamInformations />
  </ViewWrapper>
)
