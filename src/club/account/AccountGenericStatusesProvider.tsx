/*
 * Opens the store of account-defined statuses and shares its state, actions and maps as one flat
 * value. Unlike a provider that reads the session itself, it takes the client, account and locale
 * from its parent.
 */
import type { ReactNode } from 'react'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { AccountGenericStatusesContext } from './AccountGenericStatusesContext'
import { type AccountGenericStatusesProps, configAccountGenericStatuses } from './accountGenericStatusesStore'

type Props = AccountGenericStatusesProps & { children: ReactNode }

/**
 * The children are split off, so that the store's props hold nothing but what its config declares.
 */
export const AccountGenericStatusesProvider = ({ children, ...props }: Props) => {
  const { state, actions, ...maps } = useLocalStore(configAccountGenericStatuses, props)
  return (
    <StoreProvider context={AccountGenericStatusesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
