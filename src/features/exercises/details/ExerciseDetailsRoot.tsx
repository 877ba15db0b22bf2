/*
 * Turns the route's parameters into the props of ExerciseDetails and supplies its exercise
 * context. It also keeps the header title in step: the details report the current exercise through
 * onCurrentExerciseChange, its title goes into local state, and an effect writes it to the
 * navigation options.
 */
import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import type { SelectedExercise } from '#/club/training/trainingRecords'
import { translate as translateApp } from '#/i18n/app'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useSdk } from '#/session/SdkContext'
import { ExerciseContextProvider } from '../ExerciseContextProvider'
import { ExerciseDetails } from './ExerciseDetails'

const leave = () => Navigation.onPop()

/** The screen of an exercise, or of those of a training one after the other. */
export const ExerciseDetailsRoot = () => {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { params } = useRoute<RouteProp<RouteParams, 'ExerciseDetails'>>()
  const { featureAccess } = useSdk()
  const { exerciseIds, defaultIndex, parameters, trainingInfo, accountSubscriptionId, enabledEdition } = params
  // Stays undefined until an exercise with a title has been reported.
  const [currentTitle, setCurrentTitle] = useState<string | null>()
  // The first non-empty value wins: the reported title, the one the opener passed, the first
  // exercise id, then the general word for exercises.
  const title = currentTitle || params.title || exerciseIds[0] || translateApp('exercises')
  // A layout effect runs before the screen is painted, so a new title does not appear a frame
  // late.
  useLayoutEffect(() => Navigation.onSetOptions(navigation, { title }), [navigation, title])
  // The paper-coloured bottom is asked for from two exercises on, the same condition under which
  // ExerciseFooterSwitch draws its bar. Editing needs both the opener's permission and the
  // manageExercise feature, and a route without trainingInfo leaves the parameters read-only.
  return (
    <ScreenWrapper havePaperBottom={exerciseIds.length > 1}>
      <ExerciseContextProvider>
        <ExerciseDetails
          // Other exercises begin anew.
          key={`${exerciseIds} ${defaultIndex}`}
          accountSubscriptionId={accountSubscriptionId}
          exerciseIds={exerciseIds}
          defaultIndex={defaultIndex}
          parameters={parameters as SelectedExercise[] | undefined}
          trainingInfo={trainingInfo}
          disabledParamsEdition={!trainingInfo?.canEditParam}
          enabledEdition={Boolean(enabledEdition && featureAccess.manageExercise)}
          onNavigateVisuals={(visuals, initialIndex) => Navigation.onNavigate('Gallery', { visuals, initialIndex })}
          onNavigateExerciseWizard={(exerciseId) => Navigation.onNavigate('ExerciseWizard', { exerciseId })}
          onCurrentExerciseChange={({ base }) => base.title && setCurrentTitle(base.title)}
          onDelete={leave}
        />
      </ExerciseContextProvider>
    </ScreenWrapper>
  )
}
