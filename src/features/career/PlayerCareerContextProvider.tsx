/*
 * Holds the career store for the views below it and offers its state, actions and loading and
 * error maps as one flat value. It must itself stand below the SDK and search providers, whose
 * values the store receives as props.
 */
import type { ReactNode } from 'react'
import { useSearch } from '#/club/search/SearchContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PlayerCareerContext } from './PlayerCareerContext'
import { config } from './playerCareerStore'

export const PlayerCareerContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, locale } = useSdk()
  const availableOfficialSources = useSearch((search) => search.availableOfficialSources)
  const props = { dao, accountSubscriptionId, locale, availableOfficialSources }
  // What remains besides state and actions includes the loadingMap and errorMap that PlayerCareer
  // reads.
  const { state, actions, ...maps } = useLocalStore(config, props)
  return (
    <StoreProvider context={PlayerCareerContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
