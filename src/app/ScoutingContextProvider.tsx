/*
 * Creates the scouting store from the session's data and offers it, with the providers that build
 * on scouting, to the screens below. The store's provider is the outermost, so the four within it
 * and the children can all read ScoutingContext.
 */
import type { ReactNode } from 'react'
import { ScoutingVideoContextProvider } from '#/club/live/ScoutingVideoContextProvider'
import { ScoutingContext } from '#/club/scouting/ScoutingContext'
import { scoutingConfig } from '#/club/scouting/scoutingStore'
import { ScoutingUserDataManagerContextProvider } from '#/club/scouting-players/ScoutingUserDataManagerContextProvider'
import { ScoutingPlayerStatusesProvider } from '#/club/scouting-players/status/ScoutingPlayerStatusesProvider'
import { ShortlistFoldersContextProvider } from '#/club/shortlists/ShortlistFoldersContextProvider'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'

/** All that the scouting screens share. Nothing loads before a screen asks for it. */
export const ScoutingContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, locale, accountSubscriptionId, connectedUserId } = useSdk()
  // Only these four values of the session are handed to the store as its props.
  const props = { dao, locale, accountSubscriptionId, connectedUserId }
  const { state, actions, ...maps } = useLocalStore(scoutingConfig, props)
  // All parts are merged into one flat value. If two share a name, the later spread wins: actions
  // over state, and `maps` over both.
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
