/*
 * Stands between the store and the tabs: a spinner while the event is loaded or deleted, an error
 * with a reload when there is none, otherwise the children. An effect writes the title and the
 * coach's buttons into the header. Header and body read the same selection from the store, so they
 * agree on loading, deleting and failure.
 */
import { type NavigationProp, useRoute } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { getOpenTab } from '../screen/getOpenTab'
import { HeaderButtons } from './HeaderButtons'
import { usePme } from './PmeContext'

type Props = {
  /** The screen whose header shows what can be done with the event. */
  navigation: NavigationProp<RouteParams>
  children: ReactNode
}

/** Shows the tabs of a monitoring event once it is there, and in the header what can be done with it. */
export const PmeDefaultLoader = ({ navigation, children }: Props) => {
  const { lockerModeEnabled } = useSdk()
  const { key: routeKey } = useRoute()
  // loadingMap and errorMap are keyed by action name. Deleting one event and deleting its series
  // are merged into one flag, since both block the screen alike.
  const store = usePme(({ loadingMap, errorMap, ...value }) => ({
    pmeEvent: value.pmeEvent,
    teamId: value.teamId,
    isCoach: value.isCoach,
    isLoading: Boolean(loadingMap.onInit),
    isDeleting: Boolean(loadingMap.onDeletePme || loadingMap.onDeleteFuturePme),
    hasFailed: Boolean(errorMap.onInit),
    onInit: value.onInit,
    onDeletePme: value.onDeletePme,
    onDeleteFuturePme: value.onDeleteFuturePme,
  }))
  const { pmeEvent, teamId, isCoach, isLoading, isDeleting, hasFailed, onDeletePme, onDeleteFuturePme } = store

  useEffect(() => {
    // Without a loaded event there is no title and nothing to edit, so the header keeps the
    // options it already has.
    if (!pmeEvent || isLoading || hasFailed) return
    const edit = () => {
      // The open tab is read on press, because switching tabs doesn't run this effect again. From
      // 'Players' the wizard opens at index 1, from another tab at 0.
      const wizardIndex = getOpenTab(navigation, routeKey) === 'Players' ? 1 : 0
      Navigation.onNavigate('PmeCrud', { monitoringEventId: pmeEvent.id, teamId, wizardIndex })
    }
    Navigation.onSetOptions(navigation, {
      title: pmeEvent.title || translateApp('event'),
      headerRight: () =>
        isCoach && !lockerModeEnabled ? (
          <HeaderButtons
            recurrentEventId={pmeEvent.recurrentEventId}
            isLoading={isDeleting}
            onEdit={edit}
            onDeletePme={onDeletePme}
            onDeleteFuturePme={onDeleteFuturePme}
          />
        ) : null,
    })
  }, [
    navigation,
    routeKey,
    pmeEvent,
    teamId,
    isCoach,
    isLoading,
    isDeleting,
    hasFailed,
    lockerModeEnabled,
    onDeletePme,
    onDeleteFuturePme,
  ])

  // Loading is tested before failure, so a reload shows the spinner even if the earlier error were
  // still recorded.
  if (isLoading || isDeleting) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  if (hasFailed || !pmeEvent) {
    return (
      <CenterView>
        <ErrorComponent
          title={translateApp('error')}
          message={translateApp('extra_event.e_init')}
          onReload={store.onInit}
        />
      </CenterView>
    )
  }
  return children
}
