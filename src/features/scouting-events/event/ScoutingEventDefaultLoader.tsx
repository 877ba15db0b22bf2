import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { NotFoundError } from '#/api/errors'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate as translateApp } from '#/i18n/app'
import { translateScouting } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useScoutingEvent } from './ScoutingEventContext'
import { ScoutingEventHeaderButtons } from './ScoutingEventHeaderButtons'

/** Shows its children once the event is there, and what can be done with it in the header. */
export const ScoutingEventDefaultLoader = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation()
  const { lockerModeEnabled } = useSdk()
  const calendarUserPermissions = useScouting((scouting) => scouting.calendarUserPermissions)
  const { scoutEvent, isBusy, error, onInit, onRefresh, onDeleteEvent } = useScoutingEvent(
    ({ loadingMap, errorMap, ...store }) => ({
      scoutEvent: store.scoutEvent,
      isBusy: Boolean(loadingMap.onInit || loadingMap.onDeleteEvent),
      error: errorMap.onGetScoutingEvent ?? errorMap.onInit,
      onInit: store.onInit,
      onRefresh: store.onRefresh,
      onDeleteEvent: store.onDeleteEvent,
    }),
  )

  // What was there before it was loaded anew can still be used without reception.
  const hasFailed = Boolean(error) && (!scoutEvent || error instanceof NotFoundError)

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

  if (hasFailed && !isBusy) {
    return (
      <CenterView>
        <ErrorComponent title={translateApp('error')} message={translateApp('extra_event.e_init')} onReload={onInit} />
      </CenterView>
    )
  }
  if (!scoutEvent || isBusy) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  return (
    <>
      {Boolean(error) && (
        <View style={styles.failure}>
          <ErrorComponent isSmall message={translateApp('extra_event.e_init')} onReload={onRefresh} />
        </View>
      )}
      {children}
    </>
  )
}

const styles = StyleSheet.create({ failure: { padding: VIEW_SPACING } })
