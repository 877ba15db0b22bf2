/*
 * Joins the calendar inputs, the session, the event types, the present day and the phone's
 * timezone into the props of one store, then offers the result to the children. Messages about a
 * changed assignation come in by `PubSub` and go to the store's `onUpdateEventStatus`, so a screen
 * elsewhere can update an event without access to this context.
 */
import { type ReactNode, useEffect } from 'react'
import { guid } from '#/api/guid'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { hasTeamsFromMultiClub } from '#/club/events/eventPresentation'
import type { AssignationData } from '#/club/events/eventRecords'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { useSdk } from '#/session/SdkContext'
import { usePhoneTimezone } from '#/session/usePhoneTimezone'
import { useToday } from '#/session/useToday'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { UserCalendarContext, type UserCalendarInputs } from './UserCalendarContext'
import { configUserCalendar } from './userCalendarStore'

export const UserCalendarContextProvider = ({ children, ...inputs }: UserCalendarInputs & { children: ReactNode }) => {
  const session = useSdk()
  const { dao, connectedUserId, connectedPlayerId, sportId } = session
  const { featureAccess, profileUserType, lockerModeEnabled } = session
  // Selects only the three fields that the store needs from the event types.
  const eventTypes = useEventTypes(({ sessionTypes, sessionTypesMap, monitoringTypesMap }) => ({
    sessionTypes,
    sessionTypesMap,
    monitoringTypesMap,
  }))
  const { state, actions, ...maps } = useLocalStore(configUserCalendar, {
    ...inputs,
    ...eventTypes,
    dao,
    connectedUserId,
    connectedPlayerId,
    sportId,
    featureAccess,
    profileUserType,
    lockerModeEnabled,
    today: useToday(),
    timezone: usePhoneTimezone(),
  })

  const { onUpdateEventStatus } = actions
  useEffect(() => {
    // The random part keeps the ids of several mounted providers apart, and the cleanup needs this
    // very id to remove the right listener.
    const listenerId = `user-calendar-context_${guid()}`
    PubSub.addListener(PubSubMessageType.AssignationStatus, listenerId, ({ eventId, key, value }) => {
      // The cast isn't checked at run time, so senders have to use a key of `AssignationData`.
      onUpdateEventStatus(eventId, key as keyof AssignationData, value)
    })
    return () => PubSub.removeListener(PubSubMessageType.AssignationStatus, listenerId)
  }, [onUpdateEventStatus])

  const hasMultiClub = hasTeamsFromMultiClub(inputs.teams)
  // Later spreads win, so the store's state would replace an input of the same name.
  return (
    <StoreProvider context={UserCalendarContext} value={{ ...inputs, ...state, ...actions, ...maps, hasMultiClub }}>
      {children}
    </StoreProvider>
  )
}
