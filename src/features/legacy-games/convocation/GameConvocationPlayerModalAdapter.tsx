/*
 * Binds the player dialog to the game's store. Confirming the dialog calls the store's update with
 * the closing callback as its third argument, so closing is left to that action, and a rejected
 * save is swallowed here.
 */
import { noOp } from '#/session/PreferenceManager'
import { useLegacyGame } from '../LegacyGameContext'
import { GameConvocationPlayerModal } from './GameConvocationPlayerModal'

type Props = {
  showPlayerModal: boolean
  sportId: string | null
  selectedPlayerId: string | null
  hidePositionGroup?: boolean
  onCloseModal: () => void
}

/** The dialog of a player outside any editor: it saves at once. */
export const GameConvocationPlayerModalAdapter = ({ showPlayerModal, selectedPlayerId, ...props }: Props) => {
  const { onUpdateLineupPlayer, ...game } = useLegacyGame((store) => ({
    captainId: store.captainId,
    lineupPlayersMap: store.lineupPlayersMap,
    isLoading: store.loading,
    onUpdateLineupPlayer: store.onUpdateLineupPlayer,
  }))
  // The store hook has run by now, so the order of hooks stays the same whether or not the dialog
  // shows.
  if (!showPlayerModal || !selectedPlayerId) return null
  return (
    <GameConvocationPlayerModal
      {...game}
      {...props}
      selectedPlayerId={selectedPlayerId}
      onUpdateLineupPlayer={(player, captainId) =>
        onUpdateLineupPlayer(player, captainId, props.onCloseModal).catch(noOp)
      }
    />
  )
}
