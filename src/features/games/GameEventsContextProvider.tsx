/*
 * Runs the events store for the game that `useGameV2` provides and shares it through
 * `GameEventsContext`. Game, sport descriptor and `onRefreshPeriods` flow in from the surrounding
 * contexts, so it has to be mounted inside the game provider. Its effects retry a lost score,
 * register the current events with `tuktuk`, and take over events that other screens announce over
 * PubSub.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { FailedToFetch, getError } from '#/api/errors'
import { guid } from '#/api/guid'
import { useAccount } from '#/club/account/AccountContext'
import type { GenericEventAction } from '#/club/games/gameEventRecords'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { GameEventsContext } from './GameEventsContext'
import { useGameV2 } from './GameV2Context'
import { configGameEvents } from './gameEventsStore'
import { TukTukType, tuktuk } from './tuktuk'

type Props = { accountSubscriptionId?: string | null; children: ReactNode }

/**
 * In milliseconds.
 */
const scoreRetryDelay = 5000

export const GameEventsContextProvider = ({ children, ...inputs }: Props) => {
  const { dao, ...account } = useSdk()
  // Only a `FailedToFetch` counts as outdated. Any other error of `onRefreshPeriods` leaves the
  // flag false and starts no retry.
  const { game, onRefreshPeriods, isScoreOutdated } = useGameV2(({ game, onRefreshPeriods, errorMap }) => ({
    game,
    onRefreshPeriods,
    isScoreOutdated: getError(errorMap.onRefreshPeriods) instanceof FailedToFetch,
  }))
  const descriptor = useAccount(({ sportGameDescriptor }) => sportGameDescriptor)
  // `guid` is passed uncalled, as an initializer, so it runs at mount only. The one id serves both
  // the `tuktuk` registration and the PubSub listener.
  const [uid] = useState(guid)
  const gameGenericId = game?.eventId

  const { state, actions, ...maps } = useLocalStore(configGameEvents, {
    dao,
    accountSubscriptionId: inputs.accountSubscriptionId || account.accountSubscriptionId,
    gameGenericId,
    game,
    onRefreshPeriods,
    sportGameDescriptor: descriptor,
  })

  // A goal is listed, but the answer with its score was lost: each loss leads to another try.
  useEffect(() => {
    // The effect reruns only when a dependency changes. A further try therefore needs the flag to
    // drop and rise again, or a new `onRefreshPeriods`.
    if (!isScoreOutdated) return
    const timer = setTimeout(onRefreshPeriods, scoreRetryDelay)
    // Cancels the waiting try when the flag clears or the screen closes within the five seconds.
    return () => clearTimeout(timer)
  }, [isScoreOutdated, onRefreshPeriods])

  const { eventActions, eventUsers } = state
  useEffect(() => {
    // The callback closes over the values of this render, which is why each of them is a
    // dependency: a change unregisters the old callback and registers one that returns the new
    // data.
    tuktuk.register(TukTukType.GameEvent, gameGenericId, uid, () => ({ game, descriptor, eventActions, eventUsers }))
    return () => tuktuk.unregister(uid)
  }, [gameGenericId, uid, game, descriptor, eventActions, eventUsers])

  const { onAddOrUpdateEvent } = actions
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.GameEvent, uid, ({ gameId, event }) => {
      // Messages about other games reach this listener too. `gameId` is compared with the game's
      // `eventId`, not its grouping id, and until the game has loaded a message that carries an id
      // matches nothing.
      if (gameId === gameGenericId) onAddOrUpdateEvent(event as GenericEventAction)
    })
    return () => PubSub.removeListener(PubSubMessageType.GameEvent, uid)
  }, [gameGenericId, uid, onAddOrUpdateEvent])

  return (
    <StoreProvider context={GameEventsContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}

export default GameEventsContextProvider
