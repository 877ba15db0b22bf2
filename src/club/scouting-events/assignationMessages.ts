import type { AssignationData } from '#/club/events/eventRecords'
import type { PlayerCompositionStatus } from '#/model/enums'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'

// A sender that listens too gives the id of its own listener, which is then left out. Each tells whether anybody listens.

/** Tells every copy of a scouting assignment that one of its statuses changed; null clears it. */
export const pubSubNotifyAssignationStatus = (
  eventId: string,
  key: Exclude<keyof AssignationData, 'reportType'>,
  value: string | null,
  senderId?: string,
) => PubSub.notify(PubSubMessageType.AssignationStatus, { eventId, key, value }, senderId)

/** Hands scouted players that were created for a team of a game to that game. */
export const pubSubNotifyCreateGameSCPlayers = (
  genericEventId: string,
  teamId: string,
  newUsers: object[],
  status: PlayerCompositionStatus | null | undefined,
  senderId?: string,
) => PubSub.notify(PubSubMessageType.CreateScoutingPlayers, { genericEventId, teamId, newUsers, status }, senderId)

/** The same for players of a team without a game. */
export const pubSubNotifyCreateTeamSCPlayers = (teamId: string, newUsers: object[], senderId?: string) =>
  PubSub.notify(PubSubMessageType.CreateScoutingPlayers, { genericEventId: null, teamId, newUsers }, senderId)
