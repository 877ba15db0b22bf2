/*
 * Renders one row of the list of players: avatar and name for everybody, attendance and minutes
 * for coaches. The row computes the minutes itself from the player and the training, while the
 * answer to the convocation comes from the parent. Pressing the row hands the player to
 * onShowModal, and the row keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native'
import { PlayerConvocationBadge } from '#/club/convocations/PlayerConvocationBadge'
import type { TrainingPlayer, TrainingSession } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { PlayerConvocationStatus } from '#/model/enums'
import { shouldRenderNumber } from '#/model/linkedRecords'
import { Spinner } from '#/ui/components/Spinner'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { getAttendanceId } from './attendanceStatuses'
import { PlayerRank } from './PlayerRank'
import { getPlayerDuration } from './playerDuration'
import { UserAttendance } from './UserAttendance'

type Props = {
  player: TrainingPlayer
  training: TrainingSession
  /**
   * Undefined for a player without an entry in the parent's map, and then shown as pending.
   */
  convocationStatus?: PlayerConvocationStatus
  isLoadingConvocation: boolean
  isCoach: boolean
  onShowModal: (player: TrainingPlayer) => void
}

/** A player's answer, attendance, time and rating. */
export const PlayerItem = ({
  player,
  training,
  convocationStatus = PlayerConvocationStatus.Pending,
  isLoadingConvocation,
  isCoach,
  onShowModal,
}: Props) => {
  // The player's own minutes win over the training's. With a training of 90 minutes, somebody
  // present without an entry gets 90, and somebody without a status gets 0.
  const duration = getPlayerDuration(player, training.duration)
  // A spinner stands in during loading, because the default of pending would otherwise look like a
  // real answer. The avatar takes the badge only if the training invites its players.
  const badge = isLoadingConvocation ? (
    <Spinner size={badgeSize} />
  ) : (
    <PlayerConvocationBadge status={convocationStatus} />
  )
  // The attendance inside is readonly, so that it is edited through the form which the row opens.
  return (
    <Touchable disabled={!isCoach} onPress={() => onShowModal(player)} style={[CENTER_ROW, styles.row]}>
      <View style={[CENTER_ROW, styles.person]}>
        <UserAvatar
          playerId={player.playerId}
          name={player.lastName}
          badge={training.invitePlayers ? badge : undefined}
          badgeSize={badgeSize}
        />
        <PlayerRank player={player} rank={player.rating} isCoach />
      </View>
      {isCoach && (
        <View style={[CENTER_ROW, styles.figures]}>
          <UserAttendance readonly isSmall attendanceId={getAttendanceId(player.status)} />
          {shouldRenderNumber(duration) && <Typography>{translateApp('x_minute', { x: duration })}</Typography>}
        </View>
      )}
    </Touchable>
  )
}

/**
 * Declared below the component that uses it, which works because it is read on rendering, when the
 * module has been evaluated.
 */
const badgeSize = 15

const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', gap: VIEW_SPACING, padding: VIEW_SPACING },
  person: { flex: 2, gap: VIEW_SPACING },
  figures: { flex: 1, justifyContent: 'flex-end', gap: VIEW_SPACING },
})
