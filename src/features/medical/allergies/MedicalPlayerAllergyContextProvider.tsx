/*
 * Creates the store of one allergy and shares it with the children through a context. The inputs
 * come from the caller, the client and season from the session, and the reload stamp from the
 * navigator.
 */
import type { ReactNode } from 'react'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { MedicalPlayerAllergyContext } from './AllergyContext'
import { type AllergyInputs, playerAllergyConfig } from './allergyStore'

export const MedicalPlayerAllergyContextProvider = ({
  children,
  ...inputs
}: AllergyInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId, seasonId } = useSdk()
  const { reloadAllergy, onSetReloadValue } = useNavigatorContext()
  const { state, actions, ...maps } = useLocalStore(playerAllergyConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    seasonId,
    reloadAllergy,
    onSetReloadValue,
  })
  // Later spreads win over earlier ones, so state and actions take precedence over an input of the
  // same name. The maps carry the loading and error flags.
  return (
    <StoreProvider context={MedicalPlayerAllergyContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
