/*
 * Lists the games of the open player and lets a scout be sent to one of them. The shared
 * navigation is spread in, and only the scout assignment is built here.
 */
import type { CareerGame } from '#/features/career/careerRecords'
import { PlayerGamesHistory } from '#/features/career/history/PlayerGamesHistory'
import { useGamesHistoryNavigation } from '#/features/career/history/useGamesHistoryNavigation'
import { Navigation } from '#/navigation/Navigation'
import { useScoutingPlayer } from './ScoutingPlayerContext'

export const ScoutingPlayerHistoryTab = () => {
  const { userId, player } = useScoutingPlayer((store) => ({ userId: store.userId, player: store.rawPlayer }))
  // The user id is known from the start, but the names are undefined until the player has loaded.
  const sendScout = ({ groupingId }: CareerGame, isReport: boolean) =>
    Navigation.onNavigate('ScoutingEventWizard', {
      selectedUserLight: { id: userId, firstName: player?.firstName, lastName: player?.lastName },
      // The wizard names the event itself.
      label: '',
      isReport,
      gameGroupingId: groupingId,
    })
  return (
    <PlayerGamesHistory userId={userId} {...useGamesHistoryNavigation()} onNavigateToScoutAssignation={sendScout} />
  )
}
