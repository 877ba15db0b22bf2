import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { AttendanceStatus } from '#/model/enums'

type Minutes = number | null | undefined

/** Who was there took part from beginning to end, unless something else was entered. */
export const getPlayerDefaultDuration = (player: TrainingPlayer, trainingDuration: Minutes): Minutes =>
  player.status?.status === AttendanceStatus.Present ? trainingDuration : 0

export const getPlayerDuration = (player: TrainingPlayer, trainingDuration: Minutes): Minutes =>
  typeof player.duration === 'number' && player.duration >= 0
    ? player.duration
    : getPlayerDefaultDuration(player, trainingDuration)
