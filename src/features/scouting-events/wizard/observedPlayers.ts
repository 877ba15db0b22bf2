/*
 * Works out which players a scout watches and how they are listed, in pure functions over maps
 * keyed by user id. The map from computeGamePlayersMap is the basis: being in it or not tells
 * players of the game from people found elsewhere, who survive changes of mode and ticks. For
 * display, computeScoutingEventObsPlayers joins each chosen user with his game data and additional
 * data, and computePlayersSection then groups and sorts the result. Arguments are never changed,
 * though computeSelectedPlayersMap may hand back the very selection it was given.
 */
import dayjs from 'dayjs'
import { isValidNumber } from '#/api/helpers/conversions'
import { getGameCompositionStatusOrder } from '#/club/games/gamePlayers'
import type { GamePlayer, GameTeamInfo, GameTeams, GameV2 } from '#/club/games/gameRecords'
import { type Country, getBirthDateLabel, getCountryLabelFromAdditionalData } from '#/club/people/personLabels'
import type { UserInfo } from '#/club/people/personRecords'
import type { UserAdditionalData, UserAdditionalDataMap } from '#/club/people/UserDataManagerContext'
import type { SelectedSearchResult } from '#/club/search/SearchContext'
import { foldText } from '#/forms/convertDiacritics'
import {
  translatePlayerCompositionStatusWithPlaytime,
  translatePositionGroup,
  translateScoutingLaterality,
  translateUserName,
} from '#/i18n/labels'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareTexts } from '#/model/compareTexts'
import { PlayerCompositionStatus, PlayersAssignmentMode } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { GamePlayersMap, UserMap } from './scoutEventForm'

/** Under which the search hands back a player who shall be watched. */
export const SCOUT_EVENT_SEARCH_PLAYER_SELECTION = 'SCOUT_EVENT_SEARCH_PLAYER_SELECTION'

/** One who was found by a search comes with what the search knew. */
type ChosenPlayer = UserInfo & { additionalData?: UserAdditionalData }

/**
 * The side is null when the teams aren't known, even if the player is in the game.
 */
type GameData = Pick<
  GamePlayer,
  'teamId' | 'isCaptain' | 'positionGroupId' | 'shirtNumber' | 'status' | 'computedPlayTime'
> & { side: 'home' | 'away' | null }

/** A player whom the scout shall watch. */
export type ObsPlayer = ChosenPlayer & {
  /** Null for whoever isn't in the game. */
  gameData: GameData | null
}

export type ObsPlayersSection = { id: string; title: string; team?: GameTeamInfo | null; data: ObsPlayer[] }

/** Who is ticked, by user id. */
export type Ticks = Record<string, boolean>

type Teams = GameTeams | null | undefined

const getUserId = ({ participant }: GamePlayer) => participant.userInfo.id
/**
 * A missing play time counts as 0, and 0 means that he didn't play.
 */
const hasPlayed = ({ computedPlayTime }: GamePlayer) => (computedPlayTime ?? 0) > 0
/**
 * The map's type allows empty entries, and flatMap drops them by turning each into an empty array.
 */
const listPlayers = (players: GamePlayersMap) => Object.values(players).flatMap((player) => player ?? [])
/**
 * If an id occurs twice, the later user wins.
 */
const toUserMap = (users: UserInfo[]): UserMap => Object.fromEntries(users.map((user) => [user.id, user]))

// Who is chosen.

export const computeGamePlayersMap = (game: Pick<GameV2, 'teams'> | null): GamePlayersMap => {
  // Home comes before away. A missing game, side or list of players simply adds nothing.
  const players = [game?.teams.home, game?.teams.away].flatMap((side) => side?.players?.players ?? [])
  // Somebody listed in both teams ends up with his away entry, because the later key overwrites
  // the earlier one.
  return Object.fromEntries(players.map((player) => [getUserId(player), player]))
}

export const filterAllGamePlayersFromObs = (selected: UserMap, gamePlayers: GamePlayersMap): UserMap =>
  toUserMap(Object.values(selected).filter(({ id }) => !gamePlayers[id]))

/** All players of the game, or those who have played, beside those from elsewhere. */
export const computeGameDefaultSelectedPlayersMap = (
  selected: UserMap,
  gamePlayers: GamePlayersMap,
  onlyPlayed: boolean,
): UserMap => {
  // With onlyPlayed this also removes people: the result drops every player of the game from the
  // old selection and puts back only those chosen here.
  const chosen = listPlayers(gamePlayers).filter((player) => !onlyPlayed || hasPlayed(player))
  return {
    ...filterAllGamePlayersFromObs(selected, gamePlayers),
    ...toUserMap(chosen.map(({ participant }) => participant.userInfo)),
  }
}

/** What is chosen once a game is loaded. A choice that was made already stays. */
export const computeSelectedPlayersMap = (
  mode: PlayersAssignmentMode | null | undefined,
  selected: UserMap,
  gamePlayers: GamePlayersMap,
): UserMap =>
  mode === PlayersAssignmentMode.Custom || Object.keys(selected).length > 0
    ? selected
    : computeGameDefaultSelectedPlayersMap(selected, gamePlayers, mode === PlayersAssignmentMode.Played)

/**
 * Includes people from outside the game. Their ticks do no harm, as computeNewSelectedObsPlayers
 * ignores them.
 */
export const computeSelectedGamePlayers = (selected: UserMap): Ticks =>
  Object.fromEntries(Object.keys(selected).map((id) => [id, true]))

/** Ticks say nothing about players from outside the game. */
export const computeNewSelectedObsPlayers = (
  gamePlayers: GamePlayersMap,
  ticks: Ticks,
  selected: UserMap,
): UserInfo[] => {
  // Only an explicit false takes a player out. One without a tick stays, so a partial set of
  // ticks, such as that of one team, leaves the others as they were.
  const kept = Object.values(selected).filter(({ id }) => !gamePlayers[id] || ticks[id] !== false)
  // Whoever is selected already is in kept, and without the second condition he would be listed
  // twice.
  const added = listPlayers(gamePlayers)
    .filter((player) => ticks[getUserId(player)] && !selected[getUserId(player)])
    .map(({ participant }) => participant.userInfo)
  return [...kept, ...added]
}

/** Of one of the two teams. */
export const toggleAllTeamPlayersVisibility = (
  game: Pick<GameV2, 'teams'> | null,
  teamId: Maybe<string>,
  isTicked: boolean,
): Ticks => {
  // Empty ticks change nothing when they are applied to a selection.
  if (!game || !teamId) return {}
  const { home, away } = game.teams
  // An id that isn't the home team's is taken for the away team's, so teamId has to be one of the
  // two.
  const players = (home?.team?.teamId === teamId ? home : away)?.players?.players ?? []
  return Object.fromEntries(players.map((player) => [getUserId(player), isTicked]))
}

/**
 * Those who haven't played get an explicit false, which takes them out of a selection instead of
 * leaving them alone.
 */
export const onComputeVisiblePlayersWithComputedTime = (players: GamePlayer[]): Ticks =>
  Object.fromEntries(players.map((player) => [getUserId(player), hasPlayed(player)]))

export const findPlayersWithComputedTime = (players: GamePlayer[]): boolean => players.some(hasPlayed)

/** Whether all, some or a choice of the players are watched can be chosen for a new event alone. */
export const computeShowToggleAllPlayerStatus = (isEdited: boolean, gamePlayers: GamePlayersMap): boolean =>
  !isEdited && Object.keys(gamePlayers).length > 0

/** What is known of him counts more than what the search has found. */
export const transformSearchPlayerToObsPlayer = (
  { playerData }: SelectedSearchResult,
  additionalDataMap?: UserAdditionalDataMap,
): ChosenPlayer | null => {
  // A search result need not be a player. The null can be passed on to
  // computeAddSearchPlayerToObsPlayers, which then adds nobody.
  if (!playerData) return null
  // The search spells it nickName and the user record nickname, so it is read from the rest and
  // handed over under the other name.
  const { userId: id, firstName, lastName, ...found } = playerData
  // The order of the spreads decides: a search result with number 9 and a known number 10 give 10.
  // Keys that only the search has are kept.
  const additionalData = { ...found, ...additionalDataMap?.[id] }
  return { id, firstName, lastName, nickname: found.nickName, additionalData }
}

/**
 * The new player goes to the end, and those selected before keep their order.
 */
export const computeAddSearchPlayerToObsPlayers = (player: ChosenPlayer | null, selected: UserMap): UserInfo[] => [
  ...Object.values(selected),
  ...(player ? [player] : []),
]

// How they are listed.

export const computeScoutingEventObsPlayers = (
  players: ChosenPlayer[],
  additionalData: UserAdditionalDataMap,
  gamePlayers: GamePlayersMap,
  teams: Teams,
): ObsPlayer[] =>
  players.map((user) => {
    const player = gamePlayers[user.id]
    // Counts only where both the player and the teams exist; otherwise the value is discarded
    // below.
    const side = player?.teamId === teams?.home?.team?.teamId ? 'home' : 'away'
    // May be undefined. Laid over data from a search it then changes nothing, and without such
    // data the player has no additional data at all.
    const known = additionalData[user.id]
    return {
      ...user,
      gameData: player ? { ...player, side: teams ? side : null } : null,
      additionalData: user.additionalData ? { ...user.additionalData, ...known } : known,
    }
  })

/**
 * The position in this game goes before the usual one. An empty id counts as missing too.
 */
const getPositionGroup = ({ gameData, additionalData }: ObsPlayer) =>
  gameData?.positionGroupId || additionalData?.positionGroupId

/**
 * Folded so that accents don't affect the order.
 */
const nameOf = (player: ObsPlayer) => foldText(translateUserName(player))

/** By status, then substitutes by their play time, then by position group and name. */
export const sortObsPlayer = (one: ObsPlayer, other: ObsPlayer): number => {
  // Either can be null, for somebody who isn't in the game.
  const [first, second] = [one.gameData, other.gameData]
  // Equal ranks give 0, which is falsy and lets the next criterion decide. The same holds for each
  // step of the chain.
  const byStatus = getGameCompositionStatusOrder(first?.status) - getGameCompositionStatusOrder(second?.status)
  // Play time matters among substitutes alone, longest first: for 1800 against 60 the difference
  // is 60 - 1800 = -1740, so the first stays ahead. Starters go straight on to position group and
  // name.
  const areSubstitutes = first?.status === PlayerCompositionStatus.Substitute
  return (
    byStatus ||
    (areSubstitutes ? (second?.computedPlayTime ?? 0) - (first.computedPlayTime ?? 0) : 0) ||
    compareTexts(getPositionGroup(one), getPositionGroup(other)) ||
    compareTexts(nameOf(one), nameOf(other))
  )
}

/**
 * Sorts a copy, because sort works in place. A missing list gives an empty one.
 */
export const sortObserverdPlayers = (players: Maybe<ObsPlayer[]>): ObsPlayer[] =>
  [...(players ?? [])].sort(sortObsPlayer)

/** Those of each team, then everybody else. */
export const computePlayersSection = (players: ObsPlayer[], teams: Teams): ObsPlayersSection[] => {
  const [home, away] = [teams?.home?.team, teams?.away?.team]
  // A team without an id gets no section, since players are matched to it by teamId.
  const ofTeam = [home, away].flatMap((team) =>
    team?.teamId
      ? {
          id: team.teamId,
          title: team.name ?? '',
          team,
          data: players.filter(({ gameData }) => gameData?.teamId === team.teamId),
        }
      : [],
  )
  // Gathers those without game data or without a team. They are called "other players" only where
  // a team is known that they can be told apart from.
  const others = {
    id: 'NO_TEAM',
    title: translate(home || away ? 'game.other_players' : 'players'),
    data: players.filter(({ gameData }) => !gameData?.teamId),
  }
  // Empty sections are dropped, so without players the result is an empty list and not a row of
  // bare titles.
  return [...ofTeam, others]
    .filter(({ data }) => data.length > 0)
    .map((section) => ({ ...section, data: sortObserverdPlayers(section.data) }))
}

/**
 * Empty parts are removed first, so no separator is left hanging: 'A', null and 'B' give 'A - B'.
 */
const join = (parts: (string | null | undefined | false)[]) => parts.filter(Boolean).join(' - ')

/** What somebody is in the game. */
export const buildGameSubtitile = (
  player: Pick<GamePlayer, 'status' | 'computedPlayTime' | 'positionGroupId' | 'shirtNumber'> | null,
): string =>
  join([
    player?.status
      ? translatePlayerCompositionStatusWithPlaytime(player.status, (player.computedPlayTime ?? 0) > 0)
      : translate('game.not_in_the_lineup'),
    player?.positionGroupId && translatePositionGroup(player.positionGroupId),
    player?.shirtNumber ? translateScouting('x_shirt_number', { x: player.shirtNumber }) : null,
  ])

/** What is known of somebody besides. */
export const buildExtraDataUserSubtitle = (
  isLinkedToGame: boolean,
  countries: Record<string, Country | undefined>,
  additionalData: UserAdditionalData | null | undefined,
  gameData: Pick<GamePlayer, 'positionGroupId'> | null,
  today?: string,
): string => {
  // The position is left out if the game gives one, and the shirt number if there is a linked
  // game, because buildGameSubtitile shows those. The format 'L' depends on the localizedFormat
  // plugin of dayjs.
  const { birthDate, laterality, positionGroupId, shirtNumber } = additionalData ?? {}
  return join([
    getCountryLabelFromAdditionalData(additionalData ?? {}, countries),
    positionGroupId && !gameData?.positionGroupId && translatePositionGroup(positionGroupId),
    birthDate &&
      `${dayjs(birthDate).format('L')} (${translate('x_years', { count: Number(getBirthDateLabel(birthDate, today)) })})`,
    laterality && translateScoutingLaterality(laterality),
    !isLinkedToGame && isValidNumber(shirtNumber) && translateScouting('x_shirt_number', { x: shirtNumber }),
  ])
}
