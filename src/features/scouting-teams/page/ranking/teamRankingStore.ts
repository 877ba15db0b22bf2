/*
 * Keeps the chosen competition and its standings. Both start from the team's main competition and
 * the ranking already loaded for it. Choosing another sets the id first and then fetches the
 * standings, which replace the former ones when they arrive.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onGetCompetitionRanking } from '#/api/services/scouting'
import { type StageRanking, sortCompetitionRankings } from '#/club/competitions/rankings'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { SeasonCompetition } from '../clubRecords'

type TeamRankingState = { selectedCompetitionTournamentId?: string; competitionRankings: StageRanking[] }

type TeamRankingProps = {
  dao: APIClient
  competition: SeasonCompetition | null
  competitionRankings: StageRanking[]
}

type TeamRankingActions = {
  onGetCompetitionRanking: (tournamentId: string) => { stageRankings?: StageRanking[] }
  onChangeCompetition: (tournamentId: string) => void
}

export const teamRankingConfig: StoreConfig<TeamRankingState, TeamRankingProps, TeamRankingActions> = {
  name: 'ScoutingTeamRanking',
  getOwner: ({ competition, competitionRankings }) => [competition, competitionRankings],
  // The failure belonged to the former season or team.
  onPropsChange: {
    getDeps: ({ competition, competitionRankings }) => [competition, competitionRankings],
    sideEffects: ({ clearError }) => clearError('onGetCompetitionRanking'),
  },
  getInitialState: ({ competition, competitionRankings }) => ({
    selectedCompetitionTournamentId: competition?.tournamentId,
    competitionRankings,
  }),
  actions: {
    onGetCompetitionRanking: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A `NotFoundError` counts as a competition without standings: the empty result leads to the
      // view's message and not to an error. Other failures are thrown on and end up in `errorMap`.
      getPromise: ({ p, args: [tournamentId] }) =>
        onGetCompetitionRanking<StageRanking>(p.dao, tournamentId).catch((failure) => {
          if (failure instanceof NotFoundError) return {}
          throw failure
        }),
      // `stageRankings` is undefined after a `NotFoundError`, so the sorting has to accept that.
      effects: ({ res }) => ({ competitionRankings: sortCompetitionRankings(res.stageRankings) }),
    },
    onChangeCompetition: {
      effects: ({ args: [selectedCompetitionTournamentId] }) => ({ selectedCompetitionTournamentId }),
      // The former standings stay in the state until the answer comes; the view shows loading rows
      // meanwhile, so they never appear under the new name.
      sideEffects: ({ a, args: [tournamentId] }) => a.onGetCompetitionRanking(tournamentId),
    },
  },
}
