/*
 * Creates the medical store for one player and shares it with the children through
 * MedicalPlayerContext. Session data, reload signals and the caller's ids go in as store props;
 * state, actions and status maps come out as one flat value.
 */
import type { ReactNode } from 'react'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MedicalPlayerContext, type MedicalPlayerInputs } from './MedicalPlayerContext'
import { configMedicalPlayer } from './medicalPlayerStore'

export const MedicalPlayerContextProvider = ({
  userId,
  playerId,
  canLoadInjuries,
  children,
}: MedicalPlayerInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId, seasonId } = useSdk()
  const { medicalNavigator, reloadAllergy, reloadDocuments, onSetMedicalViewState } = useNavigatorContext()
  // The rest object maps carries the status maps, among them errorMap, which
  // MedicalPlayerDefaultLoader reads to decide whether to show its error.
  const { state, actions, ...maps } = useLocalStore(configMedicalPlayer, {
    userId,
    playerId,
    canLoadInjuries,
    dao,
    accountSubscriptionId,
    seasonId,
    medicalNavigator,
    reloadAllergy,
    reloadDocuments,
    onSetMedicalViewState,
  })
  return (
    <StoreProvider context={MedicalPlayerContext} value={{ ...state, ...actions, ...maps, userId, playerId }}>
      {children}
    </StoreProvider>
  )
}
