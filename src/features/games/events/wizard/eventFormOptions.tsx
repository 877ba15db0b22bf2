/*
 * Turns players, periods and teams into options for the event form's selects. Players are grouped
 * by position, with those from the second list in a group of their own at the end.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import { allPositionGroupOrderMap } from '#/club/games/compositionRules'
import { GameTeamLogo } from '#/club/games/GameTeamLogo'
import { sortGamePlayers } from '#/club/games/gamePlayers'
import type { GamePeriod, GamePlayer, GameTeamInfo } from '#/club/games/gameRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { translatePlayer, translatePlayerCompositionStatusWithPlaytime, translatePositionGroup } from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { GamePlayerAvatar } from '../../lineup/players/GamePlayerAvatar'

/**
 * Players without a position come after the known positions and before the others, who have the
 * higher number.
 */
const withoutPositionOrder = 1000
const othersOrder = 1100

/** The team's players by position, everybody else below. */
export const getPlayerOptions = (players: GamePlayer[], otherPlayers: GamePlayer[]): SelectOption[] => {
  const options = sortGamePlayers([...players, ...otherPlayers]).map((player): SelectOption => {
    const { participant, status, positionGroupId, shirtNumber, computedPlayTime } = player
    const { id } = participant.userInfo
    // Compares by reference, so it relies on sortGamePlayers handing back the same player objects
    // and not copies.
    const isOther = otherPlayers.includes(player)
    const label = translatePlayer(participant.userInfo, true)
    // Parts that do not apply are falsy and are filtered out before joining. The position is
    // spelled out only for the others, whose group heading does not show it.
    const details = [
      status && translatePlayerCompositionStatusWithPlaytime(status, Boolean(computedPlayTime)),
      isOther && positionGroupId && translatePositionGroup(positionGroupId),
      isValidNumber(shirtNumber) && translateScouting('x_shirt_number', { x: shirtNumber }),
    ]
    const group = positionGroupId
      ? {
          groupId: translatePositionGroup(positionGroupId),
          groupOrder: allPositionGroupOrderMap[positionGroupId] ?? withoutPositionOrder,
        }
      : { groupId: translate('without_position'), groupOrder: withoutPositionOrder }
    return {
      value: id,
      label,
      subLabel: details.filter(Boolean).join(' - '),
      icon: <GamePlayerAvatar player={player} userId={id} name={label} shirtNumber={shirtNumber} />,
      ...(isOther ? { groupId: translate('others', { count: 2 }), groupOrder: othersOrder } : group),
    }
  })
  // Grouping is kept only when there are at least two groups; otherwise the group fields are
  // removed and the list is flat.
  if (new Set(options.map(({ groupId }) => groupId)).size > 1) return options
  return options.map(({ groupId, groupOrder, ...option }) => option)
}

/**
 * The number is the place in the list, not the period's own order, so the periods must arrive in
 * playing order.
 */
export const getPeriodOptions = (regularPeriods: GamePeriod[]): SelectOption[] =>
  regularPeriods.map(({ generic }, index) => ({
    value: generic.id,
    label: translate('game.x_period', { x: index + 1 }),
  }))

/**
 * A team without an id is left out, as it would have no value to store.
 */
export const getTeamOptions = (teams: GameTeamInfo[]): SelectOption[] =>
  teams.flatMap((team) =>
    team.teamId ? { value: team.teamId, label: team.name ?? '', icon: <GameTeamLogo team={team} size={20} /> } : [],
  )
