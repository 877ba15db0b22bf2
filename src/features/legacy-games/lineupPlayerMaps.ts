import { retrieveAllowedPitchPositionBySport, retrieveAllowedPositionGroupBySport } from '#/club/games/compositionRules'
import type { PlayerMap, TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { Maybe } from '#/model/Maybe'
import { DEFAULT_COMPOSITION_STATUS, type LegacyLineupPlayer, type LegacyLineupPlayersMap } from './legacyComposition'

type Id = Maybe<string>

// The players of a game that belongs to one team: as its composition knows them, and as the coach does.

/** A player of the composition in the place of a coach's player, who may be gone. */
export type PlayerOfLineup = Pick<TeamSeasonPlayer, 'status' | 'principal' | 'teams' | 'groups'> &
  Pick<TeamSeasonPlayer, 'locale' | 'nickname'> &
  Pick<LegacyLineupPlayer, 'playerId' | 'userId' | 'positionGroupId'> & {
    firstName?: string | null
    lastName?: string | null
    positionIds: string[]
    profile: unknown
    international: boolean
    hasProfilePicture: boolean
  }

/** A record that the selection has already stays; unknown ids are dropped. */
export const computeSelectedPlayers = (
  playerIds: string[],
  currentSelection: Maybe<TeamSeasonPlayer[]>,
  playersMap: Maybe<PlayerMap>,
): TeamSeasonPlayer[] => {
  const selected = new Map(currentSelection?.map((player) => [player.playerId, player]))
  return playerIds.flatMap((playerId) => selected.get(playerId) ?? playersMap?.[playerId] ?? [])
}

/** The composition of the selected players alone: who is in it keeps everything, the others are convened. */
export const computeLineupPlayersMapFromSelectedPlayers = (
  selectedPlayers: Maybe<TeamSeasonPlayer[]>,
  lineupPlayersMap: Maybe<LegacyLineupPlayersMap>,
  playersMap: Maybe<PlayerMap>,
  teamId: Id,
  sportId: Id,
): LegacyLineupPlayersMap => {
  const convene = ({ playerId, userId, firstName, lastName, positionGroupId, locale }: TeamSeasonPlayer) => ({
    teamId,
    playerId,
    userId,
    userInfo: { id: userId, firstName, lastName },
    positionGroupId: validatePlayerPositionGroup(positionGroupId, sportId) ? positionGroupId : null,
    status: DEFAULT_COMPOSITION_STATUS,
    locale,
  })
  const entries = (selectedPlayers ?? []).flatMap((player) => {
    const { playerId } = player
    const entry = lineupPlayersMap?.[playerId] ?? (playersMap?.[playerId] && convene(player))
    return entry ? [[playerId, entry] as const] : []
  })
  return Object.fromEntries(entries)
}

/** Somebody in the composition is no player of the coach. Nobody is known to be missing before the players are there. */
export const hasMissingPlayerInTeam = (
  lineupPlayers: Maybe<LegacyLineupPlayer[]>,
  playersMap: Maybe<PlayerMap>,
): boolean => {
  if (!playersMap || Object.keys(playersMap).length === 0) return false
  return Boolean(lineupPlayers?.some(({ playerId }) => !(playerId in playersMap)))
}

export const validatePlayerPitchPosition = (player: Maybe<LegacyLineupPlayer>, sportId: Id): boolean =>
  Boolean(player?.positionId && retrieveAllowedPitchPositionBySport(sportId).includes(player.positionId))

export const validatePlayerPositionGroup = (positionGroupId: Id, sportId: Id): boolean =>
  Boolean(positionGroupId && retrieveAllowedPositionGroupBySport(sportId).includes(positionGroupId))

const toPlayer = (
  { playerId, userId, userInfo, positionGroupId, positionId, teamId }: LegacyLineupPlayer,
  known: Maybe<TeamSeasonPlayer>,
): PlayerOfLineup => ({
  playerId,
  userId,
  positionGroupId,
  firstName: userInfo.firstName,
  lastName: userInfo.lastName,
  status: known?.status,
  principal: known?.principal,
  teams: known?.teams?.length ? known.teams : teamId ? [{ teamId }] : [],
  groups: known?.groups ?? [],
  profile: known?.profile ?? {},
  positionIds: positionId ? [positionId] : [],
  international: known?.international === true,
  hasProfilePicture: known?.hasProfilePicture === true,
})

export const transformLineupPlayersIntoPlayers = (
  lineupPlayers: Maybe<LegacyLineupPlayer[]>,
  playersMap: Maybe<PlayerMap>,
): PlayerOfLineup[] =>
  (lineupPlayers ?? []).map((player) => {
    const known = playersMap?.[player.playerId]
    return { ...toPlayer(player, known), locale: known?.locale, nickname: known?.nickname }
  })

/** Without language and nickname. */
export const transformLineupPlayerIntoPlayer = (
  lineupPlayer: Maybe<LegacyLineupPlayer>,
  playersMap: Maybe<PlayerMap>,
): PlayerOfLineup | null => (lineupPlayer ? toPlayer(lineupPlayer, playersMap?.[lineupPlayer.playerId]) : null)
