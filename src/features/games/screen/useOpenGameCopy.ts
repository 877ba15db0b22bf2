import { useAskToLeave } from '#/forms/useAskToLeave'
import type { GameContext } from '#/model/enums'
import { noOp } from '#/session/PreferenceManager'
import { useGameV2 } from '../GameV2Context'

/** Opens the copy of the game that another context has. An unsaved lineup belongs to the present one. */
export const useOpenGameCopy = () => {
  const askToLeave = useAskToLeave()
  const { hasUnsavedLineup, onRefreshGame } = useGameV2((store) => ({
    hasUnsavedLineup: store.hasUnsavedLineup,
    onRefreshGame: store.onRefreshGame,
  }))
  return (context?: GameContext) => {
    const open = () => void onRefreshGame(context).catch(noOp)
    if (hasUnsavedLineup) askToLeave(open)
    else open()
  }
}
