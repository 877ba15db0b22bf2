import type { StageRanking } from '#/club/competitions/rankings'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { PressFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import type { Maybe } from '#/model/Maybe'
import type { FromTeam } from '#/navigation/routes'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ClubTeamsMap, ScoutingClub, SeasonClubMap, SeasonCompetition, SquadPlayer } from './clubRecords'

export type ScoutingTeamState = {
  rawClub: ScoutingClub | null
  /** Null for a team without season. */
  seasonId: string | null
  /** The team that is shown; at first the route's. */
  clubTeamId: string
  /** The team's main one in the season. */
  competition: SeasonCompetition | null
  clubTeamsMap: ClubTeamsMap
  seasonClubMap: SeasonClubMap
  seasonClubTeamCompetitions: SeasonCompetition[]
  /** Those of the main competition. */
  competitionRankings: StageRanking[]
  lastPlayedGames: GameSearchItem[]
  upcomingGames: GameSearchItem[]
  /** Of the whole season. */
  games: GameSearchItem[]
  players: SquadPlayer[]
}

/** Lazy ones load what isn't there, or anew when forced. */
export type ScoutingTeamActions = {
  onGetClub: () => ScoutingClub
  /** Starts loading all that belongs to the team in the season. */
  onGetTeam: (clubTeamId: string, seasonId: string | null) => void
  onLazyGetTeamPlayers: (force: boolean, teamId: string, seasonId?: string | null) => SquadPlayer[]
  onLazyGetTeamLeagueRanking: (force: boolean, tournamentId: Maybe<string>) => StageRanking[]
  onLazyGetTeamCalendar: (force: boolean, teamId: string) => GameSearchItem[]
  onGetLastPlayedGames: () => GameSearchItem[]
  onGetUpcomingGames: () => GameSearchItem[]
  onChangeOptions: (seasonId: string | null, clubTeamId: string) => void
}

export type PressPlayer = (userId: string, label: string, initialRouteName?: string) => void

/** What the page does with a press. */
export type ScoutingTeamNavigation = {
  onGoBack: () => void
  onPressTeamCalendar: (teamId: string, label?: string | null, tournamentId?: string) => void
  onPressCompetition: (competitionId: string, label?: string | null, tournamentId?: string) => void
  onPressFixtureAction: PressFixtureAction
  onPressPlayer: PressPlayer
  onPressCreatePlayer: (fromTeam: FromTeam | null) => void
  onPressCreateMultiPlayer: (fromTeam: FromTeam | null, defaultGender: 'M' | 'F') => void
}

export type ScoutingTeamValue = StoreValue<ScoutingTeamState, ScoutingTeamActions> &
  Pick<ScoutingTeamNavigation, 'onGoBack' | 'onPressFixtureAction' | 'onPressPlayer'> & {
    /** The route's. */
    teamId: string
    onPressTeamCalendar: (teamId: string, label?: string | null) => void
    onPressCompetition: (competitionId: string, label?: string | null) => void
    onPressCreatePlayer: () => void
    onPressCreateMultiPlayer: () => void
  }

/** The team whose page is open. */
export const ScoutingTeamContext = createStoreContext<ScoutingTeamValue>()

export const useScoutingTeam = <Slice>(select: (team: ScoutingTeamValue) => Slice): Slice =>
  useStoreSlice(ScoutingTeamContext, select)
