/*
 * Joins two stores for the ranking tab. The team's store loads the main competition's ranking; the
 * local store starts from it and fetches the ranking of any other competition that is chosen. The
 * view gets a single loading flag and a single failure flag for both.
 */
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { ScoutingTeamRankingView } from './ScoutingTeamRankingView'
import { teamRankingConfig } from './teamRankingStore'

/** The standings of one of the team's competitions; its main one until another is chosen. */
export const ScoutingTeamRanking = () => {
  const { dao } = useSdk()
  // What remains in `team` goes to the view untouched: the competitions, the team's id and the
  // press handler. The loading of the club and of the team counts as loading too.
  const { competition, competitionRankings, isLoading, hasFailed, onLazyGetTeamLeagueRanking, ...team } =
    useScoutingTeam(({ loadingMap, errorMap, ...store }) => ({
      competition: store.competition,
      competitionRankings: store.competitionRankings,
      competitions: store.seasonClubTeamCompetitions,
      teamId: store.clubTeamId,
      onPressTeam: store.onPressTeamCalendar,
      onLazyGetTeamLeagueRanking: store.onLazyGetTeamLeagueRanking,
      isLoading: Boolean(loadingMap.onLazyGetTeamLeagueRanking || loadingMap.onGetClub || loadingMap.onGetTeam),
      hasFailed: Boolean(errorMap.onLazyGetTeamLeagueRanking),
    }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(teamRankingConfig, {
    dao,
    competition,
    competitionRankings,
  })
  const { selectedCompetitionTournamentId: tournamentId } = state
  const reload = () => {
    // The team's own failure is retried first, since the local ranking starts from that result.
    // With neither a failure there nor a chosen tournament, a reload does nothing.
    if (hasFailed) onLazyGetTeamLeagueRanking(true, competition?.tournamentId)
    else if (tournamentId) actions.onGetCompetitionRanking(tournamentId)
  }
  return (
    <ScoutingTeamRankingView
      {...team}
      rankings={state.competitionRankings}
      tournamentId={tournamentId}
      isLoading={isLoading || Boolean(loadingMap.onGetCompetitionRanking)}
      hasFailed={hasFailed || Boolean(errorMap.onGetCompetitionRanking)}
      onReload={reload}
      onChangeCompetition={actions.onChangeCompetition}
    />
  )
}
