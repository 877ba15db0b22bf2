/*
 * Runs the competitions store on the session's client, sport, locale and teams, and hands state,
 * actions and whatever else the store returns to the children as one flat value, which
 * useCompetitions selects from.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CompetitionsContext } from './CompetitionsContext'
import { configCompetitions } from './competitionsStore'

export const CompetitionsContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, sportId, locale, teamIds } = useSdk()
  const { state, actions, ...maps } = useLocalStore(configCompetitions, { dao, sportId, locale, teamIds })
  return (
    <StoreProvider context={CompetitionsContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
