/*
 * Builds the store of one monitoring event from configPme and offers it to the components below
 * through PmeContext. The SDK, the navigator, the calendar and the event types supply what the
 * store's actions read as props, next to the inputs of the screen. State, actions and the
 * remaining maps end up in one flat value, from which usePme selects.
 */
import type { ReactNode } from 'react'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PmeContext, type PmeInputs } from './PmeContext'
import { configPme } from './pmeStore'

type Props = PmeInputs & {
  monitoringEventId: string
  /** Leaves the screen. */
  onGoBack: () => void
  children: ReactNode
}

export const PmeContextProvider = ({ children, monitoringEventId, onGoBack, ...inputs }: Props) => {
  const { dao, seasonId, locale } = useSdk()
  const { playerMonitoringNavigator, onSetPlayerMonitoringViewState, reloadQuestionnaire } = useNavigatorContext()
  const calendar = useUserCalendar(({ onRemoveEventWithEventId, onRefresh }) => ({
    onRemoveEventWithEventId,
    onRefresh,
  }))
  const types = useEventTypes(({ onLazyGetMonitoringEventTypes, onGetMonitoringEventTypes }) => ({
    onLazyGetMonitoringEventTypes,
    onGetMonitoringEventTypes,
  }))
  const { state, actions, ...maps } = useLocalStore(configPme, {
    ...inputs,
    ...calendar,
    ...types,
    monitoringEventId,
    onGoBack,
    dao,
    seasonId,
    locale,
    playerMonitoringNavigator,
    onSetPlayerMonitoringViewState,
    reloadQuestionnaire,
  })
  // Later spreads win, so a state field or an action named like an input would hide that input.
  // monitoringEventId and onGoBack were taken out of the inputs and stay private to the store.
  return (
    <StoreProvider context={PmeContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
