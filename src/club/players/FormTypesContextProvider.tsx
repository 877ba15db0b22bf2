/*
 * Feeds the form types store with the session's account, locale and user, and hands its state,
 * actions and remaining maps to the tree below as one flat value. Components beneath read single
 * parts of it through useFormTypes.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { FormTypesContext } from './FormTypesContext'
import { configFormTypes } from './formTypesStore'

export const FormTypesContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, locale, connectedUserId, profileUserType } = useSdk()
  const { state, actions, ...maps } = useLocalStore(configFormTypes, {
    dao,
    accountSubscriptionId,
    locale,
    connectedUserId,
    profileUserType,
  })
  return (
    <StoreProvider context={FormTypesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
