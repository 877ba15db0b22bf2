/*
 * Brings players from several sources into one shape and works out who can be chosen and who is
 * ticked. Mappers turn squad, season, search and newly created players into candidates;
 * mapAvailablePlayers joins team players with those the game already has; the ticks are then read
 * from that joined list. The functions are pure and keep nothing between calls, so the store can
 * run them again whenever an input changes.
 */
import type { GamePlayer, GamePlayerPosition } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import type { UserAdditionalDataMap } from '#/club/people/UserDataManagerContext'
import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { ScoutingPlayer, SelectedSearchResult } from '#/club/search/SearchContext'
import { GameSide, PlayerCompositionStatus, PlayerStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

type Id = Maybe<string>

/** Somebody who can be chosen for a lineup. */
export type LineupCandidate = GamePlayer & {
  /** The player's teams. */
  otherTeamIds?: string[]
  /** The id of the player's form type. */
  form?: string | null
  groups?: { groupId: string; name?: string; accountSubscriptionId?: string }[]
  nickName?: string | null
}

/** By user id: who is ticked. */
export type TickedPlayers = Record<string, boolean | undefined>

export type SquadPlayer = {
  korvelUserId: string
  firstName?: string | null
  lastName?: string | null
  /** The id of the position group. */
  position?: string | null
  shirtNumber?: number | null
  team?: { id?: string | null } | null
}

// Players of other sources

const toParticipant = (
  id: string,
  names: { firstName?: string | null; lastName?: string | null; nickname?: string | null },
) => ({ id, canSeeEvent: false, userInfo: { id, ...names } })

/**
 * teamId is the team that was asked for, while otherTeamIds comes from the player's own record;
 * the two can differ. Null in gives null out, which the caller drops.
 */
export const mapDBPlayerToGamePlayer = (player: Maybe<SquadPlayer>, teamId: Id): LineupCandidate | null => {
  if (!player) return null
  const { korvelUserId, firstName, lastName, position, shirtNumber, team } = player
  return {
    teamId,
    otherTeamIds: team?.id ? [team.id] : [],
    participant: toParticipant(korvelUserId, { firstName, lastName }),
    positionGroupId: position,
    status: null,
    shirtNumber,
    isCaptain: false,
    collectAnswers: true,
  }
}

export const mapPerfPlayerToGamePlayer = (
  player: Maybe<TeamSeasonPlayer>,
  teamId: Id,
  accountSubscriptionId: Id,
): LineupCandidate | null => {
  if (!player) return null
  // The status of a season player describes form, not the lineup: it moves to form, where the
  // badge and haveInjuredPlayer read it, and the candidate's own status starts as null.
  const { userId, firstName, lastName, nickname, teams, groups, positionGroupId, status } = player
  return {
    teamId,
    otherTeamIds: (teams ?? []).map((team) => team.teamId),
    participant: toParticipant(userId, { firstName, lastName, nickname }),
    positionGroupId,
    nickName: nickname,
    form: status,
    groups: (groups ?? []).filter((group) => group.accountSubscriptionId === accountSubscriptionId),
    status: null,
    isCaptain: false,
    collectAnswers: true,
  }
}

export const mapSearchPlayerToGamePlayer = (
  selection: Maybe<Pick<SelectedSearchResult, 'playerData'>>,
  press: PositionPressInfo,
): LineupCandidate | null => {
  if (!selection?.playerData) return null
  const { userId, firstName, lastName, positionGroupId, nickName, shirtNumber } = selection.playerData
  // The press decides where the found player goes: its status is taken over, and its position
  // group wins over the player's own, which only fills in when the press has none.
  return {
    teamId: null,
    participant: toParticipant(userId, { firstName, lastName }),
    positionGroupId: press.positionGroupId || positionGroupId,
    nickName,
    shirtNumber,
    status: press.status,
    isCaptain: false,
    collectAnswers: true,
  }
}

/**
 * These players get the given status at once, and unlike those of the other mappers they don't
 * have answers collected.
 */
export const mapCreatedUsersToGamePlayers = (
  players: Maybe<ScoutingPlayer[]>,
  teamId: Id,
  status: Maybe<PlayerCompositionStatus>,
): LineupCandidate[] =>
  (players ?? []).map(({ korvelUserId, firstName, lastName, nickName, shirtNumber, positionGroupId }) => ({
    teamId,
    participant: toParticipant(korvelUserId, { firstName, lastName, nickname: nickName }),
    positionGroupId,
    nickName,
    shirtNumber,
    status,
    isCaptain: false,
    collectAnswers: false,
  }))

// Who can be chosen

/** The players of the side, then those of its team who aren't among them. What the game knows of a player wins. */
export const mapAvailablePlayers = (
  sidePlayers: Maybe<GamePlayer[]>,
  additionalData: UserAdditionalDataMap,
  positions: Record<string, string | undefined>,
  teamPlayers: Maybe<LineupCandidate[]>,
): LineupCandidate[] => {
  // A Map keeps the place of the first insertion even when a key is set again, so players of the
  // side stay in front after being merged below.
  const candidates = new Map<string, LineupCandidate>()
  for (const player of sidePlayers ?? []) {
    const userId = getUserId(player)
    const data = additionalData[userId]
    // The position comes from the positions of the side alone: a player missing there ends up
    // without one, whatever the record said. Group and shirt number are filled from the additional
    // data only where the record has none; a shirt number of 0 counts as none.
    candidates.set(userId, {
      ...player,
      positionId: positions[userId],
      positionGroupId: player.positionGroupId || data?.positionGroupId,
      nickName: data?.nickName,
      shirtNumber: player.shirtNumber || data?.shirtNumber,
    })
  }
  for (const player of teamPlayers ?? []) {
    const { otherTeamIds, form, groups } = player
    const known = candidates.get(getUserId(player))
    // Later spreads win, so the game's values cover those of the team player. Teams, form and
    // groups are then put back from the team player, since the filters and the form badge depend
    // on them.
    candidates.set(getUserId(player), known ? { ...player, ...known, otherTeamIds, form, groups } : player)
  }
  return [...candidates.values()]
}

/** Who is ticked when the press opens the selection. */
export const computeSelectedPosPlayersMap = (
  press: Maybe<PositionPressInfo>,
  candidates: Maybe<LineupCandidate[]>,
): TickedPlayers => {
  // Without a status, or while no candidates are there yet, nobody is ticked.
  if (!press?.status || !candidates?.length) return {}
  // A pressed spot that somebody holds ticks its holder alone. Other presses tick everybody with
  // the pressed status: for 'convened', each convened candidate.
  const isHeldSpot = press.status === PlayerCompositionStatus.Starter && press.positionId && press.player
  const ticked =
    isHeldSpot && press.player ? [press.player] : candidates.filter(({ status }) => status === press.status)
  // Just the ticked get a key; a missing key reads as not ticked.
  return Object.fromEntries(ticked.map((player) => [getUserId(player), true]))
}

export const updateAvailablePlayersEffect = (
  press: Maybe<PositionPressInfo>,
  homePositions: GamePlayerPosition[],
  awayPositions: GamePlayerPosition[],
  homePlayers: GamePlayer[],
  awayPlayers: GamePlayer[],
  additionalData: UserAdditionalDataMap,
  teamPlayers: Maybe<LineupCandidate[]>,
) => {
  // Anything but the away side counts as home, a missing press included.
  const isAway = press?.side === GameSide.Away
  const positions = (isAway ? awayPositions : homePositions).map(({ userId, positionId }) => [userId, positionId])
  const availablePlayers = mapAvailablePlayers(
    isAway ? awayPlayers : homePlayers,
    additionalData,
    Object.fromEntries(positions),
    teamPlayers,
  )
  // Ticks are read from the merged list, so it has to be built first.
  return { availablePlayers, selectedPosPlayersMap: computeSelectedPosPlayersMap(press, availablePlayers) }
}

const unfitForms: string[] = [PlayerStatus.Injured, PlayerStatus.Sick]

/**
 * Looks at ticked players only: a sick player who isn't ticked gives false, as do missing lists.
 */
export const haveInjuredPlayer = (players: Maybe<LineupCandidate[]>, ticked: Maybe<TickedPlayers>): boolean =>
  Boolean(players?.some((player) => ticked?.[getUserId(player)] && unfitForms.includes(player.form ?? '')))
