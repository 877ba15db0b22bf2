import type { TrainingSession } from '#/club/training/trainingRecords'

/** The connected player recorded the session for himself. */
export const isOwnSession = (session: TrainingSession | null, connectedPlayerId: string | null): boolean =>
  Boolean(connectedPlayerId) && session?.players?.[0]?.playerId === connectedPlayerId
