/*
 * Wraps the team's players in the common view, without its padding.
 */
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingTeamPlayers } from './ScoutingTeamPlayers'

export const ScoutingTeamPlayersRoot = () => (
  <ViewWrapper disabledPadding>
    <ScoutingTeamPlayers />
  </ViewWrapper>
)
