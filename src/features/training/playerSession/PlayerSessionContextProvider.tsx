/*
 * Creates the store of one player session and shares it with the screens below through
 * PlayerSessionContext. The session, team and coach flag go both into the store and into the
 * shared value, while the app's services and onGoBack go into the store alone. Consumers find
 * state, actions and the loading and error maps side by side in one object.
 */
import type { ReactNode } from 'react'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PlayerSessionContext, type PlayerSessionInputs } from './PlayerSessionContext'
import { configPlayerSession } from './playerSessionStore'

type Props = PlayerSessionInputs & {
  /** Leaves the screen. */
  onGoBack: () => void
  children: ReactNode
}

export const PlayerSessionContextProvider = ({ children, onGoBack, ...inputs }: Props) => {
  const { dao, seasonId, locale } = useSdk()
  const { trainingNavigator, onSetTrainingViewState, reloadQuestionnaire } = useNavigatorContext()
  const onRemoveEventWithEventId = useUserCalendar((calendar) => calendar.onRemoveEventWithEventId)
  const types = useEventTypes(({ onLazyGetTrainingTypes, onGetTrainingTypes }) => ({
    onLazyGetTrainingTypes,
    onGetTrainingTypes,
  }))
  const { state, actions, ...maps } = useLocalStore(configPlayerSession, {
    ...inputs,
    ...types,
    onGoBack,
    dao,
    seasonId,
    locale,
    trainingNavigator,
    onSetTrainingViewState,
    reloadQuestionnaire,
    onRemoveEventWithEventId,
  })
  // Later spreads win over earlier ones, so a state field or action must not share its name with
  // an input.
  return (
    <StoreProvider context={PlayerSessionContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
