/*
 * Groups the results of players by indicator and adds their play time as one more statistic.
 * Results come per player; a map keyed by indicator id gathers them, so an indicator appears once
 * with a list of user values. Only players known to the game are kept, each with the side its team
 * plays on.
 */
import { convertSecondsToMinutes, isValidNumber } from '#/api/helpers/conversions'
import type { PlayerStatistics } from '#/api/services/performance'
import type { GamePlayer, GameStatistic, GameStatisticMap, GameTeamInfo, UserStatistic } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'

type Team = GameTeamInfo | null | undefined

/** By indicator, then "playTime" in minutes and hundredths that are seconds. What nobody has a value for is left out. */
export const computeGameUserStatistics = (
  { playerResults, indicators }: Partial<PlayerStatistics>,
  playersMap: Record<string, GamePlayer | undefined>,
  homeTeam: Team,
  awayTeam: Team,
): GameStatisticMap => {
  const players = Object.values(playersMap).filter((player) => player !== undefined)
  // No results means no statistics at all, play time included.
  if (!playerResults?.length || players.length === 0) return {}

  const findTeam = (teamId: string | null | undefined): UserStatistic['team'] => {
    // A player whose team is neither side stays in the statistics with the team null.
    if (!teamId) return null
    if (homeTeam?.teamId === teamId) return { ...homeTeam, teamSide: 'home' }
    return awayTeam?.teamId === teamId ? { ...awayTeam, teamSide: 'away' } : null
  }
  const toUserStatistic = (player: GamePlayer, value: number | string): UserStatistic => ({
    user: player.participant.userInfo,
    positionGroupId: player.positionGroupId,
    status: player.status,
    isCaptain: player.isCaptain,
    shirtNumber: player.shirtNumber,
    team: findTeam(player.teamId),
    value,
  })

  const secondaryTypes = new Map(indicators?.map(({ id, secondaryType }) => [id, secondaryType]))
  const statistics = new Map<string, GameStatistic>()
  for (const { userId, results } of playerResults) {
    const player = playersMap[userId]
    if (!player) continue
    for (const { id, name = '', value } of results) {
      if (!isValidNumber(value as string)) continue
      // The label is the name of the first valid result for this id; later names are ignored.
      const statistic = statistics.get(id) ?? {
        id,
        label: name,
        userStats: [],
        secondaryType: secondaryTypes.get(id),
      }
      statistic.userStats.push(toUserStatistic(player, value as number | string))
      statistics.set(id, statistic)
    }
  }

  // Play time comes from the players, not from the results, so a player without any result is
  // still counted. 125 seconds give 2.05.
  const userStats = players.flatMap((player) => {
    const minutes = convertSecondsToMinutes(player.computedPlayTime)
    return minutes === null ? [] : [toUserStatistic(player, minutes)]
  })
  if (userStats.length > 0) {
    statistics.set('playTime', { id: 'playTime', label: translate('game.play_time'), userStats, secondaryType: null })
  }
  return Object.fromEntries(statistics)
}
