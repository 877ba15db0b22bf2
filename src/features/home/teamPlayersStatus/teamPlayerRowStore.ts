import type { APIClient } from '#/api/APIClient'
import { createUserComment, deleteUserComment, type UserComment } from '#/api/services/players'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { CommentType, CommentVisibility, PlayerStatus } from '#/model/enums'
import { alert } from '#/platform/alert'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { TeamPlayersStatusViewProps } from './TeamPlayersStatusView'

export type TeamPlayerRowState = {
  /** The dialog with the medical comments. */
  showComments: boolean
  newComment: string
}

export type TeamPlayerRowProps = Pick<
  TeamPlayersStatusViewProps,
  'onGetUserComment' | 'onAddComment' | 'onRemoveComment' | 'canManagePlayerStatus'
> & { dao: APIClient; accountSubscriptionId: string | null; player: TeamSeasonPlayer }

export type TeamPlayerRowActions = {
  onShowComments: () => void
  onHideComments: () => void
  onNewCommentChange: (text: string | null) => void
  onCreateComment: () => UserComment
  onDeleteComment: (commentId: string) => void
}

/** The answer may have been slow, and another player be in mind by now. */
const askForComment = (player: TeamSeasonPlayer, onAccept: () => void) =>
  alert(
    translatePlayer(player),
    translate('dashboard.player_status.ask_add_comment'),
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('yes'), onPress: onAccept },
    ],
    { cancelable: true },
  )

export const actionsTeamPlayerRow: StoreConfig<TeamPlayerRowState, TeamPlayerRowProps, TeamPlayerRowActions> = {
  name: 'TeamPlayerRow',
  isErrorManaged: true,
  getInitialState: () => ({ showComments: false, newComment: '' }),
  onPropsChange: {
    getDeps: ({ player }) => [player.status],
    sideEffects: ({ p: { player, canManagePlayerStatus }, a }) => {
      if (canManagePlayerStatus && player.status === PlayerStatus.ToCheck) askForComment(player, a.onShowComments)
    },
  },
  actions: {
    onShowComments: {
      effects: () => ({ showComments: true }),
      sideEffects: ({ p }) => p.onGetUserComment(p.player.userId, true),
    },
    onHideComments: () => ({ showComments: false }),
    onNewCommentChange: ({ args: [text] }) => ({ newComment: text ?? '' }),

    onCreateComment: {
      getPromise: async ({ s, p }) => {
        const comment = await createUserComment(p.dao, p.accountSubscriptionId, p.player.userId, {
          content: s.newComment,
          tagIds: [CommentType.MEDICAL],
          visibility: CommentVisibility.Publ,
        })
        // In any case: a new status may have moved the player to another card.
        p.onAddComment(p.player.userId, comment)
        return comment
      },
      effects: () => ({ newComment: '', showComments: false }),
    },

    onDeleteComment: {
      conflictPolicy: ConflictPolicy.PARALLEL,
      getPromiseId: (commentId) => commentId,
      getPromise: async ({ p, args: [commentId] }) => {
        await deleteUserComment(p.dao, p.accountSubscriptionId, p.player.userId, commentId)
        p.onRemoveComment(p.player.userId, commentId)
      },
    },
  },
}
