/*
 * Holds the rules for moving players between the pitch, the bench and the list of those called up.
 * They are pure functions that return new players and lists, so a caller can keep the former
 * lineup for comparison. A position and the starter status go together when a player is put on the
 * pitch, and sending him off resets both. A change of formation first keeps whoever can stay and
 * only then deals out the free places. The file also builds the game's opening event and groups
 * players by position for a choice.
 */
import type { LineupDefinition } from '#/club/account/AccountContext'
import { retrieveAllowedPositionGroupBySport } from '#/club/games/compositionRules'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { compareTexts } from '#/model/compareTexts'
import { LineupType, PlayerCompositionStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { getPositionGroupOfPosition } from '#/model/positions'
import type { GameEventInput } from '../LegacyGameContext'
import {
  DEFAULT_COMPOSITION_STATUS,
  type LegacyCompositionPlayer,
  type LegacyLineupPlayer,
  type LegacyLineupPlayersMap,
} from '../legacyComposition'

type Player = LegacyLineupPlayer

/** What is to be filled: a position on the pitch, or a status beside it. */
export type PitchSpotData = {
  /** Who holds it. */
  pitchPlayer?: Player | null
  /**
   * Takes precedence over the status: a spot with a position makes its player a starter.
   */
  positionId?: string | null
  status?: PlayerCompositionStatus | null
}

/**
 * Key of the group for players whose position group is missing or isn't allowed in the sport.
 */
export const UNKNOWN_GROUP = 'UNKNOWN'

const { Starter } = PlayerCompositionStatus

/**
 * Clears the position but keeps positionGroupId, so the player can still be listed under his part
 * of the team.
 */
export const onChangeSelectedPlayerStatus = (player: Player, status: PlayerCompositionStatus): Player => ({
  ...player,
  status,
  positionId: null,
})

const convene = (player: Player) => onChangeSelectedPlayerStatus(player, DEFAULT_COMPOSITION_STATUS)

/** The event with which the team begins the game. */
export const computeLineupEvent = (
  lineupPlayers: LegacyCompositionPlayer[],
  lineupDefinitionId: Maybe<string>,
  teamId: Maybe<string>,
  lineupDefinition: Maybe<LineupDefinition>,
  isDefensive = false,
): GameEventInput | null => {
  // No event can be made without a formation and a team.
  if (!lineupDefinitionId || !teamId) return null
  // When the definition is missing or has no positions, the list is empty and each starter with a
  // position counts as placed. Otherwise a starter on a position outside the formation is left out
  // of the event.
  const positionIds = (lineupDefinition?.positions ?? []).map(({ positionId }) => positionId)
  const isPlaced = ({ status, positionId }: LegacyCompositionPlayer) =>
    status === Starter && positionId && (positionIds.length === 0 || positionIds.includes(positionId))
  return {
    lineupDefinitionId,
    teamId,
    type: isDefensive ? LineupType.Defensive : LineupType.Offensive,
    minute: 0,
    period: 1,
    playerPositions: lineupPlayers.filter(isPlaced).map(({ positionId, playerId }) => ({ positionId, playerId })),
  }
}

/** Puts a player on a spot. Who held it stays called up; the player's former place becomes free. */
export const computeSwitchPitchPlayersPositionLineup = (
  lineupPlayers: Player[],
  positionId: Maybe<string>,
  status: Maybe<PlayerCompositionStatus>,
  currentHolder: Maybe<Player>,
  newPlayer: Player,
): Player[] => {
  // The group follows from the position, then from the former holder, and is null if neither gives
  // one; the group the new player had before isn't carried over. Without a position the given
  // status applies, for example substitute for the bench.
  const placed: Player = {
    ...newPlayer,
    positionId: positionId ?? null,
    positionGroupId: getPositionGroupOfPosition(positionId) ?? currentHolder?.positionGroupId ?? null,
    status: positionId ? Starter : status,
  }
  // The new player is tested before the holder, because both may be the same person. In the other
  // order, somebody put on his own spot would end up merely called up.
  const changed = lineupPlayers.map((player) => {
    if (player.playerId === newPlayer.playerId) return placed
    return currentHolder && player.playerId === currentHolder.playerId ? convene(currentHolder) : player
  })
  // The comparison is by reference: the placed object is found only if the list already held that
  // player, and is added at the end otherwise.
  return changed.includes(placed) ? changed : [...changed, placed]
}

/** Whoever is benched keeps his position, but when he starts again, somebody else may stand there. */
export const leaveTakenPosition = (player: Player, lineupPlayersMap: LegacyLineupPlayersMap): Player => {
  // Only other starters with a position count. With ana on the bench and bea starting, both at
  // position 1, ana loses the position. A player without a position can't clash with anybody and
  // comes back as he is.
  const isTaken = Object.values(lineupPlayersMap).some(
    (other) =>
      other && other.playerId !== player.playerId && isPlacedStarter(other) && other.positionId === player.positionId,
  )
  return isTaken ? { ...player, positionId: null } : player
}

/**
 * The entry is rebuilt from the player passed in, not from the one in the list, so pass the
 * current one.
 */
export const removeFromPitch = (players: Player[], removed: Player): Player[] =>
  players.map((player) => (player.playerId === removed.playerId ? convene(removed) : player))

const isPlacedStarter = ({ status, positionId }: Player) => status === Starter && Boolean(positionId)

/** Who can stays in place; the others take what is free in their part of the pitch, or are only called up. */
export const dispatchLineupPlayersOnLineupChange = (
  starters: Player[],
  lineupDefinition: Maybe<LineupDefinition>,
): Player[] => {
  if (!lineupDefinition) return starters
  // As texts: "10" comes before "7".
  const positionIds = lineupDefinition.positions.map(({ positionId }) => positionId).sort(compareTexts)
  // Takes one starter for each position. If two stand on the same one, the first in the list stays
  // and the second has to move.
  const staying = positionIds.flatMap((id) => starters.find(({ positionId }) => positionId === id) ?? [])
  const free = positionIds.filter((id) => !staying.some(({ positionId }) => positionId === id))
  const moving = starters
    .filter((player) => !staying.includes(player))
    .map((player) => {
      // The group of the position he held counts before the one stored with the player, which
      // serves only where the position has none.
      const group = getPositionGroupOfPosition(player.positionId) ?? player.positionGroupId
      // Each place taken is cut out of the free ones, so nobody else gets it. With 10 and 5 free,
      // a player from position 3 skips 10, takes 5 and leaves 10. Earlier players in the list
      // therefore choose first.
      const index = free.findIndex((id) => getPositionGroupOfPosition(id) === group)
      return index < 0 ? convene(player) : { ...player, positionId: free.splice(index, 1)[0] }
    })
  return [...staying, ...moving]
}

/**
 * Changes the order too: players from the pitch come first, then everybody else in their former
 * order. A starter without a position counts among the latter and gets no place here.
 */
export const changeFormation = (players: Player[], lineupDefinition: Maybe<LineupDefinition>): Player[] => [
  ...dispatchLineupPlayersOnLineupChange(players.filter(isPlacedStarter), lineupDefinition),
  ...players.filter((player) => !isPlacedStarter(player)),
]

/** For a game that the player wasn't called up for. */
export const transformPlayerIntoLineupPlayer = (player: TeamSeasonPlayer): Player => ({
  playerId: player.playerId,
  userId: player.userId,
  userInfo: { id: player.userId, firstName: player.firstName, lastName: player.lastName },
  teamId: player.teams[0]?.teamId,
  positionId: null,
  positionGroupId: player.positionGroupId,
  status: DEFAULT_COMPOSITION_STATUS,
})

type Grouped = { playerId: string; positionGroupId?: string | null }

/** Players by position group: the one they have in the game, else their own. */
export const computeLineupRepartitionByPositions = <Candidate extends Grouped>(
  players: Candidate[],
  lineupPlayersMap: LegacyLineupPlayersMap,
  sportId: Maybe<string>,
  excludedPlayer: Maybe<Grouped>,
): Map<string, Candidate[]> => {
  // A group that the sport doesn't allow is treated like a missing one, so such players end up
  // under UNKNOWN_GROUP instead of vanishing.
  const allowed = retrieveAllowedPositionGroupBySport(sportId)
  const findGroup = ({ playerId, positionGroupId }: Candidate) => {
    const group = lineupPlayersMap[playerId]?.positionGroupId ?? positionGroupId
    return group && allowed.includes(group) ? group : UNKNOWN_GROUP
  }
  // Groups appear in the order in which their first player turns up, and players keep their order
  // within them. Sorting the groups is left to the caller.
  const groups = new Map<string, Candidate[]>()
  for (const player of players) {
    if (player.playerId === excludedPlayer?.playerId) continue
    const group = findGroup(player)
    groups.set(group, [...(groups.get(group) ?? []), player])
  }
  return groups
}
