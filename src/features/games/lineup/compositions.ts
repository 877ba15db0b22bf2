/*
 * Joins a game's players with their lineup positions into one composition, compares two of them
 * and merges the work of two coaches. For comparing and merging, each player is reduced to a Spot,
 * which holds what a coach decides. mergeCompositions lets mergeChanges work on these entries,
 * rebuilds full players from the result and then settles what clashes between players: a position
 * held twice, a second captain, or a position the formation lacks.
 */
import type { LineupDefinition } from '#/club/account/AccountContext'
import type { GameComposition, GameLineup, GamePlayer, GamePlayerPosition, GameV2 } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import { GameSide } from '#/model/enums'
import { isSame, mergeChanges } from '#/model/mergeChanges'
import { sendFromPitch } from './lineupSheets'
import { mapPlayersByUser } from './lineupViewRules'

/** Both teams with their formations, and each player with his position on the pitch. */
export type Composition = Required<Omit<GameComposition, 'staffs' | 'questionnaireId'>>

export type Definitions = Record<string, LineupDefinition | undefined>

/**
 * Of two entries for one user the later counts. Without positions the map is empty.
 */
export const mapPositionsByUser = (
  positions: GamePlayerPosition[] | null | undefined,
): Record<string, GamePlayerPosition | undefined> =>
  Object.fromEntries((positions ?? []).map((position) => [position.userId, position]))

/**
 * Players without a position are left out, so the result has the form of a lineup's
 * playerPositions.
 */
export const listPositions = (players: GamePlayer[]): GamePlayerPosition[] =>
  players.flatMap((player) => (player.positionId ? { userId: getUserId(player), positionId: player.positionId } : []))

export const readComposition = (
  game: GameV2 | null,
  homeLineup: GameLineup | null,
  awayLineup: GameLineup | null,
): Composition => {
  const readPlayers = (side: GameSide, lineup: GameLineup | null) => {
    const positions = mapPositionsByUser(lineup?.playerPositions)
    // The lineup alone decides the position: whatever positionId the player record carries is
    // overwritten, with undefined when the lineup doesn't place him.
    return (game?.teams[side]?.players?.players ?? []).map((player) => ({
      ...player,
      positionId: positions[getUserId(player)]?.positionId,
    }))
  }
  return {
    homePlayers: readPlayers(GameSide.Home, homeLineup),
    awayPlayers: readPlayers(GameSide.Away, awayLineup),
    homeLineupId: homeLineup?.lineupDefinitionId ?? null,
    awayLineupId: awayLineup?.lineupDefinitionId ?? null,
  }
}

/** What a coach decides of a player. */
type Spot = Pick<GamePlayer, 'isCaptain' | 'positionGroupId'> & {
  /**
   * Repeated inside the entry because the merge matches the entries of one player by it.
   */
  id: string
  /** Taken whole: side, status and position of two coaches wouldn't fit together. */
  place: [side: GameSide, status: GamePlayer['status'], positionId: GamePlayer['positionId']]
}

const readSpots = ({ homePlayers, awayPlayers }: Composition) => {
  const toEntry =
    (side: GameSide) =>
    (player: GamePlayer): [string, Spot] => {
      // A missing captain flag is read as false, so that the two don't count as a difference.
      const { status, positionId, positionGroupId, isCaptain = false } = player
      const id = getUserId(player)
      return [id, { id, place: [side, status, positionId], positionGroupId, isCaptain }]
    }
  // Keyed by user: somebody listed in both teams would count once, with his away spot.
  return new Map([...homePlayers.map(toEntry(GameSide.Home)), ...awayPlayers.map(toEntry(GameSide.Away))])
}

const readLineupIds = ({ homeLineupId, awayLineupId }: Composition) => ({ homeLineupId, awayLineupId })

/**
 * Ratings, answers and other things no coach decides here are left out, so a change in them
 * doesn't make two compositions differ.
 */
const describe = (composition: Composition) => [readLineupIds(composition), Object.fromEntries(readSpots(composition))]

export const isSameComposition = (one: Composition, other: Composition) => isSame(describe(one), describe(other))

/**
 * Lays what a coach changed over what his colleagues have saved meanwhile. Where both chose somebody for one position,
 * or as captain, his choice holds.
 */
export const mergeCompositions = (
  { opened, edited, present }: Record<'opened' | 'edited' | 'present', Composition>,
  definitions: Definitions,
): Composition => {
  const [before, own, now] = [opened, edited, present].map(readSpots)
  const lineupIds = mergeChanges({
    opened: readLineupIds(opened),
    edited: readLineupIds(edited),
    present: readLineupIds(present),
  })
  const spots = mergeChanges(
    { opened: [...before.values()], edited: [...own.values()], present: [...now.values()] },
    (entry) => (entry as Partial<Spot> | null)?.id,
  )
  const ownPlayers = mapPlayersByUser([...edited.homePlayers, ...edited.awayPlayers])
  // Looked up across both teams, since a player may stand on different sides in the two
  // compositions.
  const presentPlayers = mapPlayersByUser([...present.homePlayers, ...present.awayPlayers])

  const listSide = (side: GameSide, lineupId: string | null | undefined) => {
    const team = spots.filter(({ place }) => place[0] === side)
    const positions = definitions[lineupId ?? '']?.positions
    return team.map(({ id, place, ...spot }) => {
      // Tells whose copy supplies status, position and team id. They are taken together from the
      // side that the merged place came from, so a player moved to the away team also gets its
      // team id.
      const isOwnPlace = isSame(own.get(id)?.place, place)
      const { status, positionId, teamId, collectAnswers } = (isOwnPlace ? ownPlayers : presentPlayers)[id] ?? {}
      const others = team.filter((other) => other.id !== id)
      // The saved record is the base, which keeps fresh data such as answers to the convocation.
      // The own copy serves for players the saved composition lacks. A captain named by the
      // colleague yields if another one is in the team: with ana from him and bea from the own
      // edit, bea remains.
      const player = {
        ...(presentPlayers[id] ?? ownPlayers[id]),
        ...spot,
        ...{ status, positionId, teamId, collectAnswers },
        isCaptain: spot.isCaptain && (own.get(id)?.isCaptain || !others.some(({ isCaptain }) => isCaptain)),
      } as GamePlayer
      // Only a place that differs from the own edit can yield: if the colleague put ana on 1 and
      // the own edit bea on 1, ana is sent from the pitch and bea stays.
      const isTaken = !isOwnPlace && others.some((other) => other.place[2] === positionId)
      // If the formation isn't among the definitions, nobody is sent away for lack of a position.
      const isMissing = positions && !positions.some((position) => position.positionId === positionId)
      // The position is tested first because two players off the pitch share an undefined one,
      // which would otherwise look taken.
      return positionId && (isTaken || isMissing) ? sendFromPitch(player) : player
    })
  }
  return {
    ...lineupIds,
    homePlayers: listSide(GameSide.Home, lineupIds.homeLineupId),
    awayPlayers: listSide(GameSide.Away, lineupIds.awayLineupId),
  }
}
