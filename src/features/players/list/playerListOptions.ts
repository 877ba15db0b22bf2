/*
 * Derives the filter choices of the player list from teams and players, and converts the user's
 * ticks to and from their stored form. Players without a position group, or without a group of the
 * account, are gathered under ids of their own, so they can be ticked too. Saving leaves out
 * filters with everything ticked, and restoring reads a missing filter as everything, so the two
 * have to change together.
 */
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import type { ModuleFlags } from '#/session/profile/permissions'
import type { ProfileTeam } from '#/session/profile/processProfile'

/**
 * These two ids share lists with real ones, so a real group must not use them.
 */
export const NO_POSITION_GROUP = 'no_position_group'
export const NO_GROUP = 'no_group'

/** What is ticked in each filter. */
export type PlayerListFilterValues = {
  teamIds: string[]
  positionGroupIds: string[]
  formTypes: string[]
  /** None leaves everybody. */
  groupIds: string[]
}

export type PlayerGroup = { groupId: string; name?: string; accountSubscriptionId?: string }

/** What can be filtered by. */
export type PlayerListOptions<FormType = { id: string; label?: string | null }> = {
  teams: ProfileTeam[]
  positionGroups: { value: string; label: string }[]
  formTypes: FormType[]
  groups: PlayerGroup[]
}

/** Teams whose players the user may see. */
export const getPlayerListTeams = (
  teams: ProfileTeam[],
  permissionsMap: Record<string, Partial<ModuleFlags> | undefined>,
) => teams.filter(({ teamId }) => permissionsMap[teamId]?.player)

/**
 * Ids are compared as numbers, so real ones have to be numeric strings; NO_POSITION_GROUP gets the
 * largest safe integer and comes last. '10', '2' and a missing id become '2', '10',
 * 'no_position_group'.
 */
export const getPositionGroupIdsFromPlayers = (players: TeamSeasonPlayer[]): string[] => {
  const getOrder = (id: string) => (id === NO_POSITION_GROUP ? Number.MAX_SAFE_INTEGER : Number(id))
  const ids = new Set(players.map(({ positionGroupId }) => positionGroupId || NO_POSITION_GROUP))
  return [...ids].sort((one, other) => getOrder(one) - getOrder(other))
}

export const getPositionGroupValuesFromPlayers = (players: TeamSeasonPlayer[], sportId: SportId | null) =>
  getPositionGroupIdsFromPlayers(players).map((id) => ({
    value: id,
    label: id === NO_POSITION_GROUP ? translate('without_position') : translateSportPositionGroup(sportId, id),
  }))

const listOwnGroups = ({ groups }: TeamSeasonPlayer, accountSubscriptionId: string | null): PlayerGroup[] =>
  (groups ?? []).filter((group) => group.accountSubscriptionId === accountSubscriptionId)

/**
 * One player in g1 and another only in a different account's group give ['g1', 'no_group'].
 */
export const getGroupIdsFromPlayers = (players: TeamSeasonPlayer[], accountSubscriptionId: string | null): string[] => {
  const ids = players.flatMap((player) => {
    const own = listOwnGroups(player, accountSubscriptionId)
    return own.length > 0 ? own.map(({ groupId }) => groupId) : NO_GROUP
  })
  return [...new Set(ids)]
}

/** The account's own groups, and one for whoever is in none of them. */
export const getGroupsFromPlayers = (
  players: TeamSeasonPlayer[],
  accountSubscriptionId: string | null,
): PlayerGroup[] => {
  const own = players.flatMap((player) => listOwnGroups(player, accountSubscriptionId))
  // Of several entries with the same groupId the last one wins. An id without an entry here is
  // NO_GROUP, since the other ids come from the same groups.
  const groups = new Map(own.map((group) => [group.groupId, group]))
  return getGroupIdsFromPlayers(players, accountSubscriptionId).map(
    (id) => groups.get(id) ?? { groupId: NO_GROUP, name: translate('group.without_group') },
  )
}

/**
 * Gives one form type per distinct status, in order of first appearance; a status without an entry
 * in the map adds nothing, because flatMap flattens the empty array away.
 */
export const getFormTypeFromPlayers = <FormType>(
  players: TeamSeasonPlayer[],
  formTypesMap: Record<string, FormType | undefined>,
): FormType[] => [...new Set(players.map(({ status }) => status))].flatMap((status) => formTypesMap[status ?? ''] ?? [])

export type StoredPlayerFilters = Partial<PlayerListFilterValues> & { seasonId?: string | null }

const listAvailableIds = (options: PlayerListOptions): PlayerListFilterValues => ({
  teamIds: options.teams.map(({ teamId }) => teamId),
  positionGroupIds: options.positionGroups.map(({ value }) => value),
  formTypes: options.formTypes.map(({ id }) => id),
  groupIds: options.groups.map(({ groupId }) => groupId),
})
const filterNames = ['teamIds', 'positionGroupIds', 'formTypes', 'groupIds'] as const

/** Without the lists in which everything is ticked: a status that nobody had so far would be missing there. */
export const getFiltersToStore = (
  options: PlayerListOptions,
  filters: PlayerListFilterValues,
): Partial<PlayerListFilterValues> => {
  const available = listAvailableIds(options)
  // One available id left unticked is enough to keep a list: with t1 and t2 available and only t1
  // ticked, teamIds is stored as ['t1'].
  const narrowed = filterNames.filter((name) => available[name].some((id) => !filters[name].includes(id)))
  return Object.fromEntries(narrowed.map((name) => [name, filters[name]]))
}

/** What the user chose last time in this season, as far as it still exists; otherwise everything. */
export const restoreFilters = (
  options: PlayerListOptions,
  stored: StoredPlayerFilters | null | undefined,
  seasonId: string | null,
): PlayerListFilterValues => {
  const available = listAvailableIds(options)
  // Filters stored without a seasonId are applied to whichever season is selected.
  if (stored?.seasonId && stored.seasonId !== seasonId) return available
  const restore = (name: (typeof filterNames)[number]) => {
    const chosen = stored?.[name]
    // Stored ids that are gone are dropped: ['t1', 't9'] with t1 and t2 available leaves ['t1'].
    // If nothing is left, as with ['t9'], everything is ticked; a list that was stored empty stays
    // empty.
    const kept = available[name].filter((id) => !chosen || chosen.includes(id))
    return kept.length > 0 || chosen?.length === 0 ? kept : available[name]
  }
  return {
    teamIds: restore('teamIds'),
    positionGroupIds: restore('positionGroupIds'),
    formTypes: restore('formTypes'),
    groupIds: restore('groupIds'),
  }
}
