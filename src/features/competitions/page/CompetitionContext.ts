/*
 * Describes what the competition page shares among its tabs and provides the context and hook for
 * reaching it. The shared value joins the store's state and actions with the page's id and
 * navigation callbacks. Components pass a selector to the hook and receive the slice it returns.
 */
import type { AccountCompetition, Tournament } from '#/api/services/clubDatabase'
import type { StageRanking } from '#/club/competitions/rankings'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ScheduleSectionMap } from './competitionSchedule'

export type CompetitionState = {
  competition: AccountCompetition | null
  competitionRankings: StageRanking[]
  /** The one that is shown. */
  tournament: Tournament | null
  /**
   * Keyed by phase id; phaseId below picks the entry that the calendar shows.
   */
  scheduleSectionMap: ScheduleSectionMap<GameSearchItem>
  phaseId: string
}

export type CompetitionActions = {
  /** Rejects on failure. */
  onGetCompetition: () => AccountCompetition
  onGetCompetitionCalendar: () => GameSearchItem[]
  /** Loads what isn't there, or anew when forced. Rejects on failure. */
  onGetCompetitionRanking: (force?: boolean) => StageRanking[]
  onChangeTournament: (tournament: Tournament) => void
  onSetTournamentPhase: (phaseId: string) => void
}

export type CompetitionValue = StoreValue<CompetitionState, CompetitionActions> & {
  competitionId: string
  onGoBack: () => void
  /**
   * Takes no tournament id: the provider adds that before it calls the page's own handler.
   */
  onPressTeam: (teamId: string, label?: string | null) => void
  onPressFixtureAction: PressFixtureAction
}

/** The competition whose page is open. */
export const CompetitionContext = createStoreContext<CompetitionValue>()

/**
 * The slice type is inferred from the selector, so callers get exactly the fields they pick.
 */
export const useCompetition = <Slice>(select: (competition: CompetitionValue) => Slice): Slice =>
  useStoreSlice(CompetitionContext, select)
