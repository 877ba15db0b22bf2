/*
 * Joins three sources into one card per player: the players of the training, the squad's player
 * records and the comments. A training player carries a player id while comments are keyed by user
 * id, so the squad map is the bridge between them. Both requests start on mount, and their loading
 * and error flags are merged into one refresh indicator and one error view.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePlayers } from '#/club/players/PlayersContext'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { compareTexts } from '#/model/compareTexts'
import type { LinkedComment } from '#/model/linkedRecords'
import { noOp } from '#/session/PreferenceManager'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VirtualList } from '#/ui/components/VirtualList'
import { CENTER_ROW, FLEX1 } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useTraining } from '../TrainingContext'
import { translateName } from '../translateName'

/** The tab of a training with what was said about each player. */
export const TrainingComments = () => {
  const comments = useTraining(({ training, userCommentMap, loadingMap, errorMap, onLazyGetComments }) => ({
    players: training?.players,
    userCommentMap,
    isLoading: Boolean(loadingMap.onLazyGetComments),
    hasFailed: Boolean(errorMap.onLazyGetComments),
    onLazyGetComments,
  }))
  // Needed for the `userId` of each player, without which a comment can't be matched to its card.
  const squad = usePlayers(({ playersMap, loadingMap, errorMap, onLazyGetPlayers }) => ({
    playersMap,
    isLoading: Boolean(loadingMap.onLazyGetPlayers),
    hasFailed: Boolean(errorMap.onLazyGetPlayers),
    onLazyGetPlayers,
  }))
  const { onLazyGetComments } = comments
  const { onLazyGetPlayers } = squad
  // The two requests run side by side and neither waits for the other. The swallowed rejection
  // isn't lost to the user, because `hasFailed` reads the failure from the store's `errorMap`.
  useEffect(() => {
    onLazyGetComments()
    onLazyGetPlayers().catch(noOp)
  }, [onLazyGetComments, onLazyGetPlayers])

  // Passes `true` to both loaders, unlike the calls on mount and after an error.
  const refresh = () => {
    onLazyGetComments(true)
    onLazyGetPlayers(true).catch(noOp)
  }
  // Repeats just what failed: if the comments failed and the squad loaded, only
  // `onLazyGetComments` runs.
  const reloadFailed = () => {
    if (comments.hasFailed) onLazyGetComments()
    if (squad.hasFailed) onLazyGetPlayers().catch(noOp)
  }
  // Sorts a copy, because `sort` works in place and would otherwise reorder the array held by the
  // training store. While there is no training the list is empty.
  const players = [...(comments.players ?? [])].sort((one, other) => compareTexts(one.lastName, other.lastName))
  return (
    <ViewWrapper
      disabledPadding
      showError={comments.hasFailed || squad.hasFailed}
      errorProps={{ title: translateApp('error'), onReload: reloadFailed }}
    >
      <VirtualList
        data={players}
        keyExtractor={({ playerId }) => playerId}
        renderItem={({ item }) => (
          <PlayerItem
            player={item}
            userComment={comments.userCommentMap[squad.playersMap[item.playerId]?.userId ?? '']}
          />
        )}
        ListEmptyComponent={<EmptyComponent title={translateApp('no_players')} />}
        contentContainerStyle={styles.list}
        refreshing={comments.isLoading || squad.isLoading}
        onRefresh={refresh}
      />
    </ViewWrapper>
  )
}

type PlayerItemProps = { player: TrainingPlayer; userComment?: LinkedComment }

/**
 * A player without a comment still gets a card with avatar and name, so the list shows the whole
 * training and not just the commented players.
 */
const PlayerItem = ({ player, userComment }: PlayerItemProps) => (
  <Card style={styles.card}>
    <View style={[CENTER_ROW, styles.person]}>
      <UserAvatar playerId={player.playerId} name={player.lastName} />
      <Typography bold style={FLEX1}>
        {translateName(player)}
      </Typography>
    </View>
    {userComment?.content ? <Typography>{String(userComment.content)}</Typography> : null}
  </Card>
)

const styles = StyleSheet.create({
  list: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  card: { gap: VIEW_SPACING },
  person: { gap: VIEW_SPACING },
})
