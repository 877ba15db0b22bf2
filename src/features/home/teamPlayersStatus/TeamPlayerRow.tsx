/*
 * Picks one player's share out of the maps that the whole widget holds and passes it to the row
 * view. Comments are found by userId but minutes by playerId, so the two ids must not be swapped.
 * The row also runs a local store of its own on the player and the comment callback.
 */
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { useLocalStore } from '#/store/useLocalStore'
import type { DashboardFormType } from './playerStatusCards'
import { TeamPlayerRowView } from './TeamPlayerRowView'
import type { TeamPlayersStatusViewProps } from './TeamPlayersStatusView'
import { actionsTeamPlayerRow } from './teamPlayerRowStore'

type Props = { player: TeamSeasonPlayer; cardId: DashboardFormType; widget: TeamPlayersStatusViewProps }

export const TeamPlayerRow = ({ player, cardId, widget }: Props) => {
  const { userId, playerId } = player
  // Stays undefined without the right to manage statuses, and the view then leaves out the comment
  // button.
  const onShowComments = widget.canManagePlayerStatus ? () => widget.onShowComments(userId) : undefined
  useLocalStore(actionsTeamPlayerRow, { player, onShowComments })
  // The first comment is taken as the last one written, so commentsMap has to hold the newest
  // first.
  return (
    <TeamPlayerRowView
      player={player}
      cardId={cardId}
      teamId={widget.filters.activeTeamId}
      playtime={widget.playerPlaytimeMap?.[playerId]}
      lastComment={widget.commentsMap[userId]?.[0]?.content}
      loadingComment={Boolean(widget.commentsLoadingMap[userId])}
      onShowComments={onShowComments}
      onPressPlayer={widget.onPressPlayer}
    />
  )
}
