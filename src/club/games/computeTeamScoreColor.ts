import { GameSide } from '#/model/enums'
import { kvColor } from '#/ui/theme/kvColor'

type Score = number | null | undefined

/** Green for the winner, red for the loser, as one side sees it. */
export const computeTeamScoreColor = (homeScore: Score, awayScore: Score, side?: GameSide | null): string => {
  if (typeof homeScore !== 'number' || typeof awayScore !== 'number' || !side || homeScore === awayScore)
    return kvColor.grey.main
  const winner = homeScore > awayScore ? GameSide.Home : GameSide.Away
  return side === winner ? kvColor.green.dark : kvColor.red.main
}
