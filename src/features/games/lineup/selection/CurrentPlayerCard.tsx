/*
 * Shows the player who holds the selected spot or status, with a button that takes them out of it.
 * The position's status decides what leaving means: a starter is handed to onAssignPlayer with a
 * changed position, anyone else goes to onRemovePlayer by user id. The card keeps no state and
 * leaves the change to these callbacks.
 */
import { StyleSheet, View } from 'react-native'
import type { GamePlayer } from '#/club/games/gameRecords'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { translatePlayer, translateSportPosition } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { PlayerCompositionStatus } from '#/model/enums'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CandidateAvatar } from './CandidateAvatar'
import type { LineupCandidate } from './lineupCandidates'

type Props = {
  player: GamePlayer
  position: PositionPressInfo
  sportId?: string | null
  onAssignPlayer: (player: GamePlayer, position: PositionPressInfo) => void
  onRemovePlayer: (userId: string) => void
}

/** Who holds the spot now, and can leave it. */
export const CurrentPlayerCard = ({ player, position, sportId, onAssignPlayer, onRemovePlayer }: Props) => {
  const { userInfo } = player.participant
  // A candidate may carry a nickName of its own, which stands in when the user info has an empty
  // or missing nickname.
  const { nickName } = player as LineupCandidate
  const isStarter = position.status === PlayerCompositionStatus.Starter
  // A starter stays in the game as convened. Both position ids are cleared along with the status,
  // or the player would be convened yet still tied to the spot. For example, a starter at position
  // "1" is passed on with positionId null and positionGroupId null.
  const leave = () => {
    if (!isStarter) return onRemovePlayer(userInfo.id)
    onAssignPlayer(player, {
      ...position,
      positionId: null,
      positionGroupId: null,
      status: PlayerCompositionStatus.Convened,
    })
  }
  return (
    <Card style={styles.card}>
      <Typography bold role="heading">
        {translate('game.player_at_this_spot')}
      </Typography>
      <View style={styles.row}>
        <CandidateAvatar player={player} />
        <View style={styles.texts}>
          <Typography>{translatePlayer({ ...userInfo, nickname: userInfo.nickname || nickName }, true)}</Typography>
          {isStarter && (
            <Typography sub>
              {translateSportPosition(sportId, position.positionId, position.positionGroupId)}
            </Typography>
          )}
        </View>
        <IconButton
          size="sm"
          variant="ghost"
          iconName={isStarter ? 'close' : 'delete-outline'}
          accessibilityLabel={translate('remove')}
          onPress={leave}
        />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: VIEW_SPACING },
  row: { flexDirection: 'row', alignItems: 'center', gap: VIEW_SPACING },
  texts: { flex: 1 },
})
