import type { GameContext, PlayerCompositionStatus } from '#/model/enums'

export const PubSubMessageType = {
  AssignationStatus: 'assignationStatus',
  ReceiveDiagnosticNotification: 'receiveDiagnosticNotification',
  CreateScoutingPlayers: 'createScoutingPlayers',
  CreateMedication: 'createMedication',
  UpdateShortlist: 'updateShortlist',
  UpdatePlayerNotes: 'updatePlayerNotes',
  UpdateGameEval: 'updateGameEval',
  RttEditor: 'rttEditor',
  GameEvent: 'gameEvent',
} as const
export type PubSubMessageType = (typeof PubSubMessageType)[keyof typeof PubSubMessageType]

// `object` stands for a record whose type its feature owns.
export type PubSubPayloads = {
  /** One field of a scouting assignment's status changed. */
  assignationStatus: { eventId: string; key: string; value: unknown }
  receiveDiagnosticNotification: null
  createScoutingPlayers: {
    /** The game for which the players were created. */
    genericEventId: string | null
    teamId: string
    newUsers: object[]
    status?: PlayerCompositionStatus | null
  }
  createMedication: object
  updateShortlist: { shortlistId: string; userId?: string }
  /** There is one more or one less about the player. */
  updatePlayerNotes: { userId: string }
  /** `eventId` is the game's id, `value` the evaluations by user id. */
  updateGameEval: { eventId: string; context: GameContext; value: Record<string, object> }
  rttEditor: { userId: string; date: string; categoryId: string; content: unknown; backgroundColor: string | null }
  gameEvent: { gameId: string; event: object }
}

type Listener<Type extends PubSubMessageType> = (payload: PubSubPayloads[Type]) => void
type Registration = { id: string; listener: Listener<never> }

const registrations = new Map<PubSubMessageType, Registration[]>()

/** Tells other screens at once that something happened. A listener has to be removed when its screen goes. */
export const PubSub = {
  addListener: <Type extends PubSubMessageType>(type: Type, id: string, listener: Listener<Type>) => {
    registrations.set(type, [...(registrations.get(type) ?? []), { id, listener }])
  },

  removeListener: (type: PubSubMessageType, id: string) => {
    const others = (registrations.get(type) ?? []).filter((registration) => registration.id !== id)
    if (others.length > 0) registrations.set(type, others)
    else registrations.delete(type)
  },

  removeAllListeners: () => registrations.clear(),

  /** A sender gives its own listener's id to be left out. Returns whether the message has any listener. */
  notify: <Type extends PubSubMessageType>(type: Type, payload: PubSubPayloads[Type], senderId?: string) => {
    const listeners = registrations.get(type)
    if (!listeners) return false
    for (const { id, listener } of listeners) {
      if (id !== senderId) (listener as Listener<Type>)(payload)
    }
    return true
  },
}
