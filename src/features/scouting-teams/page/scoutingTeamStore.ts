/*
 * Loads and holds what the page of a scouting team shows. Control runs in a chain: the club is
 * fetched on mount, its answer fixes the season, `onGetTeam` picks the competition, and only then
 * are ranking, calendar, squad and the past and upcoming games requested. A new choice of season
 * or team enters at `onGetTeam`, while a reload asked for by another screen starts again at the
 * club. The later steps read season and team from the state, so these must be set before the chain
 * goes on.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { onSearchAccountGames } from '#/api/services/games'
import { onGetCompetitionRanking, onGetTeamPlayersFromAccount, onSearchClubByTeamId } from '#/api/services/scouting'
import { type StageRanking, sortCompetitionRankings } from '#/club/competitions/rankings'
import { computeTeamName, sortByTeamTypeAndName } from '#/club/competitions/teamNames'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { PlayerStatusesValue } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { translateScouting } from '#/i18n/toolkit'
import { GameLookup, type SportId } from '#/model/enums'
import type { NavigatorActions, NavigatorState } from '#/navigation/navigatorStore'
import { alert } from '#/platform/alert'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { SCOUTING_NO_SEASON_ID, type ScoutingClub, type SquadPlayer } from './clubRecords'
import {
  computeSeasonClubMap,
  findCompetitionsForTeamForSeason,
  findDefaultSeasonMatchingTeamAndTournament,
  findFirstSeasonIdMatchingTeamId,
} from './clubSeasons'
import type { ScoutingTeamActions, ScoutingTeamState } from './ScoutingTeamContext'
import { sortAccountTeamPlayers } from './squads'
import { computeTeamCalendarPayload, getNextGamesFilters } from './teamGames'

export type ScoutingTeamProps = Pick<ScoutingUserDataValue, 'onGetUsersStatuses' | 'onLazyGetEntitiesAdditionalsData'> &
  Pick<PlayerStatusesValue, 'onLazyGetScoutingPlayerStatuses'> &
  Pick<NavigatorState, 'realoadScoutingTeamId'> &
  Pick<NavigatorActions, 'onSetReloadScoutingTeamId'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    sportId: SportId | null
    locale: string
    /** The account has the data of the leagues. */
    canSeeRankings: boolean
    /**
     * The team the page was opened with; the one on show is `clubTeamId` in the state and may
     * differ after a new choice.
     */
    teamId: string
    /**
     * If given, the page opens with the season of this tournament where the team took part in it.
     */
    tournamentId?: string | null
    onGoBack: () => void
  }

/** For the `catch` of a request: tells that there is no such team. The failure goes on to the caller. */
const teamClubDoesNotExistCatch = (error: unknown, onPress: () => void): Promise<never> => {
  // Other failures raise no alert here. Either way the rejection continues, so the store still
  // counts the request as failed.
  if (error instanceof NotFoundError) {
    const buttons = [{ text: translateScouting('ok'), onPress }]
    alert(translateScouting('warning'), translateScouting('team.team_data_not_found'), buttons, { cancelable: true })
  }
  return Promise.reject(error)
}

/**
 * For the `catch` of requests where not found just means that there is nothing: it yields the
 * given value, and other errors are thrown on.
 */
const ifNotFound =
  <Value>(value: Value) =>
  (error: unknown) => {
    if (error instanceof NotFoundError) return value
    throw error
  }

/** The service leaves out lists without entries. */
const completeClub = (club: ScoutingClub): ScoutingClub => ({
  ...club,
  seasons: (club.seasons ?? []).map((season) => ({
    ...season,
    competitions: (season.competitions ?? []).map((played) => ({ ...played, teamIds: played.teamIds ?? [] })),
  })),
  clubTeams: (club.clubTeams ?? [])
    .map((team) => ({ ...team, name: computeTeamName(team) }))
    .sort(sortByTeamTypeAndName),
})

/**
 * A reload keeps the chosen season as long as the team still belongs to it. Otherwise the season
 * of the tournament asked for comes first, then the first one that has the team: for team 1,
 * 't2024' leads to 's2024'.
 */
const chooseSeason = ({ seasonId, clubTeamId, seasonClubMap }: ScoutingTeamState, p: ScoutingTeamProps) => {
  if (seasonId && seasonClubMap.get(seasonId)?.clubTeamIds.includes(clubTeamId)) return seasonId
  const found =
    findDefaultSeasonMatchingTeamAndTournament(p.teamId, seasonClubMap, p.tournamentId) ??
    findFirstSeasonIdMatchingTeamId(seasonClubMap, p.teamId)
  // The id that stands for no season stays out of the state, where null says so; `onGetTeam` puts
  // it back for its lookup.
  return found === SCOUTING_NO_SEASON_ID ? null : found
}

const searchNextGames = (
  { clubTeamId, clubTeamsMap, seasonId }: ScoutingTeamState,
  { dao, accountSubscriptionId, sportId, locale }: ScoutingTeamProps,
  lookup: GameLookup,
) => {
  // Whether the team is official comes from the loaded club, so this search has to wait for
  // `onGetClub`.
  const team = { id: clubTeamId, isOfficial: clubTeamsMap[clubTeamId]?.isOfficial }
  const filters = getNextGamesFilters(team, seasonId, lookup, locale)
  return onSearchAccountGames<GameSearchItem>(dao, accountSubscriptionId, filters, sportId)
    .then(({ games }) => games ?? [])
    .catch(ifNotFound<GameSearchItem[]>([]))
}

/** Season and team change under a request on its way: only the answer for the last choice counts. */
const conflictPolicy = ConflictPolicy.KEEP_LAST

export const scoutingTeamActions: StoreConfig<ScoutingTeamState, ScoutingTeamProps, ScoutingTeamActions> = {
  name: 'ScoutingTeam',
  isErrorManaged: true,
  // The team is known from the start, while the season stays null until the club has answered.
  getInitialState: ({ teamId }) => ({
    rawClub: null,
    seasonId: null,
    clubTeamId: teamId,
    competition: null,
    clubTeamsMap: {},
    seasonClubMap: new Map(),
    seasonClubTeamCompetitions: [],
    competitionRankings: [],
    lastPlayedGames: [],
    upcomingGames: [],
    games: [],
    players: [],
  }),
  initialActionsMarkedLoading: ['onGetClub', 'onGetUpcomingGames', 'onGetLastPlayedGames'],
  onMount: ({ a }) => a.onGetClub(),
  onPropsChange: {
    getDeps: ({ realoadScoutingTeamId }) => [realoadScoutingTeamId],
    sideEffects: ({ s, a, p }) => {
      // Compares with the team on show, so null and the ids of other teams are passed over.
      if (p.realoadScoutingTeamId !== s.clubTeamId) return
      // At once, so that the team's next change is noticed even if this reload fails.
      p.onSetReloadScoutingTeamId(null)
      // Leads on to `onGetTeam`, which requests the team's lists anew as well.
      a.onGetClub()
    },
  },
  actions: {
    onGetClub: {
      conflictPolicy,
      getPromise: ({ p: { dao, accountSubscriptionId, teamId, onGoBack } }) =>
        onSearchClubByTeamId<ScoutingClub>(dao, accountSubscriptionId, teamId)
          .then(completeClub)
          .catch((failure) => teamClubDoesNotExistCatch(failure, onGoBack)),
      effects: ({ s, p, res }) => {
        const seasonClubMap = computeSeasonClubMap(res, true)
        // `chooseSeason` gets the new map mixed into the old state, because `s` still holds the
        // map from before this answer.
        return {
          rawClub: res,
          seasonClubMap,
          seasonId: chooseSeason({ ...s, seasonClubMap }, p),
          clubTeamsMap: Object.fromEntries(res.clubTeams.map((team) => [team.id, team])),
        }
      },
      // By now the state has the season just chosen, so the next step gets it and not the earlier
      // one.
      sideEffects: ({ s, a }) => a.onGetTeam(s.clubTeamId, s.seasonId),
    },
    onGetTeam: {
      conflictPolicy,
      // Nothing has to be fetched, but as a promise this step has a loading state and a conflict
      // policy like the others.
      getPromise: () => Promise.resolve(),
      effects: ({ s, args: [clubTeamId, seasonId] }) => {
        const seasonKey = seasonId ?? SCOUTING_NO_SEASON_ID
        const competitions = findCompetitionsForTeamForSeason(s.seasonClubMap, seasonKey, clubTeamId) ?? []
        // The first competition of the season is the one whose ranking is shown; a team without
        // any gets null and thus an empty ranking.
        return { seasonClubTeamCompetitions: competitions, competition: competitions[0] ?? null }
      },
      // `true` forces each of the lazy requests, since lists still in the state belong to the
      // previous choice.
      sideEffects: ({ s, a, p, args: [clubTeamId, seasonId] }) => {
        a.onLazyGetTeamLeagueRanking(true, s.competition?.tournamentId)
        a.onLazyGetTeamCalendar(true, clubTeamId)
        a.onLazyGetTeamPlayers(true, clubTeamId, seasonId)
        a.onGetLastPlayedGames()
        a.onGetUpcomingGames()
        // Everything has just been requested anew, which also settles a reload that was still
        // asked for.
        p.onSetReloadScoutingTeamId(null)
      },
    },
    onLazyGetTeamPlayers: {
      conflictPolicy,
      // The default applies only if the season is left out. `onGetTeam` passes null for a team
      // without season, and null stays null.
      getPromise: ({ s, p: { dao, accountSubscriptionId }, args: [force, teamId, seasonId = s.seasonId] }) => {
        // Comes before the check for players already there: a team without season must get an
        // empty squad, not keep that of the team before.
        if (!seasonId || !teamId) return Promise.resolve([])
        // Without force, players already there are enough and no request is made.
        if (!force && s.players.length > 0) return null
        return onGetTeamPlayersFromAccount<SquadPlayer>(dao, accountSubscriptionId, teamId, seasonId).then(
          ({ players }) => players ?? [],
        )
      },
      effects: ({ res }) => ({ players: sortAccountTeamPlayers(res) }),
      sideEffects: ({ p, res, args: [force] }) => {
        // Statuses only add to the squad, so their failure is ignored.
        p.onLazyGetScoutingPlayerStatuses(force).catch(noOp)
        // An empty squad leaves no ids to ask about.
        if (res.length === 0) return
        const userIds = res.map(({ korvelUserId }) => korvelUserId)
        p.onGetUsersStatuses(userIds)
        p.onLazyGetEntitiesAdditionalsData(userIds, [], force)
      },
    },
    onLazyGetTeamLeagueRanking: {
      conflictPolicy,
      getPromise: ({ s, p, args: [force, tournamentId] }) => {
        // Without a tournament or the right to see rankings the list is emptied, even if an
        // earlier ranking is still there.
        if (!tournamentId || !p.canSeeRankings) return Promise.resolve([])
        if (!force && s.competitionRankings.length > 0) return null
        // A tournament without a ranking answers with not found, which shows as an empty list and
        // not as an error.
        return onGetCompetitionRanking<StageRanking>(p.dao, tournamentId)
          .then(({ stageRankings }) => stageRankings ?? [])
          .catch(ifNotFound<StageRanking[]>([]))
      },
      effects: ({ res }) => ({ competitionRankings: sortCompetitionRankings(res) }),
    },
    onLazyGetTeamCalendar: {
      conflictPolicy,
      getPromise: ({ s, p: { dao, accountSubscriptionId, sportId, locale }, args: [force, teamId] }) => {
        // The season comes from the state, not from the arguments, so it has to be chosen before
        // this runs.
        const season = s.rawClub?.seasons.find(({ id }) => id === s.seasonId)
        const filters = computeTeamCalendarPayload(teamId, season, locale)
        // Where no search can be built for the team, the games of the previous choice are cleared.
        if (!filters) return Promise.resolve([])
        if (!force && s.games.length > 0) return null
        return onSearchAccountGames<GameSearchItem>(dao, accountSubscriptionId, filters, sportId, true)
          .then(({ games }) => games ?? [])
          .catch(ifNotFound<GameSearchItem[]>([]))
      },
      effects: ({ res }) => ({ games: res }),
    },
    onGetLastPlayedGames: {
      conflictPolicy,
      // Past and upcoming games use the same search and differ only in the direction of the
      // lookup.
      getPromise: ({ s, p }) => searchNextGames(s, p, GameLookup.Past),
      effects: ({ res }) => ({ lastPlayedGames: res }),
    },
    onGetUpcomingGames: {
      conflictPolicy,
      getPromise: ({ s, p }) => searchNextGames(s, p, GameLookup.Future),
      effects: ({ res }) => ({ upcomingGames: res }),
    },
    onChangeOptions: {
      // Sets season and team first, because the calendar and the searches for past and upcoming
      // games read them from the state. The club stays as loaded, since it holds all its teams and
      // seasons.
      effects: ({ args: [seasonId, clubTeamId] }) => ({ seasonId, clubTeamId }),
      sideEffects: ({ a, args: [seasonId, clubTeamId] }) => a.onGetTeam(clubTeamId, seasonId),
    },
  },
}
