/*
 * Shows the past games of the player held by the context, with the navigation callbacks from a
 * hook.
 */
import { usePlayer } from '../screen/PlayerContext'
import { PlayerGamesHistory } from './PlayerGamesHistory'
import { useGamesHistoryNavigation } from './useGamesHistoryNavigation'

export const PlayerGamesHistoryTab = () => {
  const userId = usePlayer(({ player }) => player?.userId)
  return <PlayerGamesHistory userId={userId} {...useGamesHistoryNavigation()} />
}
