import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'
import { ExerciseContextProvider } from './ExerciseContextProvider'
import { ExerciseList } from './list/ExerciseList'

/** The library, as a tab or as a screen of its own. */
export const ExerciseListRoot = ({ type }: { type: 'BottomTab' | 'Stack' }) => {
  const { accountSubscriptionId, sportId, featureAccess } = useAppContext()
  const { background } = useTheme()
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      {/* A tab outlives a change of the account. */}
      <ExerciseContextProvider key={`${accountSubscriptionId} ${sportId}`}>
        <ViewWrapper
          disabledPadding
          style={{ backgroundColor: background.default }}
          safeAreaProps={isTab ? { safeAreaTop: true, style: { backgroundColor: background.navigation } } : undefined}
        >
          <ExerciseList
            accountSubscriptionId={accountSubscriptionId}
            enabledEdition={featureAccess.manageExercise}
            onPressCreate={() => Navigation.onNavigate('ExerciseWizard')}
            onPressExercise={({ id, base }, _index, entry) =>
              Navigation.onNavigate('ExerciseDetails', {
                accountSubscriptionId,
                exerciseIds: [id],
                title: base?.title,
                parameters: entry && [entry],
                enabledEdition: true,
              })
            }
          />
        </ViewWrapper>
      </ExerciseContextProvider>
    </ScreenWrapper>
  )
}
