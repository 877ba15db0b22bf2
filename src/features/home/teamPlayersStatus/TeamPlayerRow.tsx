import type { UserComment } from '#/api/services/players'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MedicalCommentsModal } from './MedicalCommentsModal'
import type { DashboardFormType } from './playerStatusCards'
import { TeamPlayerRowView } from './TeamPlayerRowView'
import type { TeamPlayersStatusViewProps } from './TeamPlayersStatusView'
import { actionsTeamPlayerRow } from './teamPlayerRowStore'

type Props = { player: TeamSeasonPlayer; cardId: DashboardFormType; widget: TeamPlayersStatusViewProps }

const noComments: UserComment[] = []

export const TeamPlayerRow = ({ player, cardId, widget }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { canManagePlayerStatus, onGetUserComment, onAddComment, onRemoveComment } = widget
  const { state, actions, loadingMap, errorMap, ...maps } = useLocalStore(actionsTeamPlayerRow, {
    dao,
    accountSubscriptionId,
    player,
    canManagePlayerStatus,
    onGetUserComment,
    onAddComment,
    onRemoveComment,
  })
  const comments = widget.commentsMap[player.userId] ?? noComments
  const loadingComment = Boolean(widget.commentsLoadingMap[player.userId])
  return (
    <>
      <TeamPlayerRowView
        player={player}
        cardId={cardId}
        teamId={widget.filters.activeTeamId}
        playtime={widget.playerPlaytimeMap?.[player.playerId]}
        lastComment={comments[0]?.content}
        loadingComment={loadingComment}
        onShowComments={canManagePlayerStatus ? actions.onShowComments : undefined}
        onPressPlayer={widget.onPressPlayer}
      />
      <MedicalCommentsModal
        {...state}
        {...actions}
        playerName={translatePlayer(player)}
        comments={comments}
        loadingComment={loadingComment}
        loadingCreate={Boolean(loadingMap.onCreateComment)}
        errorCreate={Boolean(errorMap.onCreateComment)}
        loadingDeleteMap={maps.loadingParallelMap.onDeleteComment}
        errorDeleteMap={maps.errorParallelMap.onDeleteComment}
      />
    </>
  )
}
