/*
 * Creates the competition store for one page and publishes it through the context. The session's
 * client, account and sport are joined with the page's props as the store's inputs, and the same
 * props are merged into the shared value.
 */
import type { ReactNode } from 'react'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CompetitionContext } from './CompetitionContext'
import { competitionStore } from './competitionStore'
import { extractTournamentId } from './tournaments'

type Props = {
  competitionId: string
  tournamentId?: string | null
  onGoBack: () => void
  onPressTeam: (teamId: string, label?: string, tournamentId?: string) => void
  onPressFixtureAction: PressFixtureAction
  children: ReactNode
}

/**
 * onPressTeam is taken out of the props so that the unwrapped handler enters neither the store nor
 * the context.
 */
export const CompetitionContextProvider = ({ children, onPressTeam, ...props }: Props) => {
  const { dao, accountSubscriptionId, sportId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(competitionStore, {
    ...props,
    dao,
    accountSubscriptionId,
    sportId,
  })
  const value = {
    ...props,
    ...state,
    ...actions,
    ...maps,
    // Adds the shown tournament's id on each press, so the team page can open for the same season.
    // A null label becomes undefined, as the outer handler does not accept null.
    onPressTeam: (teamId: string, label?: string | null) =>
      onPressTeam(teamId, label ?? undefined, extractTournamentId(state.competition, state.tournament)),
  }
  return (
    <StoreProvider context={CompetitionContext} value={value}>
      {children}
    </StoreProvider>
  )
}
