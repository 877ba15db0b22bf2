/*
 * Runs the wizard store for one event and passes its state to the frame that shows the panels.
 * Besides the component's own props, the store receives the calendar's display and refresh, the
 * session's client and user, and the navigator. The presence of an event id decides whether
 * finishing edits or creates.
 */
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { confirmReload } from '#/forms/confirmReload'
import { EventWizardFrame } from '#/forms/EventWizardFrame'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { computeWizardPanelsDefinition } from './computeWizardPanelsDefinition'
import type { ExtraEventRecord } from './extraEventRecords'
import { configExtraEventWizard } from './extraEventWizardStore'

type Props = {
  /** Absent for a new event. */
  eventId?: string
  preSelectedUserIds?: string[] | null
  /** The panel that is shown first. */
  wizardIndex: number
  onLeave: () => void
  onUpdateSideEffect: (record: ExtraEventRecord) => void
  onCreateSideEffect: (record: ExtraEventRecord) => void
}

export const ExtraEventWizard = ({ wizardIndex, onLeave, ...props }: Props) => {
  const { dao, connectedUserId } = useSdk()
  const { eventNavigator, onSetEventViewState } = useNavigatorContext()
  const calendar = useUserCalendar(({ onRefresh, currentDate, calendarDisplay }) => ({
    onRefresh,
    currentDate,
    calendarDisplay,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(configExtraEventWizard, {
    ...props,
    ...calendar,
    dao,
    connectedUserId,
    eventNavigator,
    onSetEventViewState,
  })
  // With unsaved entries the user has to agree first. A refusal skips the reload but still
  // resolves the promise, so whoever waits for it can go on.
  const refresh = async () => {
    if (!state.isEdited || (await confirmReload())) await actions.onRefresh()
  }
  // Both panels get the same state with their own actions, and the guarded refresh instead of the
  // store's.
  const panels = computeWizardPanelsDefinition(
    { ...state, onFormChange: actions.onFormChange },
    { ...state, onToggleSelectUser: actions.onToggleSelectUser, onToggleAllUsers: actions.onToggleAllUsers },
    refresh,
  )
  // A retry starts from onInit even if it was a refresh that failed. An index without a panel
  // gives no default panel.
  return (
    <EventWizardFrame
      isLoading={Boolean(loadingMap.onInit)}
      isSaving={Boolean(loadingMap.onCreateEvent || loadingMap.onEditEvent)}
      hasFailed={Boolean(errorMap.onInit || errorMap.onRefresh)}
      onRetry={actions.onInit}
      onLeave={onLeave}
      onDone={props.eventId ? actions.onEditEvent : actions.onCreateEvent}
      panels={panels}
      defaultActivePanelId={panels[wizardIndex]?.id}
    />
  )
}
