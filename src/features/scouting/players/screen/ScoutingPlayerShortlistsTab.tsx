/*
 * Shows the shortlists of the player on screen and opens a shortlist, or the screen to add the
 * player to one, through Navigation.
 */
import { Navigation } from '#/navigation/Navigation'
import { ScoutingPlayerShortlists } from '../../shortlists/ofPlayer/ScoutingPlayerShortlists'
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
