/*
 * Gives the components below it their own store of a player's, team's or competition's games,
 * combining the entity from the props with the client, subscription and sport of the session.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SearchGamesContext } from './SearchGamesContext'
import { type SearchGamesProps, searchGamesConfig } from './searchGamesStore'

type Props = Pick<SearchGamesProps, 'entityId' | 'entityType' | 'numberOfGames' | 'now'> & { children: ReactNode }

export const SearchGamesContextsProvider = ({ children, ...props }: Props) => {
  const { dao, accountSubscriptionId, sportId } = useSdk()
  // The session's values are spread last, so they win over props of the same name.
  const { state, actions, ...maps } = useLocalStore(searchGamesConfig, {
    ...props,
    dao,
    accountSubscriptionId,
    sportId,
  })
  return (
    <StoreProvider context={SearchGamesContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
