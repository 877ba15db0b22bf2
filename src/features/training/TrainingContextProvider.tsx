/*
 * Creates the store of one training and offers it to its children through `TrainingContext`. What
 * the store's actions need is collected from the session, the navigator, the calendar and two
 * contexts with lookup lists, so this belongs below their providers. The ids and the coach flag go
 * into the store and also into the context's value.
 */
import type { ReactNode } from 'react'
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { TrainingContext, type TrainingInputs } from './TrainingContext'
import { configTraining } from './trainingStore'

type Props = TrainingInputs & {
  /** Leaves the screen. */
  onGoBack: () => void
  children: ReactNode
}

export const TrainingContextProvider = ({ children, onGoBack, ...inputs }: Props) => {
  const { dao, seasonId, locale, connectedPlayerId, allTeamsPermissionsMap } = useSdk()
  const { trainingNavigator, onSetTrainingViewState, reloadQuestionnaire } = useNavigatorContext()
  // Picks just the three calendar actions that the store takes over.
  const calendar = useUserCalendar(({ onRemoveEventWithEventId, onRefresh, onAnswerAttendance }) => ({
    onRemoveEventWithEventId,
    onRefresh,
    onAnswerAttendance,
  }))
  const onLazyGetTrainingTypes = useEventTypes((types) => types.onLazyGetTrainingTypes)
  const onLazyGetAttendanceStatuses = useAccountGenericStatuses((statuses) => statuses.onLazyGetAttendanceStatuses)
  // A team that is missing from the permissions map counts as having no access to the periods.
  // `maps` gathers whatever the store returns besides its state and actions, and all of it is
  // spread into the context's value.
  const { state, actions, ...maps } = useLocalStore(configTraining, {
    ...inputs,
    ...calendar,
    onGoBack,
    dao,
    seasonId,
    locale,
    connectedPlayerId,
    haveAccessPeriod: Boolean(allTeamsPermissionsMap[inputs.teamId]?.training),
    trainingNavigator,
    onSetTrainingViewState,
    reloadQuestionnaire,
    onLazyGetTrainingTypes,
    onLazyGetAttendanceStatuses,
  })
  return (
    <StoreProvider context={TrainingContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
