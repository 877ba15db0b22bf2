/*
 * Creates the notes store from the session's client, account and user, and offers it to its
 * children as one flat value.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { NotesContext } from './NotesContext'
import { notesConfig } from './notesStore'

export const NotesContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, connectedUserId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(notesConfig, { dao, accountSubscriptionId, connectedUserId })
  // What is spread later wins, so names must stay distinct across state, actions and maps.
  return (
    <StoreProvider context={NotesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
