/*
 * Builds the event types store from the session's values and offers it to the components below
 * through `EventTypesContext`. It must itself stand below the provider that `useSdk` reads from.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { EventTypesContext } from './EventTypesContext'
import { configEventTypes } from './eventTypesStore'

export const EventTypesContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, locale, sportId, accountSubscriptionId, connectedUserId, permissions } = useSdk()
  const { state, actions, ...maps } = useLocalStore(configEventTypes, {
    dao,
    locale,
    sportId,
    accountSubscriptionId,
    connectedUserId,
    permissions,
  })
  // State, actions and derived values become one flat object, so a name used in two of them would
  // keep only the last.
  return (
    <StoreProvider context={EventTypesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
