import type { PlayerCompositionStatus } from '#/model/enums'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import type { AssignmentStatusKey } from './GameScoutAssignmentStatuses'

// A sender that listens too gives the id of its own listener, which is then left out. Each tells whether anybody listens.

/** Tells every copy of a scouting assignment that one of its statuses changed; null clears it. */
export const pubSubNotifyAssignationStatus = (
  eventId: string,
  key: AssignmentStatusKey,
  value: string | null,
  senderId?: string,
) => PubSub.notify(PubSubMessageType.AssignationStatus, { eventId, key, value }, senderId)

/** Tells of scouted players that were created for a team, outside any game. */
export const pubSubNotifyCreateTeamSCPlayers = (teamId: string, newUsers: object[], senderId?: string) =>
  PubSub.notify(PubSubMessageType.CreateScoutingPlayers, { genericEventId: null, teamId, newUsers }, senderId)

/** Hands scouted players that were created for a team of a game to that game. */
export const pubSubNotifyCreateGameSCPlayers = (
  genericEventId: string,
  teamId: string,
  newUsers: object[],
  status: PlayerCompositionStatus | null | undefined,
  senderId?: string,
) => PubSub.notify(PubSubMessageType.CreateScoutingPlayers, { genericEventId, teamId, newUsers, status }, senderId)
