/*
 * Opens the account store with values of the current session and shares it with the components
 * below. State, actions and the remaining maps are spread into one flat value, from which
 * useAccount selects.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { AccountContext } from './AccountContext'
import { accountActions, getInitialState, options } from './accountStore'

export const AccountContextProvider = ({ children }: { children: ReactNode }) => {
  // Picked one by one, so that the store receives these nine values and not whatever else the
  // session holds.
  const { dao, sportId, locale, accountSubscriptionId, featureAccess, seasonId, connectedUserId, teamIds, acls } =
    useSdk()
  const props = { dao, sportId, locale, accountSubscriptionId, featureAccess, seasonId, connectedUserId, teamIds, acls }
  const { state, actions, ...maps } = useLocalStore(getInitialState, accountActions, props, options)
  // Later spreads win: an action named like a state field would hide that field.
  return (
    <StoreProvider context={AccountContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}

export default AccountContextProvider
