/*
 * Builds an exercise store from the session and the navigator's callbacks, and provides it to its
 * children. Screens below read it through `useExercises`.
 */
import type { ReactNode } from 'react'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ExerciseContext } from './ExerciseContext'
import { configExercises } from './exerciseStore'

/** Each has a store of its own. */
export const ExerciseContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, sportId, club, product, platform, accountSubscriptionOrganizationMap, acls, locale } = useSdk()
  const { onSetReloadExercises, onSetTrainingViewState } = useNavigatorContext()
  // State, actions and whatever else the hook returns are spread into one flat value; on equal
  // names the later spread wins, so they must not share keys.
  const { state, actions, ...maps } = useLocalStore(configExercises, {
    dao,
    sportId,
    club,
    product,
    platform,
    accountSubscriptionOrganizationMap,
    acls,
    locale,
    onSetReloadExercises,
    onSetTrainingViewState,
  })
  return (
    <StoreProvider context={ExerciseContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
