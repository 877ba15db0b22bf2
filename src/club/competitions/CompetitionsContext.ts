import type { SportCompetition } from '#/api/services/clubDatabase'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type CompetitionsState = {
  competitions: SportCompetition[]
  competitionsMap: Record<string, SportCompetition | undefined>
  /** What the handball federation holds for the teams last asked for. */
  competitionsXRHB: Record<string, unknown>
}

/** All reject on failure. Lazy ones load what isn't there, or anew when forced. */
export type CompetitionsActions = {
  onGetCompetitions: () => SportCompetition[]
  onLazyGetCompetitions: (force?: boolean) => SportCompetition[]
  /** Of the user's teams, when none are given. */
  onGetCompetitionsXRHB: (teamIds?: string[] | null) => { competitions?: Record<string, unknown> | null }
  onLazyGetCompetitionsXRHB: (
    teamIds?: string[] | null,
    force?: boolean,
  ) => { competitions?: Record<string, unknown> | null }
}

export type CompetitionsValue = StoreValue<CompetitionsState, CompetitionsActions>

/** The competitions of the account's sport, in the user's language. */
export const CompetitionsContext = createStoreContext<CompetitionsValue>()

export const useCompetitions = <Slice>(select: (competitions: CompetitionsValue) => Slice): Slice =>
  useStoreSlice(CompetitionsContext, select)
