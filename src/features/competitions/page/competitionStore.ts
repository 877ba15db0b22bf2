/*
 * Holds the state of one competition page: the competition, the chosen season, its ranking and its
 * calendar. Loading the competition comes first, as its effects pick the season from which the
 * ranking and calendar requests are built. Choosing another season only replaces it in the state;
 * the caller then has to request ranking and calendar again. Each request keeps only the answer to
 * its last call, so a slow answer for an earlier season can't replace a newer one.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onGetCompetition } from '#/api/services/clubDatabase'
import { onSearchAccountGames } from '#/api/services/games'
import { onGetCompetitionRanking } from '#/api/services/scouting'
import { type StageRanking, sortCompetitionRankings } from '#/club/competitions/rankings'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { translateScouting } from '#/i18n/toolkit'
import { CompetitionFormat, type SportId } from '#/model/enums'
import { alert } from '#/platform/alert'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { CompetitionActions, CompetitionState } from './CompetitionContext'
import {
  buildCompetitionCalendarPayload,
  findCurrentPhase,
  getCompetitionScheduleByPhase,
  UNKNOWN_PHASE,
} from './competitionSchedule'
import {
  extractTournamentId,
  findMostRecentTournament,
  sortTournaments,
  validateTournamentIdFromParams,
} from './tournaments'

export type CompetitionProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  sportId: SportId | null
  competitionId: string
  /** The one to begin with. */
  tournamentId?: string | null
  /**
   * Called from the alert's button when the competition no longer exists.
   */
  onGoBack: () => void
}

/** For the `catch` of a request: tells that the competition is gone. The failure goes on to the caller. */
export const competitionDoesNotExistCatch = (error: unknown, onPress: () => void): Promise<never> => {
  if (error instanceof NotFoundError) {
    const buttons = [{ text: translateScouting('ok'), onPress }]
    alert(translateScouting('warning'), translateScouting('competition.does_not_exist'), buttons, { cancelable: true })
  }
  return Promise.reject(error)
}

/** Another season may be chosen while an answer is on its way: only the one for the last choice counts. */
const managed = { isErrorManaged: true, conflictPolicy: ConflictPolicy.KEEP_LAST }

export const competitionStore: StoreConfig<CompetitionState, CompetitionProps, CompetitionActions> = {
  name: 'Competition',
  getInitialState: () => ({
    competition: null,
    competitionRankings: [],
    tournament: null,
    scheduleSectionMap: {},
    phaseId: '',
  }),
  getOwner: ({ competitionId }) => [competitionId],
  initialActionsMarkedLoading: ['onGetCompetition'],
  onPropsChange: {
    // The starting tournament is left out here, as it is read only when a loaded competition is
    // applied.
    getDeps: ({ competitionId }) => [competitionId],
    sideEffects: ({ a }) => a.onGetCompetition(),
    onMountDeferred: true,
  },
  actions: {
    onGetCompetition: {
      ...managed,
      rejectPromiseOnError: true,
      getPromise: ({ p: { dao, accountSubscriptionId, competitionId, onGoBack } }) =>
        onGetCompetition(dao, accountSubscriptionId, competitionId).catch((failure) =>
          competitionDoesNotExistCatch(failure, onGoBack),
        ),
      // The season asked for by the route wins; if it is absent or matches none, the most recent
      // one that has begun is taken. The sorted list goes into the state, as that choice relies on
      // its order.
      effects: ({ res, p: { tournamentId } }) => {
        if (!res) return {}
        const tournaments = sortTournaments(res.tournaments)
        return {
          competition: { ...res, tournaments },
          tournament:
            validateTournamentIdFromParams(res.officialLinks?.[0], tournamentId, tournaments) ??
            findMostRecentTournament(tournaments) ??
            null,
        }
      },
    },

    onGetCompetitionCalendar: {
      ...managed,
      getPromise: async ({ s: { tournament }, p: { dao, accountSubscriptionId, sportId, competitionId } }) => {
        // Without a season the filter still works, with a range of months around today.
        const filters = buildCompetitionCalendarPayload(tournament, competitionId)
        if (!filters) return []
        const found = await onSearchAccountGames<GameSearchItem>(dao, accountSubscriptionId, filters, sportId, true)
        return found.games ?? []
      },
      effects: ({ s: { competition }, res }) => {
        // A competition that isn't loaded counts as no league, so numeric phases would then be
        // shown without the word for week.
        const isLeague = competition?.competitionFormat === CompetitionFormat.League
        const scheduleSectionMap = getCompetitionScheduleByPhase(res, isLeague)
        // An empty schedule has no current phase; the id then falls back to the unknown one.
        return { scheduleSectionMap, phaseId: findCurrentPhase(scheduleSectionMap) ?? UNKNOWN_PHASE }
      },
    },

    onGetCompetitionRanking: {
      ...managed,
      rejectPromiseOnError: true,
      getPromise: async ({ s: { competition, competitionRankings, tournament }, p: { dao }, args: [force] }) => {
        // Without force, a ranking in the state is reused whichever season it belongs to, so force
        // is needed after a change of season. An empty ranking is not reused and is requested
        // again.
        if (!force && competitionRankings.length > 0) return competitionRankings
        const tournamentId = extractTournamentId(competition, tournament)
        // Nobody has ranked what the official source doesn't know.
        if (!tournamentId) return []
        try {
          return (await onGetCompetitionRanking<StageRanking>(dao, tournamentId)).stageRankings ?? []
        } catch (failure) {
          // A cup without groups has no ranking, which is a result and not a failure. Anything
          // else is thrown on.
          if (failure instanceof NotFoundError) return []
          throw failure
        }
      },
      effects: ({ res }) => ({ competitionRankings: sortCompetitionRankings(res) }),
    },

    // Leaves the ranking and calendar of the former season in place until new ones arrive.
    onChangeTournament: ({ args: [tournament] }) => ({ tournament }),
    onSetTournamentPhase: ({ args: [phaseId] }) => ({ phaseId }),
  },
}
