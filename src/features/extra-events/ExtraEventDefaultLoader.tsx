/*
 * Chooses between an error with a reload button, the children and a spinner, judging by the state
 * of the event store. A request under way outweighs both an earlier failure and a loaded event, so
 * a retry or a deletion shows the spinner. An effect fills the header separately once the event is
 * ready.
 */
import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { NavigationHeaderWrapper } from '#/navigation/views/NavigationHeaderWrapper'
import { useSdk } from '#/session/SdkContext'
import { HeaderDeleteButton } from '#/ui/components/HeaderDeleteButton'
import { Spinner } from '#/ui/components/Spinner'
import { useExtraEvent } from './ExtraEventContext'
import { HeaderEditButton } from './HeaderEditButton'

/** Shows its children once the event is there, and what can be done with it in the header. */
export const ExtraEventDefaultLoader = ({ children }: { children: ReactNode }) => {
  const navigation = useNavigation()
  const { connectedUserId, isCoach, lockerModeEnabled } = useSdk()
  const { event, isBusy, hasFailed, onGetExtraEvent, onDeleteExtraEvent } = useExtraEvent(
    ({ event, loadingMap, errorMap, ...actions }) => ({
      event,
      isBusy: Boolean(loadingMap.onGetExtraEvent || loadingMap.onDeleteExtraEvent),
      hasFailed: Boolean(errorMap.onGetExtraEvent),
      onGetExtraEvent: actions.onGetExtraEvent,
      onDeleteExtraEvent: actions.onDeleteExtraEvent,
    }),
  )

  useEffect(() => {
    // In locker mode the header is not touched at all, so neither the title nor the buttons are
    // set.
    if (!event || isBusy || hasFailed || lockerModeEnabled) return
    const { id, title, userId } = event
    // An empty title gives way to the general word for an event. The buttons are for a coach who
    // owns the event; for others, undefined removes any that were set before.
    Navigation.onSetOptions(navigation, {
      title: title || translateApp('event'),
      headerRight:
        isCoach && userId === connectedUserId
          ? () => (
              <NavigationHeaderWrapper numberMaxOfButtons={2}>
                <HeaderEditButton eventId={id} label={title} />
                <HeaderDeleteButton onDelete={onDeleteExtraEvent} />
              </NavigationHeaderWrapper>
            )
          : undefined,
    })
  }, [navigation, event, isBusy, hasFailed, lockerModeEnabled, isCoach, connectedUserId, onDeleteExtraEvent])

  // Comes before the check of the event, so that a failed reload is shown even if an older event
  // is still held.
  if (hasFailed && !isBusy) {
    return (
      <CenterView>
        <ErrorComponent
          title={translateApp('error')}
          message={translateApp('extra_event.e_init')}
          onReload={onGetExtraEvent}
        />
      </CenterView>
    )
  }
  // While a request runs the children are unmounted, even if an event is there.
  if (event && !isBusy) return children
  return (
    <CenterView>
      <Spinner />
    </CenterView>
  )
}
