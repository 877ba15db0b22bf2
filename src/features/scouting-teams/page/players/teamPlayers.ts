/*
 * Holds the rules of the players tab, apart from any component or state. Two validators turn what
 * was stored, possibly partial or outdated, into complete display options and filters. The other
 * functions apply the filters to the squad and to the team's competitions, and tell whether they
 * differ from the defaults.
 */
import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import { foldText } from '#/forms/convertDiacritics'
import { isValueInEnum } from '#/model/isValueInEnum'
import type { SeasonCompetition, SquadPlayer } from '../clubRecords'

/** The columns that can be chosen, in their order. */
export const TeamPlayersTableCol = {
  ShirtNumber: 'shirtNumber',
  Age: 'age',
  BirthDate: 'birthDate',
  Citizenship: 'citizenship',
  Height: 'height',
  Weight: 'weight',
  Laterality: 'laterality',
  ContractEndDate: 'contractEndDate',
  GamesPlayed: 'gamesPlayed',
  GamesStarted: 'gamesStarted',
  MinutesPlayed: 'minutesPlayed',
  Goals: 'goals',
  Assists: 'assists',
  YellowCards: 'yellowCards',
  RedCards: 'redCards',
} as const
/**
 * The union of the values above, so a column added there belongs to the type at once.
 */
export type TeamPlayersTableCol = (typeof TeamPlayersTableCol)[keyof typeof TeamPlayersTableCol]

/**
 * Keeps the order of declaration, which has a meaning: what stands from `GamesPlayed` on, at index
 * 8, is titled as statistics. A new column must go on the right side of it.
 */
export const teamPlayersTableCols = Object.values(TeamPlayersTableCol)

export type TeamPlayersDisplayOptions = {
  viewType: 'grid' | 'table'
  useNickname: boolean
  /** Empty for all of them. */
  visibleCols: TeamPlayersTableCol[]
}

export type TeamPlayersFilters = {
  /** Empty for everybody. */
  positionIds: string[]
  /** Whose statistics are summed. */
  competitionIds: string[]
  /** Sums all that the team plays. */
  showCurrentTeam: boolean
}

/**
 * A missing or empty list becomes all 15 columns, and unknown names are dropped. If none of the
 * stored names is known the result is empty, which again stands for all.
 */
const validateVisibleTeamPlayersCols = (cols: TeamPlayersTableCol[] | null | undefined) =>
  cols?.length ? cols.filter((col) => isValueInEnum(TeamPlayersTableCol, col)) : teamPlayersTableCols

/**
 * `visibleCols` is set after the spread, so the checked list wins over the stored one. Spreading
 * null or undefined adds nothing and leaves the defaults.
 */
export const validateInitialDisplayOptions = (
  stored: Partial<TeamPlayersDisplayOptions> | null | undefined,
): TeamPlayersDisplayOptions => ({
  viewType: 'grid',
  useNickname: false,
  ...stored,
  visibleCols: stored ? validateVisibleTeamPlayersCols(stored.visibleCols) : [],
})

/**
 * Also the measure for the badge: filters equal to these count as none.
 */
export const defaultPlayerFilters: TeamPlayersFilters = { positionIds: [], competitionIds: [], showCurrentTeam: true }

/** The user's filters serve the teams of all sports: what this one doesn't have is left out. */
export const validateInitialFilters = (
  stored: Partial<TeamPlayersFilters> | null | undefined,
  competitions: SeasonCompetition[],
  sportId: string | null,
): TeamPlayersFilters => {
  // Fields that weren't stored come from the defaults, so both lists exist when they are filtered
  // below.
  const filters = { ...defaultPlayerFilters, ...stored }
  const positions = listSettablePositionGroup(sportId)
  const competitionIds = filters.competitionIds.filter((id) =>
    competitions.some((competition) => competition.id === id),
  )
  // Once no competition is left, `showCurrentTeam` is forced on; otherwise the filters would speak
  // of a choice that is empty.
  return {
    ...filters,
    positionIds: filters.positionIds.filter((id) => positions.includes(id)),
    competitionIds,
    showCurrentTeam: competitionIds.length === 0 || filters.showCurrentTeam,
  }
}

export const filterAccountTeamPlayers = (
  players: SquadPlayer[],
  { positionIds }: TeamPlayersFilters,
  searchText: string | null | undefined,
): SquadPlayer[] => {
  // A blank search becomes an empty text, which every name includes, so it leaves nobody out.
  const search = foldText(searchText?.trim())
  // Éric Dubois is searched as 'eric dubois eric', which holds both 'eric dub' and 'dubois eric'.
  // Name and position must both fit, and a player without a position drops out as soon as one is
  // chosen.
  return players.filter(
    ({ firstName, lastName, position }) =>
      // Whichever name comes first.
      foldText(`${firstName ?? ''} ${lastName ?? ''} ${firstName ?? ''}`).includes(search) &&
      (positionIds.length === 0 || positionIds.includes(position ?? '')),
  )
}

/** The tournaments whose statistics are summed. */
export const retrieveStatsCompetitionIds = (
  competitions: SeasonCompetition[],
  { competitionIds, showCurrentTeam }: TeamPlayersFilters,
): string[] => {
  const tournamentIds = competitions.map(({ tournamentId }) => tournamentId)
  // `showCurrentTeam` outweighs the chosen competitions, which stay in the filters meanwhile.
  if (competitionIds.length === 0 || showCurrentTeam) return tournamentIds
  return competitionIds.filter((id) => tournamentIds.includes(id))
}

/**
 * Compares JSON texts, in which the order of the keys counts. Filters must keep the order of the
 * defaults, as they do when these are spread first.
 */
export const shouldShowTeamFiltersBadge = (filters: TeamPlayersFilters): boolean =>
  JSON.stringify(filters) !== JSON.stringify(defaultPlayerFilters)
