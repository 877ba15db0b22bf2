/*
 * Shows the games history of the open player, adding whatever props useGamesHistoryNavigation
 * returns to the user id from the player store.
 */
import { PlayerGamesHistory } from '#/features/career/history/PlayerGamesHistory'
import { useGamesHistoryNavigation } from '#/features/career/history/useGamesHistoryNavigation'
import { usePlayer } from './PlayerContext'

export const PlayerGamesHistoryTab = () => {
  const userId = usePlayer(({ player }) => player?.userId)
  return <PlayerGamesHistory userId={userId} {...useGamesHistoryNavigation()} />
}
