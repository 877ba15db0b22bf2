/*
 * Shows a dialog with a field for a new medical comment above the earlier comments on one player.
 * The text, the list and the request states belong to the caller; the dialog displays them and
 * reports typing, creating, deleting and closing through callbacks. Two maps keyed by comment let
 * an entry in the history show its own deletion as running or failed while the others stay usable.
 * The delete button appears on the user's own comments and asks for confirmation first.
 */
import dayjs from 'dayjs'
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import type { UserComment } from '#/api/services/players'
import { Textarea } from '#/forms/Textarea'
import { translateUserName } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { useSdk } from '#/session/SdkContext'
import { AlertMessage } from '#/ui/components/AlertMessage'
import { askToDelete } from '#/ui/components/askToDelete'
import { Button } from '#/ui/components/Button'
import { Divider } from '#/ui/components/Divider'
import { Icon } from '#/ui/components/Icon'
import { IconButton } from '#/ui/components/IconButton'
import { Modal } from '#/ui/components/Modal'
import { Skeleton } from '#/ui/components/Skeleton'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'

type Deletions = {
  /** By comment id. */
  loadingDeleteMap: { readonly [commentId: string]: boolean | undefined }
  /**
   * Typed as unknown because only its presence counts: a truthy entry marks that comment's
   * deletion as failed, and the value itself is not shown.
   */
  errorDeleteMap: { readonly [commentId: string]: unknown }
  onDeleteComment: (commentId: string) => void
}

type Props = Deletions & {
  playerName: string
  comments: UserComment[]
  /**
   * While this is empty the create button is disabled. After a failed creation the caller has to
   * keep the text, so that the user can press again without retyping.
   */
  newComment: string
  /**
   * Swaps the history for a skeleton and leaves the field and the create button alone, so writing
   * can start before the old comments have arrived.
   */
  loadingComment: boolean
  loadingCreate: boolean
  errorCreate: boolean
  onHideComments: () => void
  /**
   * May deliver null although newComment has to be a string, so the caller must convert it.
   */
  onNewCommentChange: (text: string | null) => void
  /**
   * The button wraps this in a function of its own, which keeps the press event from arriving as
   * an argument.
   */
  onCreateComment: () => void
}

/** What medical staff have written about a player, and a field to write more. */
export const MedicalCommentsModal = ({ newComment, comments, ...props }: Props) => (
  <Modal
    isOpen
    onClose={props.onHideComments}
    title={translate('dashboard.player_status.medical_comments')}
    allowClickAwayDismiss
    avoidKeyboard
    style={styles.dialog}
  >
    <FeatureUpdater isPart featureId={AppFeature.Medical} cardProps={{ disabledBackground: true }}>
      <View style={styles.content}>
        <Typography bold>{props.playerName}</Typography>
        <Textarea
          label={translate('comment')}
          value={newComment}
          onChangeText={props.onNewCommentChange}
          disabled={props.loadingCreate}
        />
        {props.errorCreate && (
          <AlertMessage status="error">{translate('dashboard.player_status.error_create')}</AlertMessage>
        )}
        <Button
          borderRadius="full"
          disabled={!newComment}
          loading={props.loadingCreate}
          onPress={() => props.onCreateComment()}
        >
          {translate('dashboard.player_status.add_comment')}
        </Button>
        {props.loadingComment ? (
          <Skeleton height={75} width="100%" />
        ) : (
          comments.length > 0 && <History comments={comments} {...props} />
        )}
      </View>
    </FeatureUpdater>
  </Modal>
)

/**
 * Draws the comments in the order received, so any sorting has to happen before. The divider goes
 * in front of each comment but the first: three comments get two lines. The dialog spreads its
 * remaining props into this component, and as comments was taken out of them beforehand, the
 * spread cannot replace the list.
 */
const History = ({ comments, ...deletions }: Deletions & { comments: UserComment[] }) => (
  <View style={styles.content}>
    <Typography bold fontSize="lg" role="heading">
      {translate('dashboard.player_status.comments_history')}
    </Typography>
    {comments.map((comment, index) => (
      <Fragment key={comment.id}>
        {index > 0 && <Divider />}
        <Comment comment={comment} {...deletions} />
      </Fragment>
    ))}
  </View>
)

/**
 * Hands onAccept over without calling it, so nothing is deleted until askToDelete calls back.
 */
const confirmDeletion = (onAccept: () => void) =>
  askToDelete({ title: '', message: translate('dashboard.player_status.confirm_delete_comment'), onDelete: onAccept })

const Comment = ({ comment, ...deletions }: Deletions & { comment: UserComment }) => {
  // Compared with the comment's author below; on other people's comments the delete button is left
  // out altogether, not just disabled.
  const { connectedUserId } = useSdk()
  const { id, content, date, authorUserId, authorFirstName, authorLastName } = comment
  const author = translateUserName({ firstName: authorFirstName, lastName: authorLastName })
  // Does two jobs: its presence brings up the alert icon, and its value tints the delete button,
  // which stays there for another try. Undefined leaves the button in its default colour.
  const failedColor = deletions.errorDeleteMap[id] ? kvColor.red.main : undefined
  return (
    <View style={[CENTER_ROW, styles.comment]}>
      <View style={styles.texts}>
        <Typography>{content}</Typography>
        <Typography sub>{`${dayjs(date).format('LLL')} - ${author}`}</Typography>
      </View>
      {failedColor && <Icon name="alert-circle" color={failedColor} />}
      {authorUserId === connectedUserId && (
        <IconButton
          isSmall
          variant="ghost"
          iconName="delete-outline"
          accessibilityLabel={translate('delete')}
          color={failedColor}
          loading={Boolean(deletions.loadingDeleteMap[id])}
          onPress={() => confirmDeletion(() => deletions.onDeleteComment(id))}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  dialog: { width: 500 },
  content: { gap: VIEW_SPACING },
  comment: { gap: THEME_SPACING },
  texts: { flex: 1 },
})
