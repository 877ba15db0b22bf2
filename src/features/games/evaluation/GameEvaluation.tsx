/*
 * Connects the list of players to the wizard that evaluates them. A press puts the game's two
 * squads into the navigator's shared state, then opens the wizard route with just the user id, so
 * the wizard takes the squads from that state.
 */
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useGameV2 } from '../GameV2Context'
import { GameEvaluationContent } from './GameEvaluationContent'
import type { GameEvalWizardParams } from './wizard/evaluationValues'

/** The tab of a game in which staff evaluate the players. */
export const GameEvaluation = () => {
  const { gameId, game } = useGameV2((store) => ({ gameId: store.gameId, game: store.game }))
  const { onSetGameEvalWizardState } = useNavigatorContext()
  const review = (userId: string) => {
    // Before the game is loaded there are no squads to hand over, so a press does nothing.
    if (!game) return
    const params: GameEvalWizardParams = {
      gameId,
      context: game.context,
      homePlayers: game.teams.home?.players?.players ?? [],
      awayPlayers: game.teams.away?.players?.players ?? [],
    }
    onSetGameEvalWizardState(params)
    Navigation.onNavigate('GameEvaluationWizard', { userId })
  }
  return <GameEvaluationContent onReview={review} />
}
