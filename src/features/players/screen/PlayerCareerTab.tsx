/*
 * Ties the career view to the open player's user id and lets its way to the games jump to the
 * GamesHistory tab.
 */
import { PlayerCareer } from '#/features/career/PlayerCareer'
import { Navigation } from '#/navigation/Navigation'
import { usePlayer } from './PlayerContext'

export const PlayerCareerTab = () => {
  const userId = usePlayer(({ player }) => player?.userId)
  return <PlayerCareer userId={userId} onNavigateToGames={() => Navigation.onJumpToTab('GamesHistory')} />
}
