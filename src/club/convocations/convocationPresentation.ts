/*
 * Maps convocation answers to what the screen shows, and the generic response names to player
 * statuses. The badge and the chip both rely on it, so they agree on colours.
 */
import type { InvitationStatus } from '#/club/events/eventRecords'
import { type GenericConvocationResponseStatus, PlayerConvocationStatus } from '#/model/enums'
import { kvColor } from '#/ui/theme/kvColor'

type Status = InvitationStatus | null | undefined

export const convocationIconAndColor = (status: Status, dense = false) => {
  switch (status) {
    case PlayerConvocationStatus.Confirmed:
      return { icon: dense ? 'check' : 'check-circle-outline', color: kvColor.green.main }
    case PlayerConvocationStatus.Denined:
      return { icon: dense ? 'close' : 'close-circle-outline', color: kvColor.red.main }
    // Pending, null and any other status share the grey envelope.
    default:
      return { icon: 'email-outline', color: kvColor.grey.main }
  }
}

const playerStatuses: Record<GenericConvocationResponseStatus, PlayerConvocationStatus> = {
  accepted: PlayerConvocationStatus.Confirmed,
  rejected: PlayerConvocationStatus.Denined,
  pending: PlayerConvocationStatus.Pending,
}

/**
 * The cast merely satisfies the compiler. A null or undefined status finds no entry and gives
 * null.
 */
export const genericToPlayerConvocationStatus = (genericStatus: string | null | undefined) =>
  playerStatuses[genericStatus as GenericConvocationResponseStatus] ?? null
