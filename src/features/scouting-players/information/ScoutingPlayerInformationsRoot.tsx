/*
 * Hands the player from the screen's store to the view, and draws nothing until there is one.
 */
import { useScoutingPlayer } from '../screen/ScoutingPlayerContext'
import { ScoutingPlayerView } from './ScoutingPlayerView'

export const ScoutingPlayerInformationsRoot = () => {
  const player = useScoutingPlayer((store) => store.rawPlayer)
  return player && <ScoutingPlayerView player={player} />
}
