/*
 * Opens the exercise library with a store around it and turns the list's presses into navigation.
 * Creating leads to the wizard; pressing an exercise opens its details with that single id, its
 * title and, if the list hands one over, its training entry wrapped in an array.
 */
import { Navigation } from '#/navigation/Navigation'
import { TabOrStackScreen } from '#/navigation/views/TabOrStackScreen'
import { useAppContext } from '#/session/AppContext'
import { ExerciseContextProvider } from './ExerciseContextProvider'
import { ExerciseList } from './list/ExerciseList'

/** The library, as a tab or as a screen of its own. */
export const ExerciseListRoot = ({ type }: { type: 'BottomTab' | 'Stack' }) => {
  // The account and the sport also form the provider's key, so a change of either discards the old
  // store with its pages and filters.
  const { accountSubscriptionId, sportId, featureAccess } = useAppContext()
  return (
    <TabOrStackScreen type={type}>
      {/* A tab outlives a change of the account. */}
      <ExerciseContextProvider key={`${accountSubscriptionId} ${sportId}`}>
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
      </ExerciseContextProvider>
    </TabOrStackScreen>
  )
}
