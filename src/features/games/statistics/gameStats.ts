/*
 * Turns the statistics of a game into what its screens show. sortUserStatsMap fixes the order, and
 * filterStats, the select options and the players' records keep it, as they only map or filter the
 * sorted entries. The functions return new objects and leave their input as it is, which lets the
 * store start from the same unfiltered statistics after each change of a filter.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import type { GameTeam } from '#/club/games/GameTeamLogo'
import type {
  GamePlayer,
  GameStatistic,
  GameStatisticMap,
  GameTeamSheet,
  GameV2,
  UserStatistic,
} from '#/club/games/gameRecords'
import type { UserInfo } from '#/club/people/personRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { PlayerCompositionStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { matchUserName } from '../lineup/players/matchUserName'
import { LAST_RANK, MAIN_STAT_IDS_ORDER, SECONDARY_TYPES_ORDER } from './statisticsOrder'

/** In the order of their display. */
export type SortedStatistics = Record<string, (GameStatistic & { key: string }) | undefined>

/**
 * An empty list doesn't restrict anything; entries within a list are alternatives, and the four
 * fields have to be met together.
 */
export type StatisticFilters = {
  statTypes: string[]
  statIds: string[]
  positionGroupIds: string[]
  onlyStarter: boolean
}

/** A player with all of his values; without one where nothing was measured. */
export type PlayerStats = Pick<GamePlayer, 'status' | 'isCaptain' | 'positionGroupId' | 'shirtNumber'> & {
  user: UserInfo
  team: GameTeam | null
  stats: Record<string, PlayerStat>
}
export type PlayerStat = { id: string; label: string; value: UserStatistic['value'] | null }
export type PlayerStatsMap = Record<string, PlayerStats | undefined>

/** The choice of both teams. */
export const ALL_TEAMS = 'all'

export const emptyFilters: StatisticFilters = {
  statTypes: [],
  statIds: [],
  positionGroupIds: [],
  onlyStarter: false,
}

const rankOf = (id: string) => MAIN_STAT_IDS_ORDER[id] ?? LAST_RANK
const typeRankOf = (type: string) => SECONDARY_TYPES_ORDER[type] ?? LAST_RANK

const compareStatistics = (one: GameStatistic, other: GameStatistic) => {
  // A statistic without a type isn't compared by type at all. For playTime without one the result
  // is 0, so its rank 0 decides and puts it first.
  const byType =
    one.secondaryType && other.secondaryType ? typeRankOf(one.secondaryType) - typeRankOf(other.secondaryType) : 0
  // Each 0 hands over to the next criterion: ranks 1 and 3 give -2 and settle it, two unlisted ids
  // give 1000 - 1000 = 0 and leave it to the labels.
  return byType || rankOf(one.id) - rankOf(other.id) || compareLabels(one, other)
}

const listStatistics = (statistics: Maybe<GameStatisticMap>) =>
  Object.values(statistics ?? {}).filter((statistic) => statistic !== undefined)

/**
 * The order lives in the insertion order of the keys. JavaScript would move keys that look like
 * whole numbers to the front, so it holds only for other ids.
 */
export const sortUserStatsMap = (statistics: Maybe<GameStatisticMap>): SortedStatistics =>
  Object.fromEntries(
    listStatistics(statistics)
      .sort(compareStatistics)
      .map((statistic) => [statistic.id, { ...statistic, key: statistic.id }]),
  )

/** What has no type belongs to all of them. */
const isOfStatTypes = ({ secondaryType }: GameStatistic, statTypes: readonly string[]) =>
  statTypes.length === 0 || !secondaryType || statTypes.includes(secondaryType)

/** Keeps the statistics with the players who pass. One without such players is left out. */
export const filterStats = (
  statistics: Maybe<SortedStatistics>,
  selectedTeamId: Maybe<string>,
  { statTypes, statIds, positionGroupIds, onlyStarter }: StatisticFilters,
  search: string,
): SortedStatistics => {
  // A value without a user passes as long as nobody is searched for.
  const passes = ({ user, team, positionGroupId, status }: UserStatistic) =>
    (!selectedTeamId || selectedTeamId === ALL_TEAMS || team?.teamId === selectedTeamId) &&
    (positionGroupIds.length === 0 || positionGroupIds.includes(positionGroupId ?? '')) &&
    (!onlyStarter || status === PlayerCompositionStatus.Starter) &&
    (!search || (Boolean(user) && matchUserName(user, search)))

  // flatMap drops a statistic by getting an empty list for it and keeps the order of the rest. The
  // passing players go into a copy, so the unfiltered statistic is still whole for the next
  // choice.
  const kept = Object.entries(statistics ?? {}).flatMap(([id, statistic]) => {
    if (!statistic || !isOfStatTypes(statistic, statTypes)) return []
    if (statIds.length > 0 && !statIds.includes(id)) return []
    const userStats = statistic.userStats.filter(passes)
    return userStats.length > 0 ? [[id, { ...statistic, userStats }]] : []
  })
  return Object.fromEntries(kept)
}

/** The highest values; all of them without a limit. */
export const getStatTopPlayers = (statistic: Maybe<Pick<GameStatistic, 'userStats'>>, limit?: number) =>
  [...(statistic?.userStats ?? [])].sort((one, other) => Number(other.value) - Number(one.value)).slice(0, limit)

export const getStatsDisplayValue = (statId: Maybe<string>, value: Maybe<UserStatistic['value']>): string => {
  if (!statId) return ''
  // 0 is a valid number and is shown; a missing or invalid value becomes a dash.
  if (!isValidNumber(value)) return '-'
  return statId === 'playTime' ? translate('x_minutes_numerical', { count: Number(value) }) : String(value)
}

export const generateUsersStatsMapForTeam = (
  statistics: Maybe<GameStatisticMap>,
  side: Maybe<GameTeamSheet>,
): PlayerStatsMap => {
  // A map of values by user for each statistic, made before the players are walked through, saves
  // a search of the whole list for every player.
  const sorted = listStatistics(sortUserStatsMap(statistics)).map(({ id, label, userStats }) => ({
    id,
    label,
    values: new Map(userStats.map(({ user, value }) => [user?.id, value])),
  }))
  // The team sheet decides who gets a record: someone with values who isn't on it has none here.
  return Object.fromEntries(
    (side?.players?.players ?? []).map((player) => {
      const user = player.participant.userInfo
      const stats = sorted.map(({ id, label, values }) => [id, { id, label, value: values.get(user.id) ?? null }])
      const { status, isCaptain, positionGroupId, shirtNumber } = player
      const team = side?.team ?? null
      return [
        user.id,
        { user, status, isCaptain, positionGroupId, shirtNumber, team, stats: Object.fromEntries(stats) },
      ]
    }),
  )
}

/**
 * A player on both sheets ends up with the record of the away team, as it is spread last.
 */
export const generateUsersStatsMap = (statistics: Maybe<GameStatisticMap>, game: Maybe<GameV2>): PlayerStatsMap => ({
  ...generateUsersStatsMapForTeam(statistics, game?.teams.home),
  ...generateUsersStatsMapForTeam(statistics, game?.teams.away),
})

export const getGameStatsValues = (
  statistics: Maybe<GameStatisticMap>,
  statTypes: readonly string[] = [],
): SelectOption<string>[] =>
  listStatistics(sortUserStatsMap(statistics))
    .filter((statistic) => isOfStatTypes(statistic, statTypes))
    .map(({ id, label }) => ({ value: id, label }))

/** Statistics of a type that is no longer chosen go with it. */
export const changeFilter = (
  filters: StatisticFilters,
  name: string,
  value: unknown,
  statistics: Maybe<GameStatisticMap>,
): StatisticFilters => {
  // The name isn't checked: the form's field names have to equal the keys of StatisticFilters.
  const changed = { ...filters, [name]: value }
  if (name !== 'statTypes') return changed
  const isOffered = (id: string) => {
    const statistic = statistics?.[id]
    // An id that the statistics don't know stays, so no choice is lost while they are null.
    return !statistic || isOfStatTypes(statistic, changed.statTypes)
  }
  return { ...changed, statIds: changed.statIds.filter(isOffered) }
}

/**
 * The team and the search text don't count as filters here. A missing list is an empty one, but
 * onlyStarter has to be false itself.
 */
export const haveEmptyFiltersGameStats = (filters: Partial<StatisticFilters>) =>
  !filters.statIds?.length &&
  !filters.statTypes?.length &&
  !filters.positionGroupIds?.length &&
  filters.onlyStarter === false
