/*
 * Stands between the session's store and its tabs: it shows a spinner, an error with a retry, or
 * the children, depending on the state. Beside that, an effect writes the title and the buttons
 * into the header of the given screen. Who may change the session is worked out here from the
 * coach's rights and the ownership, and then given to the buttons.
 */
import type { NavigationProp } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { CenterView } from '#/navigation/views/CenterView'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useSdk } from '#/session/SdkContext'
import { Spinner } from '#/ui/components/Spinner'
import { HeaderButtons } from './HeaderButtons'
import { isOwnSession } from './isOwnSession'
import { usePlayerSession } from './PlayerSessionContext'

type Props = {
  /** The screen whose header shows what can be done with the session. */
  navigation: NavigationProp<RouteParams>
  children: ReactNode
}

/**
 * Both functions take the same arguments, so the header button can be given either. They differ in
 * the form they open and in the name of the id parameter there.
 */
const editAsCoach = (trainingId: string, teamId: string) =>
  Navigation.onNavigate('TrainingCrud', { trainingId, teamId, fromPlayerSession: true })
const editAsPlayer = (playerSessionId: string, teamId: string) =>
  Navigation.onNavigate('PlayerSessionCrud', { playerSessionId, teamId })

/** Shows the tabs of a player's session once it is there, and in the header what can be done with it. */
export const PlayerSessionDefaultLoader = ({ navigation, children }: Props) => {
  const { connectedPlayerId, allTeamsPermissionsMap, lockerModeEnabled } = useSdk()
  const store = usePlayerSession(({ loadingMap, errorMap, ...value }) => ({
    training: value.training,
    isCoach: value.isCoach,
    isLoading: Boolean(loadingMap.onInit),
    isDeleting: Boolean(loadingMap.onDeleteTraining),
    hasFailed: Boolean(errorMap.onInit),
    onInit: value.onInit,
    onDeleteTraining: value.onDeleteTraining,
  }))
  const { training, isCoach, isLoading, isDeleting, onDeleteTraining } = store
  // Being a coach is not enough: the rights in the session's own team must include training.
  const canCoachChange = isCoach && Boolean(allTeamsPermissionsMap[training?.teamId ?? '']?.training)
  // One right covers both editing and deleting.
  const canChange = canCoachChange || isOwnSession(training, connectedPlayerId)

  // Has to stay above the early returns below, since hooks must run in the same order on each
  // render.
  useEffect(() => {
    // The header is left as it is until the session is there, and in locker mode it is not set
    // here at all.
    if (!training || isLoading || lockerModeEnabled) return
    Navigation.onSetOptions(navigation, {
      title: training.theme || translateApp('training.title'),
      // The header keeps this function until the options are set again, so what it uses, such as
      // isDeleting, has to be among the dependencies.
      headerRight: () => (
        <HeaderButtons
          playerSessionId={training.id}
          teamId={training.teamId}
          isLoading={isDeleting}
          canUpdateSession={canChange}
          canDeleteSession={canChange}
          onEditPlayerSession={isCoach ? editAsCoach : editAsPlayer}
          onDeleteTraining={onDeleteTraining}
        />
      ),
    })
  }, [navigation, training, isCoach, canChange, isLoading, isDeleting, lockerModeEnabled, onDeleteTraining])

  // Checked before the error, so a retry shows the spinner. A running deletion hides the tabs too.
  if (isLoading || isDeleting) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // Also covers a load that ended without an error but left no session.
  if (store.hasFailed || !training) {
    return (
      <CenterView>
        <ErrorComponent
          title={translateApp('error')}
          message={translateApp('training.e_init')}
          onReload={store.onInit}
        />
      </CenterView>
    )
  }
  return children
}
