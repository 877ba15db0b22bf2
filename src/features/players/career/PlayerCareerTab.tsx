/*
 * Shows the career of the player held by the context, and leads to the tab with his games.
 */
import { Navigation } from '#/navigation/Navigation'
import { usePlayer } from '../screen/PlayerContext'
import { PlayerCareer } from './PlayerCareer'

export const PlayerCareerTab = () => {
  const userId = usePlayer(({ player }) => player?.userId)
  return <PlayerCareer userId={userId} onNavigateToGames={() => Navigation.onJumpToTab('GamesHistory')} />
}
