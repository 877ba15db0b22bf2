/*
 * Shows the profile of the player under review and uses it as the button that opens a searchable
 * list. A choice changes the selected user in the wizard's store, so the form, which reads the
 * same store, follows.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePlayer } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import { Select } from '#/forms/Select'
import { translatePlayer, translatePlayerCompositionStatusWithPlaytime, translatePositionGroup } from '#/i18n/labels'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useGameEvaluationWizard } from './GameEvaluationWizardContext'

/** Shows the player who is reviewed; a press lists the others. */
export const PlayerSelectSlide = () => {
  const { players, selectedUserId, onSetSelectedUserId } = useGameEvaluationWizard((store) => ({
    players: store.players,
    selectedUserId: store.selectedUserId,
    onSetSelectedUserId: store.onSetSelectedUserId,
  }))
  // The id given by the route is taken as it is and may match nobody in the list; then no profile
  // is drawn.
  const selected = players.find((player) => getUserId(player) === selectedUserId)
  // Each option carries the user id as its value, the same id by which the store finds a player.
  // The list includes the one who is already selected.
  return (
    <Select
      enabledSearch
      value={selectedUserId}
      onChange={(userId: string) => onSetSelectedUserId(userId)}
      options={players.map(({ participant: { userInfo } }) => ({
        value: userInfo.id,
        label: translatePlayer(userInfo),
        icon: <UserAvatar userId={userInfo.id} name={userInfo.lastName} />,
      }))}
      renderSelect={(open) => selected && <SelectedUserProfile player={selected} onPress={open} />}
    />
  )
}

type ProfileProps = { player: GamePlayer; onPress: () => void }

/**
 * The position and the status each get a chip only if the player has them, so the last row can be
 * empty.
 */
const SelectedUserProfile = ({ player, onPress }: ProfileProps) => {
  // The play time affects the status label only as a yes or no: 600 seconds count as played, while
  // 0 and a missing value do not.
  const { participant, positionGroupId, status, computedPlayTime } = player
  const { userInfo } = participant
  return (
    <Touchable role="button" onPress={onPress} style={styles.profile}>
      <UserAvatar userId={userInfo.id} name={userInfo.lastName} avatarProps={{ size: 'lg' }} />
      <View style={styles.row}>
        <Typography underline style={styles.name}>
          {translatePlayer(userInfo)}
        </Typography>
        <Icon name="chevron-down" />
      </View>
      <View style={[styles.row, styles.wrapping]}>
        {positionGroupId ? <Chip size="xs">{translatePositionGroup(positionGroupId)}</Chip> : null}
        {status ? (
          <Chip size="xs">{translatePlayerCompositionStatusWithPlaytime(status, Boolean(computedPlayTime))}</Chip>
        ) : null}
      </View>
    </Touchable>
  )
}

/**
 * The name may shrink, so a long one leaves room for the chevron, and chips that do not fit side
 * by side wrap on to another line.
 */
const styles = StyleSheet.create({
  profile: { alignItems: 'center', gap: THEME_SPACING },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: THEME_SPACING },
  wrapping: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
})
