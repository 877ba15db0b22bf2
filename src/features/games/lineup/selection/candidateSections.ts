/*
 * Turns candidates into titled, sorted sections, grouped by position group or by status. Both ways
 * run alike: the selected player is left out, the rest are grouped, the sections are ranked with
 * the pressed one in front, and the players within each section are sorted. The code also settles
 * which grouping applies, from the stored choice and from whether the sport has a pitch.
 */
import { conveneStatusOrder } from '#/api/helpers/games'
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import type { GamePlayer } from '#/club/games/gameRecords'
import { isPitchAvailableForSport } from '#/club/pitch/pitchRules'
import { translatePlayer, translatePlayerCompositionStatus, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { getPositionGroupOfPosition } from '#/model/positions'
import { groupPlayersByPositionGroup, groupPlayersByStatus, UNKNOWN } from '../players/groupPlayers'
import type { LineupCandidate } from './lineupCandidates'

type Id = string | null | undefined
type Players = LineupCandidate[] | null | undefined

export type PlayerSection = { id: string; title: string; data: LineupCandidate[] }

/** What the list of the selection is grouped by. */
export type SelectionDisplay = { section: 'position' | 'status' }

/**
 * Compares the same text the rows show, so the order matches what is read.
 */
const byName = compareBy(({ participant }: GamePlayer) => translatePlayer(participant.userInfo, true))

const getStatusRank = (status: Id) => {
  // A status outside the order goes last: with four known statuses these rank 0 to 3, and anything
  // else gets 5.
  const place = (conveneStatusOrder as string[]).indexOf(status ?? '')
  return place === -1 ? conveneStatusOrder.length + 1 : place
}

/** Sorts in place: by status, then by name. */
export const sortPlayersInSection = <Player extends GamePlayer>(players: Player[]): Player[] =>
  players.sort((one, other) => getStatusRank(one.status) - getStatusRank(other.status) || byName(one, other))

/** Sorts in place: by position group where the sport ranks them, then by name. */
export const sortPlayersInStatusSection = <Player extends GamePlayer>(players: Player[], sportId: Id): Player[] => {
  // A sport without an order leaves ranks undefined, so everybody gets 1000 and the name alone
  // decides. Where there is an order, players without a ranked group go behind ranks below 1000.
  const ranks = positionGroupOrderMap[sportId ?? '']
  const getRank = ({ positionGroupId }: GamePlayer) => ranks?.[positionGroupId ?? ''] ?? 1000
  return players.sort((one, other) => getRank(one) - getRank(other) || byName(one, other))
}

/**
 * Gives a new array even when nobody is left out, so the caller's own list isn't the one being
 * sorted. Without a userId everybody stays.
 */
const omitPlayer = (players: Players, userId: Id) =>
  (players ?? []).filter(({ participant }) => participant.userInfo.id !== userId)

export const computeLineupRepartitionByPositions = (players: Players, omittedUserId?: Id) =>
  groupPlayersByPositionGroup(omitPlayer(players, omittedUserId))

export const computeLineupRepartitionByStatus = (players: Players, omittedUserId?: Id) =>
  groupPlayersByStatus(omitPlayer(players, omittedUserId), true)

/** The first differing rank decides. */
const compareRanks = (ranks: number[], others: number[]) => {
  // [1, 3, 7] and [1, 2, 9] first differ at index 1, and since 3 > 2 the second goes first. Ranks
  // are compared, not subtracted, because Infinity - Infinity is NaN.
  const place = ranks.findIndex((rank, index) => rank !== others[index])
  if (place === -1) return 0
  return ranks[place] < others[place] ? -1 : 1
}

/** The pressed position's group comes first, then the groups in the order of the sport. */
export const computePlayerSelectionSection = (
  players: Players,
  sportId: Id,
  positionId: Id,
  selectedPlayer?: GamePlayer | null,
): PlayerSection[] => {
  const pressedGroup = getPositionGroupOfPosition(positionId)
  // Three ranks, by falling weight: pressed group or not, place in the sport's order, numeric id.
  // If group 3 is pressed and the sport ranks it 2, it gets [0, 2, 3] and beats a group 1 with [1,
  // 0, 1]. Groups the sport doesn't rank follow by id, with UNKNOWN behind them.
  const getRanks = (id: string) => [
    id === pressedGroup ? 0 : 1,
    positionGroupOrderMap[sportId ?? '']?.[id] ?? Number.POSITIVE_INFINITY,
    id === UNKNOWN ? Number.POSITIVE_INFINITY : Number(id),
  ]
  // The explicit sort matters: object keys that look like whole numbers are listed in ascending
  // order, whatever was pressed.
  return Object.entries(computeLineupRepartitionByPositions(players, selectedPlayer?.participant.userInfo.id))
    .sort(([one], [other]) => compareRanks(getRanks(one), getRanks(other)))
    .map(([id, data = []]) => ({
      id,
      title: id === UNKNOWN ? translate('others', { count: data.length }) : translateSportPositionGroup(sportId, id),
      data: sortPlayersInSection(data),
    }))
}

/** The pressed status comes first. */
export const computeStatusPlayerSelectionSection = (
  players: Players,
  sportId: Id,
  status: Id,
  selectedPlayer?: GamePlayer | null,
): PlayerSection[] => {
  // Known statuses rank from 0 upwards, so -1 puts the pressed one before them all.
  const getRank = (id: string) => (id === status ? -1 : getStatusRank(id))
  return Object.entries(computeLineupRepartitionByStatus(players, selectedPlayer?.participant.userInfo.id))
    .sort(([one], [other]) => getRank(one) - getRank(other))
    .map(([id, data = []]) => ({
      id,
      title: translatePlayerCompositionStatus(id),
      data: sortPlayersInStatusSection(data, sportId),
    }))
}

/** Without a pitch there are no positions to group by. */
export const validateDefaultDisplayOptions = (
  stored: Partial<SelectionDisplay> | null | undefined,
  hasPitch: boolean,
): SelectionDisplay => ({ section: hasPitch ? (stored?.section ?? 'position') : 'status' })

/**
 * Called without a stored choice, as a reset does, it gives 'position' where the sport has a
 * pitch. A stored 'position' still turns into 'status' where there is none.
 */
export const getDefaultDisplay = (sportId: Id, stored?: Partial<SelectionDisplay> | null) =>
  validateDefaultDisplayOptions(stored, isPitchAvailableForSport(sportId))
