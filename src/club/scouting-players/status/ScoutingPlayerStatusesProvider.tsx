/*
 * Runs the store of the account's statuses and shares its state, actions and loading and error
 * maps as one flat context value. It must stand inside the SDK context, from which it takes the
 * client, account and locale.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingPlayerStatusesContext } from '../ScoutingPlayerStatusesContext'
import { type PlayerStatusesInputs, playerStatusesConfig } from './playerStatusesStore'

export const ScoutingPlayerStatusesProvider = ({
  children,
  ...inputs
}: PlayerStatusesInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId, locale, featureAccess } = useSdk()
  // The session's values come last, so they win over inputs of the same name.
  const props = { ...inputs, dao, accountSubscriptionId, locale, canListStatuses: featureAccess.scouting.view_status }
  const { state, actions, ...maps } = useLocalStore(playerStatusesConfig, props)
  return (
    <StoreProvider context={ScoutingPlayerStatusesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
