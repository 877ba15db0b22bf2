/*
 * Computes what an edit does to the lineups of both teams. A sheet pairs a team's players with a
 * list of who stands where, and the functions change the two lists together, so that nobody
 * removed keeps a spot. They build new sheets and leave the given ones untouched, which lets the
 * editor's store put the results straight into its state. computeParticipantsForLineup finally
 * joins both lists into the players to save.
 */
import type { LineupDefinition } from '#/club/account/AccountContext'
import { retrieveAllowedPositionGroupBySport } from '#/club/games/compositionRules'
import type { GamePlayer, GamePlayerPosition } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import { GameSide, PlayerCompositionStatus } from '#/model/enums'
import { getPositionGroupOfPosition } from '#/model/positions'
import { filterPitchPositions } from './pitchPositions'

type Id = string | null | undefined

/** The players of one side, and who of them stands where. */
export type LineupSheet = { players: GamePlayer[]; positions: GamePlayerPosition[] }
export type LineupSheets = Record<GameSide, LineupSheet>
export type SideTeamIds = Record<GameSide, Id>

const changeBoth = ({ home, away }: LineupSheets, change: (sheet: LineupSheet) => LineupSheet): LineupSheets => ({
  home: change(home),
  away: change(away),
})

/**
 * Goes through both teams, so the caller needn't know the side. An unknown id leaves the same
 * players and positions.
 */
export const removePlayer = (sheets: LineupSheets, userId: string): LineupSheets =>
  changeBoth(sheets, ({ players, positions }) => ({
    players: players.filter((player) => getUserId(player) !== userId),
    positions: positions.filter((position) => position.userId !== userId),
  }))

/** Whoever loses his spot stays with the team. */
export const sendFromPitch = (player: GamePlayer): GamePlayer => ({
  ...player,
  positionId: null,
  positionGroupId: null,
  status: PlayerCompositionStatus.Convened,
})

/**
 * Finds the holders of the positions to give up before these are dropped, then sends just those
 * players from the pitch. They stay in the list and keep the captaincy.
 */
const keepPositions = ({ players, positions }: LineupSheet, isKept: (positionId: string) => boolean): LineupSheet => {
  const leavingIds = positions.filter(({ positionId }) => !isKept(positionId)).map(({ userId }) => userId)
  return {
    players: players.map((player) => (leavingIds.includes(getUserId(player)) ? sendFromPitch(player) : player)),
    positions: positions.filter(({ positionId }) => isKept(positionId)),
  }
}

/** Puts a player on a spot of the pitch, which makes a starter, or gives the status of the press. */
export const placePlayer = (
  sheets: LineupSheets,
  player: GamePlayer,
  { side, status, positionId, positionGroupId }: PositionPressInfo,
  teamIds: SideTeamIds,
): LineupSheets => {
  const userId = getUserId(player)
  // Frees the spot before the player is taken out, so its holder stays with the team as convened.
  // With bea on 2 and cleo placed there, bea remains without a position. A press without a
  // position, such as one on the bench, displaces nobody.
  const freed = positionId ? { ...sheets, [side]: keepPositions(sheets[side], (held) => held !== positionId) } : sheets
  // Takes the player off both teams with his old spot, so he can't appear twice after changing
  // sides or moving on the pitch.
  const others = removePlayer(freed, userId)
  const { players, positions } = others[side]
  // Looked up after the removal, so the player doesn't find himself. A captain who arrives takes
  // the role from the one on that side; anybody else leaves it alone.
  const captain = player.isCaptain ? players.find(({ isCaptain }) => isCaptain) : undefined
  // Built from the player handed in, not from his copy in the sheet. The group named by the press
  // wins over the one derived from the position.
  const placed: GamePlayer = {
    ...player,
    positionGroupId: positionGroupId || getPositionGroupOfPosition(positionId),
    positionId: positionId ?? null,
    status: positionId ? PlayerCompositionStatus.Starter : status,
    teamId: teamIds[side],
  }
  // The player goes to the end of the list, and the other side keeps its sheet from the removal.
  return {
    ...others,
    [side]: {
      players: [...players.map((other) => (other === captain ? { ...other, isCaptain: false } : other)), placed],
      positions: positionId ? [...positions, { userId, positionId }] : positions,
    },
  }
}

/** Adds players to a status of a team. */
export const addPlayers = (
  sheets: LineupSheets,
  players: GamePlayer[],
  { teamId, status, isReplacing }: { teamId: Id; status: PlayerCompositionStatus; isReplacing: boolean },
  teamIds: SideTeamIds,
  sportId: Id,
): LineupSheets => {
  // The check for teamId keeps a missing id from matching a side whose team has no id either.
  const side = Object.values(GameSide).find((candidate) => teamId && teamIds[candidate] === teamId)
  const allowedGroups = retrieveAllowedPositionGroupBySport(sportId)
  // A sport without a list of groups allows each of them.
  const isAllowed = (groupId: Id) => allowedGroups.length === 0 || allowedGroups.includes(groupId ?? '')
  const addedIds = new Set(players.map(getUserId))
  // Keyed by user, so somebody given twice is added once, with the data of his last entry. A group
  // the sport doesn't allow becomes null.
  const added = new Map(
    players.map((player) => [
      getUserId(player),
      { ...player, status, teamId, positionGroupId: isAllowed(player.positionGroupId) ? player.positionGroupId : null },
    ]),
  )
  const changeSide = (candidate: GameSide): LineupSheet => {
    const isTarget = candidate === side
    // Those to be added leave both teams first, which moves a player from one side to the other.
    // When replacing, the target team also loses everybody with that status: with the starters ana
    // and bea replaced by bea and cleo, ana leaves the team.
    const staying = sheets[candidate].players.filter(
      (player) => !addedIds.has(getUserId(player)) && !(isTarget && isReplacing && player.status === status),
    )
    const all = isTarget ? [...staying, ...added.values()] : staying
    // Positions are filtered against the new list of players, so the spot of somebody who left
    // goes too, while a player taken over on the same side can keep his.
    return { players: all, positions: filterPitchPositions(all, sheets[candidate].positions) }
  }
  return { home: changeSide(GameSide.Home), away: changeSide(GameSide.Away) }
}

/** Whoever holds a position that the new formation lacks leaves the pitch. */
export const changeFormation = (sheet: LineupSheet, { positions }: LineupDefinition): LineupSheet =>
  keepPositions(sheet, (held) => positions.some(({ positionId }) => positionId === held))

/** Nobody starts without a formation. */
export const clearFormation = ({ players }: LineupSheet): LineupSheet => ({
  players: players.map((player) => ({
    ...player,
    positionId: null,
    status: player.status === PlayerCompositionStatus.Starter ? PlayerCompositionStatus.Convened : player.status,
  })),
  positions: [],
})

/** The players as they are saved. Of a game with an own team, only that team's players are asked. */
export const computeParticipantsForLineup = (
  players: GamePlayer[] | null | undefined,
  side: GameSide,
  positionsByUser: Record<string, GamePlayerPosition | undefined>,
  owningSide?: GameSide | null,
): GamePlayer[] =>
  (players ?? []).map((player) => ({
    ...player,
    positionId: positionsByUser[getUserId(player)]?.positionId,
    collectAnswers: owningSide ? side === owningSide : player.collectAnswers,
  }))
