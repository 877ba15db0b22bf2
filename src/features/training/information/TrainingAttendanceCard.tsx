/*
 * Joins what the coach entered for the connected player with the player's own answer to the
 * invitation. The coach's entry comes from the training record, the answer from the convocation
 * map of the training store, so the two can differ and load at different times. This card does not
 * load the convocations itself; it reads what the store has. The answering part appears just for
 * trainings that invite their players.
 */
import { StyleSheet, View } from 'react-native'
import type { TrainingSession } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { ROW_FLOW } from '#/ui/theme/layout'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { getAttendanceId } from '../attendance/attendanceStatuses'
import { UserAttendance } from '../attendance/UserAttendance'
import { useTraining } from '../TrainingContext'
import { isEventInPast } from '../trainingTabs'
import { SessionPlayerStatus } from './SessionPlayerStatus'

/** What a player has to do with the training: his answer, and what his coach has entered. */
export const TrainingAttendanceCard = ({ training }: { training: TrainingSession }) => {
  const { connectedPlayerId } = useSdk()
  // The map is keyed by player id, and the loading flags are turned into booleans so that the
  // slice holds plain values.
  const { status, isLoading, isPending, onUpdatePlayerConvocationStatus } = useTraining(({ loadingMap, ...store }) => ({
    status: store.playerConvocationMap[connectedPlayerId ?? ''],
    isLoading: Boolean(loadingMap.onLazyGetConvocations),
    isPending: Boolean(loadingMap.onUpdatePlayerConvocationStatus),
    onUpdatePlayerConvocationStatus: store.onUpdatePlayerConvocationStatus,
  }))
  const now = usePresentMinute()
  const player = training.players?.find(({ playerId }) => playerId === connectedPlayerId)
  // Somebody who is not among the training's players, such as a coach, gets no card. The return
  // stands below the hooks because React needs them to run in the same order on each render.
  if (!player) return null
  return (
    <Card style={styles.card}>
      <Heading>{translateApp('convocation.participation')}</Heading>
      <View style={ROW_FLOW}>
        <Typography>{translateApp('convocation.coach_answer')}</Typography>
        <UserAttendance attendanceId={getAttendanceId(player.status)} />
      </View>
      {training.invitePlayers && (
        <SessionPlayerStatus
          isTrainingInPast={isEventInPast(training.date, now)}
          isLoadingConvocation={isLoading}
          isPendingConvocationChange={isPending}
          playerConvocationStatus={status}
          onUpdatePlayerConvocationStatus={onUpdatePlayerConvocationStatus}
        />
      )}
    </Card>
  )
}

const styles = StyleSheet.create({ card: { gap: VIEW_SPACING } })
