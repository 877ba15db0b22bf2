/*
 * Wraps the team's ranking in the common view, without its padding.
 */
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { ScoutingTeamRanking } from './ScoutingTeamRanking'

export const ScoutingTeamRankingRoot = () => (
  <ViewWrapper disabledPadding>
    <ScoutingTeamRanking />
  </ViewWrapper>
)
