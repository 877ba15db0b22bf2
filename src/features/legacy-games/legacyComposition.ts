/*
 * Turns a team's stored composition into sorted line-ups for display, and back into what is saved.
 * Stored players gain names from a map, are split by status and then sorted; on the way back the
 * names are dropped. Before a save, the merge functions lay an edit over what is stored by now and
 * settle who keeps a place that two players claim. The functions keep no state and leave the
 * players they are given unchanged.
 */
import { conveneStatusOrder } from '#/api/helpers/games'
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import { compareNames, compareTexts } from '#/model/compareTexts'
import { PlayerCompositionStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { mergeChanges } from '#/model/mergeChanges'
import {
  getOtherPositionBySport,
  getPositionGroupOfPosition,
  getSportPositionsBySport,
  isOtherPosition,
  isSubstitutePosition,
} from '#/model/positions'

type Id = Maybe<string>

// The composition of a game that belongs to one team. Sorts give new lists.

/** Of whoever is added to a composition. */
export const DEFAULT_COMPOSITION_STATUS = PlayerCompositionStatus.Convened

export type LegacyCompositionPlayer = {
  playerId: string
  positionGroupId?: string | null
  positionId?: string | null
  status?: PlayerCompositionStatus | null
  estimatedPlayTime?: number | null
  effectivePlayTime?: number | null
  rank?: number | null
  comment?: string | null
  shirtNumber?: number | null
  numberOfSequences?: number | null
}
export type LegacyComposition = { captainId?: string | null; players: LegacyCompositionPlayer[] }

export type LegacyLineupPlayer = LegacyCompositionPlayer & {
  teamId?: string | null
  userId?: string
  userInfo: { id?: string; firstName?: string | null; lastName?: string | null }
  locale?: string | null
}
export type LegacyLineupPlayersMap = Record<string, LegacyLineupPlayer | undefined>

/**
 * pitchPlayers is a part of starterPlayers, so adding up all the lists would count those starters
 * twice.
 */
export type PlayersRepartitions = {
  starterPlayers: LegacyLineupPlayer[]
  /** The starters who have a place on the pitch. */
  pitchPlayers: LegacyLineupPlayer[]
  convenePlayers: LegacyLineupPlayer[]
  subPlayers: LegacyLineupPlayer[]
  otherPlayers: LegacyLineupPlayer[]
}

/** Older compositions have no status: there the position tells it. */
const findStatus = ({ status, positionId }: LegacyLineupPlayer): PlayerCompositionStatus => {
  // A stored status wins even where the position says otherwise. Without one, Starter is never
  // inferred: a position that is neither kind ends as Convened.
  if (status) return status
  if (isOtherPosition(positionId)) return PlayerCompositionStatus.OffGameSheet
  return isSubstitutePosition(positionId) ? PlayerCompositionStatus.Substitute : PlayerCompositionStatus.Convened
}

export const dispatchPlayersFromPositionId = (
  players: Maybe<LegacyLineupPlayer[]>,
  sportId: Id,
): PlayersRepartitions => {
  const positions = getSportPositionsBySport(sportId)
  // Each call filters into a new array, which computePlayersRepartitionsSorted relies on when it
  // sorts in place.
  const withStatus = (status: PlayerCompositionStatus) =>
    (players ?? []).filter((player) => findStatus(player) === status)
  const starterPlayers = withStatus(PlayerCompositionStatus.Starter)
  return {
    starterPlayers,
    pitchPlayers: starterPlayers.filter(({ positionId }) => positionId && positions.includes(positionId)),
    convenePlayers: withStatus(PlayerCompositionStatus.Convened),
    subPlayers: withStatus(PlayerCompositionStatus.Substitute),
    otherPlayers: withStatus(PlayerCompositionStatus.OffGameSheet),
  }
}

/**
 * An unknown sport or group ranks 1000, behind the groups with smaller numbers, so the comparators
 * have a number on both sides to subtract.
 */
const rankOf = (positionGroupId: Id, sportId: Id) =>
  positionGroupOrderMap[sportId ?? '']?.[positionGroupId ?? ''] ?? 1000

/** Statuses are ordered as texts. */
const compareByStatusAndGroup = (one: Maybe<LegacyLineupPlayer>, other: Maybe<LegacyLineupPlayer>, sportId: Id) =>
  compareTexts(one?.status, other?.status) ||
  rankOf(one?.positionGroupId, sportId) - rankOf(other?.positionGroupId, sportId)

/**
 * Copies first, because sort works in place and would reorder the caller's list.
 */
const sortByLastName = (players: Maybe<LegacyLineupPlayer[]>) =>
  [...(players ?? [])].sort((one, other) => compareTexts(one.userInfo.lastName, other.userInfo.lastName))

/**
 * Relies on sort being stable: names are ordered first, then the second pass moves players only by
 * status and group. With the passes swapped, names would become the main order.
 */
export const sortLineupPlayers = (players: Maybe<LegacyLineupPlayer[]>, sportId: Id): LegacyLineupPlayer[] =>
  sortByLastName(players).sort((one, other) => compareByStatusAndGroup(one, other, sportId))

/** By the group of the place on the pitch. */
export const sortCompositionStarterPlayers = (
  players: Maybe<LegacyLineupPlayer[]>,
  sportId: Id,
): LegacyLineupPlayer[] => {
  // The group is derived from the place held now, not read from positionGroupId, so a player
  // standing outside his usual group sorts with the place.
  const rankOfPlace = ({ positionId }: LegacyLineupPlayer) => rankOf(getPositionGroupOfPosition(positionId), sportId)
  return sortByLastName(players).sort((one, other) => rankOfPlace(one) - rankOfPlace(other))
}

/** Players of a convocation. Within a status and group their names run from Z to A. */
export const sortSelectedPlayers = <Player extends { playerId: string; lastName?: string | null }>(
  players: Maybe<Player[]>,
  lineupPlayersMap: LegacyLineupPlayersMap,
  sportId: Id,
): Player[] => {
  // Players without an entry or status get -1, as does a status missing from the order, and so
  // come before index 0.
  const placeOf = (entry: Maybe<LegacyLineupPlayer>) => (entry?.status ? conveneStatusOrder.indexOf(entry.status) : -1)
  return [...(players ?? [])]
    .sort((one, other) => compareTexts(other.lastName, one.lastName))
    .sort((one, other) => {
      const [entry, otherEntry] = [lineupPlayersMap[one.playerId], lineupPlayersMap[other.playerId]]
      // Status and group are compared only when the places are equal. On a full tie the stable
      // sort keeps the name order of the first pass.
      return placeOf(entry) - placeOf(otherEntry) || compareByStatusAndGroup(entry, otherEntry, sportId)
    })
}

export const computePlayersRepartitionsSorted = (
  players: Maybe<LegacyLineupPlayer[]>,
  sportId: Id,
): PlayersRepartitions => {
  const lists = dispatchPlayersFromPositionId(players, sportId)
  const sortByName = (list: LegacyLineupPlayer[]) =>
    list.sort((one, other) => compareNames(one.userInfo.lastName, other.userInfo.lastName))
  // The sorted lists must follow the spread to replace the unsorted ones; pitchPlayers stays in
  // the order of the input.
  return {
    ...lists,
    starterPlayers: sortLineupPlayers(lists.starterPlayers, sportId),
    subPlayers: sortLineupPlayers(lists.subPlayers, sportId),
    convenePlayers: sortByName(lists.convenePlayers),
    otherPlayers: sortByName(lists.otherPlayers),
  }
}

type KnownPlayer = { userId: string; firstName?: string | null; lastName?: string | null; locale?: string | null }

/** Gives the players of a saved composition their names. */
export const transformGameCompositionIntoLineup = (
  players: Maybe<LegacyCompositionPlayer[]>,
  playersMap: Record<string, KnownPlayer | undefined>,
  previousLineupPlayersMap: LegacyLineupPlayersMap,
  teamId: Id,
): LegacyLineupPlayer[] =>
  (players ?? []).map((player) => {
    const known = playersMap[player.playerId]
    // Names come from the map, else from the previous line-up, else stay empty. The player's own
    // fields override teamId and locale, while status comes after the spread so that a stored null
    // ends as Convened.
    return {
      teamId,
      userInfo: known
        ? { id: known.userId, firstName: known.firstName, lastName: known.lastName }
        : (previousLineupPlayersMap[player.playerId]?.userInfo ?? {}),
      locale: known?.locale,
      ...player,
      status: player.status ?? PlayerCompositionStatus.Convened,
    }
  })

/** Groups and positions of players who are not on the score sheet share their ids. */
export const computePositionIdFromGroupId = (
  { positionGroupId, positionId }: LegacyCompositionPlayer,
  sportId: Id,
): Id => (sportId && isOtherPosition(positionGroupId) ? getOtherPositionBySport(sportId) : positionId)

/**
 * Fields are listed one by one to keep names, locale and team out of what is saved. A new field of
 * a composition has to be added here too, or saving drops it.
 */
export const transformLineupPlayersIntoCompo = (
  players: Maybe<LegacyLineupPlayer[]>,
  sportId: Id,
  captainId: Id,
): LegacyComposition => ({
  captainId,
  players: (players ?? []).map((player) => ({
    playerId: player.playerId,
    positionGroupId: player.positionGroupId,
    status: player.status,
    positionId: computePositionIdFromGroupId(player, sportId),
    estimatedPlayTime: player.estimatedPlayTime,
    rank: player.rank,
    comment: player.comment,
    shirtNumber: player.shirtNumber,
    effectivePlayTime: player.effectivePlayTime,
    numberOfSequences: player.numberOfSequences,
  })),
})

/**
 * opened is what the edit began from, edited what the coach made of it, present what is stored by
 * now. Comparing the first two tells which changes are the coach's.
 */
type Versions<Players> = { opened: Players; edited: Players; present: Players }
type Formation = { positions: { positionId: string }[] }

/**
 * The coach's own changes, laid over the players as they are by now. Whoever lost his place on the pitch to them, or
 * because the formation no longer has it, stays called up.
 */
export const mergeLineups = <Player extends LegacyCompositionPlayer>(
  lineups: Versions<Player[]>,
  formation?: Maybe<Formation>,
): Player[] => {
  // Only a Starter holds a place; a positionId kept beside another status counts as null.
  const placeOf = (player: Maybe<Player>) =>
    (player?.status === PlayerCompositionStatus.Starter && player.positionId) || null
  const before = new Map(lineups.opened.map((player) => [player.playerId, placeOf(player)]))
  // Maps each place the coach has newly given to its player. Players he took off the pitch land
  // under the key null, which is never looked up below.
  const taken = new Map(
    lineups.edited
      .filter((player) => placeOf(player) !== (before.get(player.playerId) ?? null))
      .map((player) => [placeOf(player), player.playerId]),
  )
  return mergeChanges(lineups, (player) => (player as Player).playerId).map((player) => {
    const place = placeOf(player)
    // Say the coach puts B on place 9 while a colleague has put C there. taken holds 9 for B, so
    // if both come out of the merge on 9, B stays and C becomes Convened without a position.
    const holder = place && taken.get(place)
    const isTaken = holder && holder !== player.playerId
    // Whoever has stood there all along stays: not every stored starter has a spot of the formation.
    const isNew = place && place !== before.get(player.playerId)
    // A missing formation, or one without positions, gives nothing to check against, so nobody
    // loses a place because of it.
    const isGone =
      isNew && formation?.positions.length && formation.positions.every(({ positionId }) => positionId !== place)
    return isTaken || isGone ? { ...player, status: DEFAULT_COMPOSITION_STATUS, positionId: null } : player
  })
}

/**
 * The captain is merged as a single value, apart from the players.
 */
export const mergeCompositions = (
  { opened, edited, present }: Versions<LegacyComposition>,
  formation: Maybe<Formation>,
): LegacyComposition => ({
  captainId: mergeChanges({ opened: opened.captainId, edited: edited.captainId, present: present.captainId }),
  players: mergeLineups({ opened: opened.players, edited: edited.players, present: present.players }, formation),
})

/** The whole composition with one player changed; whoever isn't in it is not added. */
export const transformLineupPlayerIntoCompo = (
  player: Maybe<LegacyLineupPlayer>,
  lineupPlayersMap: LegacyLineupPlayersMap,
  captainId: Id,
  sportId: Id,
): LegacyComposition | null => {
  const players = Object.values(lineupPlayersMap).filter((entry) => entry !== undefined)
  // null means there is nothing to save; onUpdateLineupPlayer turns it into an error.
  if (!player || players.length === 0) return null
  return transformLineupPlayersIntoCompo(
    players.map((entry) => (entry.playerId === player.playerId ? player : entry)),
    sportId,
    captainId,
  )
}
