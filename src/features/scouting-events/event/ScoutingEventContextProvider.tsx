/*
 * Creates the store of one scouting event and offers it to the children. It collects what the
 * store's actions need from the session, the navigator and several other contexts, and merges the
 * resulting state, actions and maps into one context value. It also listens for status changes
 * published elsewhere and applies them to the local state, so it must stand inside all the
 * contexts it reads.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { guid } from '#/api/guid'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import type { AssignmentStatusKey } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingEventContext } from './ScoutingEventContext'
import { getSnapshotScoutEventKey } from './scoutingEventRules'
import { scoutingEventCtx } from './scoutingEventStore'

type Props = { eventId: string; onGoBack: () => void; children: ReactNode }

export const ScoutingEventContextProvider = ({ eventId, onGoBack, children }: Props) => {
  const { dao, accountSubscriptionId, featureAccess } = useSdk()
  const navigator = useNavigatorContext()
  const onRemoveEventWithEventId = useUserCalendar((calendar) => calendar.onRemoveEventWithEventId)
  const onLazyGetUserCalendarPermissions = useScouting((scouting) => scouting.onLazyGetUserCalendarPermissions)
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses(
    (statuses) => statuses.onLazyGetScoutingPlayerStatuses,
  )
  const userData = useScoutingUserData(({ onGetUsersStatuses, onLazyGetEntitiesAdditionalsData }) => ({
    onGetUsersStatuses,
    onLazyGetEntitiesAdditionalsData,
  }))
  // The store gets just whether there are snapshots, not the list. The key is built as in the
  // questionnaire card, so both look at the same entry.
  const snapshots = usePerfbiSnapshots(({ snapshotsMap, onGetPerfbiSnapshots, onRemoveSnapshotMapItem }) => ({
    hasSnapshots: Boolean(snapshotsMap[getSnapshotScoutEventKey(eventId)]?.snapshots.length),
    onGetPerfbiSnapshots,
    onRemoveSnapshotMapItem,
  }))
  // The initializer runs once for each mount, so the id stays the same over all renders. Adding
  // and removing the listener depend on that, and the random part keeps two open screens apart.
  const [pubSubId] = useState(() => `player-observation_${guid()}`)
  // The navigator is spread first, so a later entry with the same name wins over it.
  const { state, actions, ...maps } = useLocalStore(scoutingEventCtx, {
    ...navigator,
    ...userData,
    ...snapshots,
    eventId,
    onGoBack,
    dao,
    accountSubscriptionId,
    canSeeGame: featureAccess.scouting.competition,
    pubSubId,
    onRemoveEventWithEventId,
    onLazyGetUserCalendarPermissions,
    onLazyGetScoutingPlayerStatuses,
  })

  // Taken out of the actions so that the effect depends on this one function and not on the whole
  // object.
  const { onLocallyPatchAssignmentStatus } = actions
  useEffect(() => {
    PubSub.addListener(PubSubMessageType.AssignationStatus, pubSubId, (message) => {
      // Messages about other events arrive here too and are passed over.
      if (message.eventId !== eventId) return
      onLocallyPatchAssignmentStatus(message.key as AssignmentStatusKey, message.value as string | null)
    })
    // Runs on unmount and before the effect subscribes again, for example for another event id, so
    // that no listener with the old id stays behind.
    return () => PubSub.removeListener(PubSubMessageType.AssignationStatus, pubSubId)
  }, [pubSubId, eventId, onLocallyPatchAssignmentStatus])

  return (
    <StoreProvider context={ScoutingEventContext} value={{ eventId, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
