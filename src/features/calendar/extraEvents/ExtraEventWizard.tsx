/*
 * Prepares the store behind the form for a new or existing event and wraps that form in its
 * loading, error and saving states. Values from the session, the navigator and the user's calendar
 * go into the store. Its state and actions come back and are handed to the wizard view. Whether an
 * eventId was given decides which action runs when the user finishes.
 */
import { StyleSheet, View } from 'react-native'
import { confirmReload } from '#/forms/confirmReload'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { CenterView } from '#/navigation/views/CenterView'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Spinner } from '#/ui/components/Spinner'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useUserCalendar } from '../UserCalendarContext'
import { ExtraEventWizardView } from './ExtraEventWizardView'
import type { ExtraEventRecord } from './extraEventRecords'
import { configExtraEventWizard } from './extraEventWizardStore'

type Props = {
  /** Absent for a new event. */
  eventId?: string
  preSelectedUserIds?: string[] | null
  /** The panel that is shown first. */
  wizardIndex: number
  onLeave: () => void
  /**
   * The side effects are not called here: they travel to the store with the rest of the props.
   */
  onUpdateSideEffect: (record: ExtraEventRecord) => void
  onCreateSideEffect: (record: ExtraEventRecord) => void
}

/**
 * wizardIndex and onLeave concern the display only, so they are taken out before the remaining
 * props are spread into the store.
 */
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
  // Creating and editing count alike: either one hides the form, shows the spinner and disables
  // the view.
  const isSaving = Boolean(loadingMap.onCreateEvent || loadingMap.onEditEvent)
  const refresh = async () => {
    // Without edits the question is skipped and the reload starts at once. If the user declines,
    // nothing is called and the input stays.
    if (!state.isEdited || (await confirmReload())) await actions.onRefresh()
  }

  // Only a failed onInit or onRefresh sets showError, and reloading runs onInit for both. A failed
  // save is not among them, so the form simply comes back once isSaving is false.
  return (
    <ViewWrapper
      disabledPadding
      disabledSafeArea
      isLoading={Boolean(loadingMap.onInit)}
      showError={Boolean(errorMap.onInit || errorMap.onRefresh)}
      errorProps={{ onReload: actions.onInit, onExit: onLeave }}
      isViewDisabled={isSaving}
    >
      {isSaving && (
        <CenterView>
          <Spinner />
        </CenterView>
      )}
      {/* It stays in place: after a failure everything is as it was entered. */}
      <View style={isSaving ? styles.hidden : styles.shown}>
        <ExtraEventWizardView
          {...state}
          wizardIndex={wizardIndex}
          isLoading={isSaving}
          onLeave={onLeave}
          onDone={props.eventId ? actions.onEditEvent : actions.onCreateEvent}
          onRefresh={refresh}
          onFormChange={actions.onFormChange}
          onToggleSelectUser={actions.onToggleSelectUser}
          onToggleAllUsers={actions.onToggleAllUsers}
        />
      </View>
    </ViewWrapper>
  )
}

/**
 * Hiding with display keeps the form mounted, so state held inside the wizard survives a save as
 * well.
 */
const styles = StyleSheet.create({
  shown: { flex: 1 },
  hidden: { display: 'none' },
})
