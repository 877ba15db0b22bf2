import type { GameEventUserMap, GenericEventAction, SportGameDescriptor } from '#/club/games/gameEventRecords'
import type { GameStatisticMap, GameV2 } from '#/club/games/gameRecords'

export const TukTukType = {
  Sandbox: 'sandbox',
  GameStats: 'game-stats',
  GameEvent: 'game-event',
} as const
export type TukTukType = (typeof TukTukType)[keyof typeof TukTukType]

export type TukTukRequests = {
  sandbox: { payload: unknown; answer: unknown }
  /** Of the game with that grouping id. The payload forces a new load. */
  'game-stats': { payload: boolean | undefined; answer: { stats: GameStatisticMap; game: GameV2 | null } }
  /** Of the game with that generic event id. */
  'game-event': {
    payload: undefined
    answer: {
      game: GameV2 | null
      descriptor: SportGameDescriptor | null
      eventActions?: GenericEventAction[]
      eventUsers?: GameEventUserMap
    }
  }
}
type Payload<Type extends TukTukType> = TukTukRequests[Type]['payload']
type Answer<Type extends TukTukType> = TukTukRequests[Type]['answer']
type Handler<Type extends TukTukType> = (payload: Payload<Type>) => Answer<Type> | Promise<Answer<Type>>

type Id = string | null | undefined
type Registration = { entityId: string; uid: string; handler: (payload: unknown) => unknown }

/** Lets a screen ask the screen below it for data that is loaded there already. */
export class TukTuk {
  /** A type without registrations has no entry. */
  handlers = new Map<TukTukType, Registration[]>()

  private getRegistrations(type: TukTukType) {
    const registrations = this.handlers.get(type)
    if (!registrations) throw new Error(`No handler registered for event "${type}"`)
    return registrations
  }

  /** Rejects when nobody can answer. */
  async request<Type extends TukTukType>(
    type: Type,
    entityId: Id,
    payload?: Payload<Type>,
    uid?: string,
  ): Promise<Answer<Type>> {
    const found = this.getRegistrations(type).find(
      (registration) => registration.entityId === entityId && (!uid || registration.uid === uid),
    )
    if (!found) throw new Error(`No handler registered for event "${type}" with id "${entityId}"`)
    return found.handler(payload) as Answer<Type>
  }

  async requestAll<Type extends TukTukType>(
    type: Type,
    entityId: Id,
    payload?: Payload<Type>,
  ): Promise<Answer<Type>[]> {
    const found = this.getRegistrations(type).filter((registration) => registration.entityId === entityId)
    return Promise.all(found.map(({ handler }) => handler(payload) as Answer<Type>))
  }

  /** An entity has one handler for each type: a later one takes its place under the first one's `uid`. */
  register<Type extends TukTukType>(type: Type, entityId: Id, uid: Id, handler: Handler<Type>) {
    if (!uid || !entityId) return
    const registrations = this.handlers.get(type) ?? []
    const known = registrations.find((registration) => registration.entityId === entityId)
    const next = { entityId, uid: known?.uid ?? uid, handler: handler as Registration['handler'] }
    this.handlers.set(
      type,
      known
        ? registrations.map((registration) => (registration === known ? next : registration))
        : [...registrations, next],
    )
  }

  /** Removes the first registration of each type that carries the `uid`. */
  unregister(uid: Id) {
    if (!uid) return
    for (const [type, registrations] of this.handlers) {
      const removed = registrations.findIndex((registration) => registration.uid === uid)
      const others = registrations.filter((_, index) => index !== removed)
      if (others.length > 0) this.handlers.set(type, others)
      else this.handlers.delete(type)
    }
  }
}

export const tuktuk = new TukTuk()

export default tuktuk
