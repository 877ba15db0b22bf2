/*
 * Builds the scouting store from the session and puts it in ScoutingContext for everything below.
 * The other providers sit inside it, so they can read that context too, and the children sit
 * innermost, below them all. Code outside this tree gets the resting value of the context.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingUserDataManagerContextProvider } from './players/ScoutingUserDataManagerContextProvider'
import { ScoutingPlayerStatusesProvider } from './players/status/ScoutingPlayerStatusesProvider'
import { ScoutingContext } from './ScoutingContext'
import { scoutingConfig } from './scoutingStore'
import { ShortlistFoldersContextProvider } from './shortlists/ShortlistFoldersContextProvider'
import { ScoutingVideoContextProvider } from './video/ScoutingVideoContextProvider'

/** All that the scouting screens share. Nothing loads before a screen asks for it. */
export const ScoutingContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, locale, accountSubscriptionId, connectedUserId } = useSdk()
  const props = { dao, locale, accountSubscriptionId, connectedUserId }
  // maps holds what the hook returns besides state and actions; being spread last, it wins over an
  // equal name.
  const { state, actions, ...maps } = useLocalStore(scoutingConfig, props)
  return (
    <StoreProvider context={ScoutingContext} value={{ ...state, ...actions, ...maps }}>
      <ScoutingPlayerStatusesProvider>
        <ScoutingUserDataManagerContextProvider>
          <ScoutingVideoContextProvider>
            <ShortlistFoldersContextProvider>{children}</ShortlistFoldersContextProvider>
          </ScoutingVideoContextProvider>
        </ScoutingUserDataManagerContextProvider>
      </ScoutingPlayerStatusesProvider>
    </StoreProvider>
  )
}
