/*
 * Holds the pure rules for narrowing down players when calling them up. One part builds the
 * initial filter values and applies them to a list of players. The other works out which teams,
 * groups and position groups are worth offering as filters. Missing players are treated as an
 * empty list throughout.
 */
import type { AccountFilters } from '#/club/account/AccountContext'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translateSportPositionGroup } from '#/i18n/labels'
import { getSportGroupsBySport, isSubstitutePositionGroup } from '#/model/positions'

/** Who is called up, by player id. */
export type SelectedPlayerMap = Readonly<Record<string, boolean | undefined>>

/** Empty lists let everybody through. */
export type ConvocationFilterValues = {
  teamIds: string[]
  groupIds: string[]
  positionGroupIds: string[]
  /** Ids of form types. */
  statusIds: string[]
}

type Players = TeamSeasonPlayer[] | null | undefined

/**
 * Spread copies share these arrays, so replace a list instead of pushing into it, or every later
 * use would start with the change.
 */
export const emptyFilters: ConvocationFilterValues = { teamIds: [], groupIds: [], positionGroupIds: [], statusIds: [] }

/** Nothing when the players can't be filtered. */
export const computeInitialFiltersValues = (
  hasFilter: boolean | undefined,
  teamId: string | null | undefined,
): ConvocationFilterValues | null => (hasFilter ? { ...emptyFilters, teamIds: teamId ? [teamId] : [] } : null)

/**
 * Goes through the players and not the map, so the result keeps their order, and a selected id
 * without a player is dropped.
 */
export const computeSelectedPlayerList = (selectionMap: SelectedPlayerMap | null | undefined, players: Players) =>
  (players ?? []).filter(({ playerId }) => selectionMap?.[playerId])

export const computeConvocationFilteredPlayers = (players: Players, filters: ConvocationFilterValues | null) => {
  // Null means that filtering is off, so everybody is returned.
  if (!filters) return players ?? []
  // One shared value is enough: teams `first` and `youth` pass a filter for `youth` and `other`. A
  // missing value never matches, so a player without a status drops out as soon as a status is
  // chosen.
  const passes = (allowed: string[], values: (string | null | undefined)[]) =>
    allowed.length === 0 || values.some((value) => value && allowed.includes(value))
  // The four criteria must all pass. Status `apte` with position group `2` therefore excludes a
  // player who has just one of the two.
  return (players ?? []).filter(
    ({ teams, groups, status, positionGroupId }) =>
      passes(
        filters.teamIds,
        (teams ?? []).map(({ teamId }) => teamId),
      ) &&
      passes(
        filters.groupIds,
        (groups ?? []).map(({ groupId }) => groupId),
      ) &&
      passes(filters.statusIds, [status]) &&
      passes(filters.positionGroupIds, [positionGroupId]),
  )
}

/** Those that somebody of the players belongs to. */
export const filterGroups = (groups: AccountFilters['groups'] | null | undefined, players: Players) => {
  const usedIds = new Set((players ?? []).flatMap((player) => (player.groups ?? []).map(({ groupId }) => groupId)))
  return (groups ?? []).filter(({ groupId }) => usedIds.has(groupId))
}

/** What the filters offer for these players. */
export const filterFiltersValues = (
  accountFilters: AccountFilters | null | undefined,
  playerTeamIds: string[] | null | undefined,
  players: Players,
  sportId: string | null,
  isReferee: boolean,
): AccountFilters | null => {
  if (!accountFilters) return null
  const { teams, groups } = accountFilters
  // The spread keeps whatever isn't narrowed here, such as the statuses. Position groups are built
  // from the sport instead, replacing those of the account.
  return {
    ...accountFilters,
    teams: playerTeamIds?.length ? teams.filter(({ teamId }) => playerTeamIds.includes(teamId)) : teams,
    groups: filterGroups(groups, players),
    positionGroups: getSportGroupsBySport(sportId, isReferee)
      .filter((groupId) => !isSubstitutePositionGroup(groupId))
      .map((positionGroupId) => ({
        sportId: sportId ?? '',
        positionGroupId,
        name: translateSportPositionGroup(sportId, positionGroupId),
      })),
  }
}
