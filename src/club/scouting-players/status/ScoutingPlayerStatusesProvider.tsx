import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingPlayerStatusesContext } from '../ScoutingPlayerStatusesContext'
import { playerStatusesConfig } from './playerStatusesStore'

export const ScoutingPlayerStatusesProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, locale, featureAccess } = useSdk()
  const props = { dao, accountSubscriptionId, locale, canListStatuses: featureAccess.scouting.view_status }
  const { state, actions, ...maps } = useLocalStore(playerStatusesConfig, props)
  return (
    <StoreProvider context={ScoutingPlayerStatusesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
