/*
 * Creates the store of one event and puts it into the context, where the children read the event
 * and call its actions. The store's dependencies come from the session, the navigator and the
 * calendar, and are handed over together as props.
 */
import type { ReactNode } from 'react'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ExtraEventContext } from './ExtraEventContext'
import { configExtraEvent } from './extraEventStore'

type Props = { eventId: string; onGoBack: () => void; children: ReactNode }

export const ExtraEventContextProvider = ({ eventId, onGoBack, children }: Props) => {
  const { dao } = useSdk()
  const { eventNavigator, onSetEventViewState } = useNavigatorContext()
  const onRemoveEventWithEventId = useUserCalendar((calendar) => calendar.onRemoveEventWithEventId)
  // What remains in maps includes the loading and error maps that the loader reads; everything is
  // spread flat into one context value.
  const { state, actions, ...maps } = useLocalStore(configExtraEvent, {
    eventId,
    onGoBack,
    dao,
    eventNavigator,
    onSetEventViewState,
    onRemoveEventWithEventId,
  })
  return (
    <StoreProvider context={ExtraEventContext} value={{ eventId, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
