/*
 * Stands between the training store and the tabs: it shows a spinner, an error with a retry, or
 * the children, depending on the store's flags. Next to that, an effect writes the title and the
 * coach's buttons into the header of the screen it was given. The edit button also looks up the
 * open tab, so that the wizard starts at the matching panel.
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
import { HeaderButtons } from '../HeaderButtons'
import { useTraining } from '../TrainingContext'
import type { TrainingTab } from '../trainingTabs'
import { getOpenTab } from './getOpenTab'

/** Which panel of the wizard opens from a tab; the first one from any other. */
const panelOfTab: Partial<Record<TrainingTab, number>> = { Attendances: 2, Comments: 2, Documents: 2, Exercises: 3 }

type Props = {
  /** The screen whose header shows what can be done with the training. */
  navigation: NavigationProp<RouteParams>
  children: ReactNode
}

/** Shows the tabs of a training once it is there, and in the header what can be done with it. */
export const TrainingDefaultLoader = ({ navigation, children }: Props) => {
  const { lockerModeEnabled } = useSdk()
  // Identifies this screen in the navigation state, so that the open tab is read from this
  // training and not from another screen in the stack.
  const { key: routeKey } = useRoute()
  // Both kinds of deletion count as one `isDeleting`, which replaces the tabs by the spinner and
  // marks the header buttons as loading.
  const store = useTraining(({ loadingMap, errorMap, ...value }) => ({
    training: value.training,
    isCoach: value.isCoach,
    isLoading: Boolean(loadingMap.onInit),
    isDeleting: Boolean(loadingMap.onDeleteTraining || loadingMap.onDeleteFutureTrainings),
    hasFailed: Boolean(errorMap.onInit),
    onInit: value.onInit,
    onDeleteTraining: value.onDeleteTraining,
    onDeleteFutureTrainings: value.onDeleteFutureTrainings,
    onGetQuestionnaire: value.onGetQuestionnaire,
    onGetPlayerParticipation: value.onGetPlayerParticipation,
  }))
  const { training, isCoach, isLoading, isDeleting, onDeleteTraining, onDeleteFutureTrainings } = store

  useEffect(() => {
    // The header stays as it was until there is a loaded training to describe.
    if (!training || isLoading) return
    // Looks up the tab when it is called, not when the header is set, because switching tabs
    // doesn't rerun this effect. From Exercises the wizard opens at 3; Informations has no entry
    // in `panelOfTab` and gives 0.
    const edit = (trainingId: string, teamId: string) =>
      Navigation.onNavigate('TrainingCrud', {
        trainingId,
        teamId,
        wizardIndex: panelOfTab[getOpenTab(navigation, routeKey) as TrainingTab] ?? 0,
      })
    Navigation.onSetOptions(navigation, {
      title: training.theme ?? translateApp('training.title'),
      headerRight: () =>
        isCoach && !lockerModeEnabled ? (
          <HeaderButtons
            trainingId={training.id}
            teamId={training.teamId}
            recurrentEventId={training.recurrentEventId}
            isLoading={isDeleting}
            onEditTraining={edit}
            onDeleteTraining={onDeleteTraining}
            onDeleteFutureTrainings={onDeleteFutureTrainings}
          />
        ) : null,
    })
  }, [
    navigation,
    routeKey,
    training,
    isCoach,
    isLoading,
    isDeleting,
    lockerModeEnabled,
    onDeleteTraining,
    onDeleteFutureTrainings,
  ])

  // Participation is requested for players only; a coach's retry leaves it out.
  const retry = () => {
    store.onInit()
    store.onGetQuestionnaire()
    if (!isCoach) store.onGetPlayerParticipation()
  }
  // Comes before the error check, so a running load or deletion shows the spinner even if an
  // earlier error is still recorded.
  if (isLoading || isDeleting) {
    return (
      <CenterView>
        <Spinner />
      </CenterView>
    )
  }
  // A training that is absent without a recorded error ends here too, so the children can count on
  // one being there when they first render.
  if (store.hasFailed || !training) {
    return (
      <CenterView>
        <ErrorComponent title={translateApp('error')} message={translateApp('training.e_init')} onReload={retry} />
      </CenterView>
    )
  }
  return children
}
