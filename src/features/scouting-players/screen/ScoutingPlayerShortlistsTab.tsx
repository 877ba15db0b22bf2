/*
 * Shows the shortlists that hold the open player. One handler opens a chosen shortlist, the other
 * starts adding this player to one, so it passes the user id.
 */
import { ScoutingPlayerShortlists } from '#/features/shortlists/ofPlayer/ScoutingPlayerShortlists'
import { Navigation } from '#/navigation/Navigation'
import { useScoutingPlayer } from './ScoutingPlayerContext'

export const ScoutingPlayerShortlistsTab = () => {
  const userId = useScoutingPlayer((player) => player.userId)
  return (
    <ScoutingPlayerShortlists
      userId={userId}
      onNavigateToShortlist={(shortlistId) => Navigation.onNavigate('ScoutingShortlist', { shortlistId })}
      onNavigateToAddToShortlist={() => Navigation.onNavigate('ScoutingAddPlayerToShortlist', { userId })}
    />
  )
}
