/*
 * Shows the career of the open player; asking for the games jumps to the neighbouring History tab.
 */
import { PlayerCareer } from '#/features/career/PlayerCareer'
import { Navigation } from '#/navigation/Navigation'
import { useScoutingPlayer } from './ScoutingPlayerContext'

export const ScoutingPlayerCareerTab = () => {
  const userId = useScoutingPlayer((player) => player.userId)
  return <PlayerCareer userId={userId} onNavigateToGames={() => Navigation.onJumpToTab('History')} />
}
