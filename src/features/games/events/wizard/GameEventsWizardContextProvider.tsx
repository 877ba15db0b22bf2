/*
 * Creates the wizard's store from the screen's inputs and the session's data access, and shares it
 * with the children. Inputs, state, actions and derived values are merged into one flat object,
 * where a later spread wins over an equal name.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { GameEventsWizardContext, type GameEventsWizardInputs } from './GameEventsWizardContext'
import { gewStore } from './gewStore'

export const GameEventsWizardContextProvider = ({
  children,
  ...inputs
}: GameEventsWizardInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(gewStore, { ...inputs, dao, accountSubscriptionId })
  return (
    <StoreProvider context={GameEventsWizardContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
