/*
 * Stands between the event store and the tabs: it reads the loading and error state, fills the
 * navigation header and decides whether the children, a spinner or an error is seen. The header is
 * set through an effect on the navigation options, while the body is drawn directly. Both use the
 * same isBusy and hasFailed, so the buttons are disabled whenever the content is covered in front
 * of a loaded event.
 */
import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate as translateApp } from '#/i18n/app'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { CenterView } from '#/navigation/views/CenterView'
import { CoveredContent } from '#/navigation/views/CoveredContent'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { useScoutingEvent } from './ScoutingEventContext'
import { ScoutingEventHeaderButtons } from './ScoutingEventHeaderButtons'

/** Shows its children once the event is there, and what can be done with it in the header. */
export const ScoutingEventDefaultLoader = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation()
  const { lockerModeEnabled } = useSdk()
  const calendarUserPermissions = useScouting((scouting) => scouting.calendarUserPermissions)
  const { scoutEvent, isBusy, hasFailed, onInit, onDeleteEvent } = useScoutingEvent(
    ({ loadingMap, errorMap, ...store }) => ({
      scoutEvent: store.scoutEvent,
      isBusy: Boolean(loadingMap.onInit || loadingMap.onDeleteEvent),
      hasFailed: Boolean(errorMap.onInit || errorMap.onGetScoutingEvent),
      onInit: store.onInit,
      onDeleteEvent: store.onDeleteEvent,
    }),
  )

  // The navigator draws the header from these options, so each value that headerRight closes over
  // has to be among the dependencies, or the header would keep an old event or an old disabled
  // state. An empty title falls back to the general one just as a missing title does.
  useEffect(() => {
    Navigation.onSetOptions(navigation, {
      title: scoutEvent?.event.title || translateScouting('assignation.event'),
      headerRight: () =>
        scoutEvent && !lockerModeEnabled ? (
          <ScoutingEventHeaderButtons
            scoutEvent={scoutEvent}
            calendarUserPermissions={calendarUserPermissions}
            disabled={isBusy || hasFailed}
            onEdit={() => Navigation.onNavigate('ScoutingEventWizard', { eventId: scoutEvent.event.id })}
            onDelete={onDeleteEvent}
          />
        ) : null,
    })
  }, [navigation, scoutEvent, isBusy, hasFailed, lockerModeEnabled, calendarUserPermissions, onDeleteEvent])

  // Loading wins over failure, so a retry shows the spinner and not the error of the attempt
  // before.
  const failure = hasFailed && !isBusy && (
    <ErrorComponent title={translateApp('error')} message={translateApp('extra_event.e_init')} onReload={onInit} />
  )
  // A missing event without a failure counts as not ready and gets the spinner.
  const isReady = scoutEvent && !isBusy && !failure
  return (
    <CoveredContent cover={!isReady && <CenterView>{failure || <Spinner />}</CenterView>}>
      {scoutEvent && children}
    </CoveredContent>
  )
}
