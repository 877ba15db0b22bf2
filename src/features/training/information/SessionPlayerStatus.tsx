/*
 * Shows a player's answer to a training invitation, as two buttons while it can still be given and
 * as read-only text once the training is past. The component holds no state: the stored status
 * comes in as a prop, and a press hands the new status to the callback. The highlighted button
 * therefore changes when the parent passes the new status down, not at the press itself.
 */
import { StyleSheet, View } from 'react-native'
import { translate as translateApp } from '#/i18n/app'
import { AttendanceStatus, PlayerConvocationStatus } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Spinner } from '#/ui/components/Spinner'
import { Typography } from '#/ui/components/Typography'
import { ROW_FLOW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { UserAttendance } from '../attendance/UserAttendance'

export type SessionPlayerStatusProps = {
  isTrainingInPast: boolean
  isLoadingConvocation: boolean
  /** An answer is being sent. */
  isPendingConvocationChange: boolean
  playerConvocationStatus?: PlayerConvocationStatus
  onUpdatePlayerConvocationStatus: (status: PlayerConvocationStatus) => void
}

const { Pending, Confirmed, Denined } = PlayerConvocationStatus

const answers = [
  { status: Confirmed, label: 'convocation.present', iconName: 'calendar-check-outline' },
  { status: Denined, label: 'convocation.absent', iconName: 'calendar-remove-outline' },
]

/** Asks a player whether he comes; afterwards it tells what he had answered. */
export const SessionPlayerStatus = ({
  isTrainingInPast,
  isLoadingConvocation,
  isPendingConvocationChange,
  playerConvocationStatus,
  onUpdatePlayerConvocationStatus,
}: SessionPlayerStatusProps) => {
  // Loading is tested first, since until then a past training could show an answer that is not the
  // stored one.
  if (isLoadingConvocation) return <Spinner />
  if (isTrainingInPast) return <FormerAnswer status={playerConvocationStatus} />
  return (
    <View style={styles.answers}>
      {answers.map(({ status, label, iconName }) => {
        // The button of the given answer stays pressable but does nothing, so pressing Confirmed
        // twice sends it once. With a status of Pending neither button matches and both are
        // outlined.
        const isGiven = status === playerConvocationStatus
        return (
          <Button
            key={status}
            flex={1}
            borderRadius="full"
            variant={isGiven ? 'contained' : 'outlined'}
            startIconName={isPendingConvocationChange ? undefined : iconName}
            loading={isPendingConvocationChange}
            isSelected={isGiven}
            onPress={() => !isGiven && onUpdatePlayerConvocationStatus(status)}
          >
            {translateApp(label)}
          </Button>
        )
      })}
    </View>
  )
}

/**
 * Pending means that the player never answered, so it gets a sentence in place of an attendance. A
 * given answer is drawn with the attendance component by mapping it to an attendance status, for
 * example Confirmed to Present.
 */
const FormerAnswer = ({ status }: { status?: PlayerConvocationStatus }) =>
  status === Pending ? (
    <Typography>{translateApp('convocation.no_answer')}</Typography>
  ) : (
    <View style={ROW_FLOW}>
      <Typography>{translateApp('convocation.your_answer')}</Typography>
      <UserAttendance
        readonly
        attendanceId={status === Confirmed ? AttendanceStatus.Present : AttendanceStatus.UnjustifiedAbsence}
      />
    </View>
  )

const styles = StyleSheet.create({ answers: { flexDirection: 'row', gap: VIEW_SPACING } })
