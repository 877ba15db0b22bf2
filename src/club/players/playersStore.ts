/*
 * Keeps two sets of a coach's players: those of the chosen season, and those of the last active
 * season, mapped by player and by team. Both come through loadPlayers, which gives everybody but
 * coaches an empty list without a request. A change of season, account or teams empties the state
 * and loads the chosen season; the reload mark refreshes what is kept. A saved status is written
 * into both sets, so they can't disagree about a player.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetTeamSeasonPlayers, onUpdatelayerStatus } from '#/api/services/players'
import type { AccountStatus } from '#/session/AppContext'
import type { AccountType } from '#/session/profile/accounts'
import type { TeamsPerSeason } from '#/session/profile/seasons'
import type { StoreConfig } from '#/store/useLocalStore'
import type { PlayerMap, PlayersActions, PlayersDerivedState, PlayersState, TeamSeasonPlayer } from './PlayersContext'

export type PlayersProps = {
  dao: APIClient
  seasonId: string | null
  lastActiveSeasonId: string | null | undefined
  teamsPerSeason: TeamsPerSeason
  accountSubscriptionId: string | null
  accountStatus: AccountStatus
  profileUserType: AccountType | undefined
  /** Changes after somebody has created or changed a player. */
  reloadPlayer: string | null
}

/**
 * With player 1 in t1 and t2 and player 2 in t2, this gives t1: [1] and t2: [1, 2]. The teams
 * share the player objects. No list gives undefined, an empty one an empty record, and a player
 * without teams appears nowhere.
 */
export const groupPlayersByTeamId = (players: TeamSeasonPlayer[] | null | undefined) => {
  if (!players) return undefined
  const teams: Record<string, TeamSeasonPlayer[]> = {}
  for (const player of players) {
    for (const { teamId } of player.teams) {
      teams[teamId] ??= []
      teams[teamId].push(player)
    }
  }
  return teams
}

/**
 * On a repeated key the later player wins.
 */
const mapBy = (players: TeamSeasonPlayer[], key: 'playerId' | 'userId'): PlayerMap =>
  Object.fromEntries(players.map((player) => [player[key], player]))

/** Everywhere where the player stands. */
const changePlayerStatus = (
  { players, playersMap, currentSeasonPlayersMap, currentSeasonTeamPlayersMap }: PlayersState,
  playerId: string,
  status: string,
): PlayersState => {
  // Copies the player instead of changing him, so that whoever compares by identity notices; the
  // others keep their objects.
  const change = (player: TeamSeasonPlayer) => (player.playerId === playerId ? { ...player, status } : player)
  const changeMap = (map: PlayerMap) => {
    const player = map[playerId]
    // A map without the player is returned as it is, and no entry is made up for him.
    return player ? { ...map, [playerId]: change(player) } : map
  }
  return {
    players: players.map(change),
    playersMap: changeMap(playersMap),
    currentSeasonPlayersMap: changeMap(currentSeasonPlayersMap),
    currentSeasonTeamPlayersMap: Object.fromEntries(
      Object.entries(currentSeasonTeamPlayersMap).map(([teamId, team]) => [teamId, team?.map(change)]),
    ),
  }
}

const loadPlayers = async (
  { dao, accountSubscriptionId, teamsPerSeason, profileUserType }: PlayersProps,
  seasonId: string | null | undefined,
): Promise<TeamSeasonPlayer[]> =>
  profileUserType === 'coach'
    ? onGetTeamSeasonPlayers(dao, accountSubscriptionId, seasonId, teamsPerSeason[seasonId ?? ''] ?? [])
    : []

/**
 * The length is compared first, as it is cheap. The order counts: the same players in another
 * order are a different list.
 */
const isSame = (one: TeamSeasonPlayer[], other: TeamSeasonPlayer[]) =>
  one.length === other.length && JSON.stringify(one) === JSON.stringify(other)

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

/**
 * Used as owner and as watch dependencies alike, so the lists are emptied and asked for again on
 * the same changes.
 */
const getSeason = ({ seasonId, accountStatus, accountSubscriptionId, teamsPerSeason }: PlayersProps) => [
  seasonId,
  accountStatus,
  accountSubscriptionId,
  teamsPerSeason,
]

export const configPlayers: StoreConfig<PlayersState, PlayersProps, PlayersActions, PlayersDerivedState> = {
  name: 'PlayersCtx',
  getInitialState: () => ({
    players: [],
    playersMap: {},
    currentSeasonPlayersMap: {},
    currentSeasonTeamPlayersMap: {},
  }),
  derivedState: {
    usersMap: { getDeps: ({ s }) => [s.players], get: ({ s }) => mapBy(s.players, 'userId') },
  },
  getOwner: getSeason,
  onPropsChange: [
    {
      getDeps: getSeason,
      onMount: true,
      // All three conditions must hold, or a request would go out before the sign-in is done or
      // for somebody who has no players.
      sideEffects: ({ p: { accountStatus, accountSubscriptionId, profileUserType }, a }) => {
        if (accountStatus === 'connected' && accountSubscriptionId && profileUserType === 'coach') a.onLazyGetPlayers()
      },
    },
    {
      getDeps: ({ reloadPlayer }) => [reloadPlayer],
      // The chosen season is always loaded anew, the current one only when it is the same season:
      // with s1 chosen and s2 last active one request goes out, with s2 for both two.
      sideEffects: ({ p: { reloadPlayer, seasonId, lastActiveSeasonId }, a }) => {
        if (!reloadPlayer) return
        a.onGetPlayers()
        if (seasonId === lastActiveSeasonId) a.onGetCurrentSeasonPlayers()
      },
    },
  ],
  actions: {
    onGetPlayers: {
      ...common,
      getPromise: ({ p }) => loadPlayers(p, p.seasonId),
      // Lists begin anew with other players, which takes away what is typed into their search.
      effects: ({ s, res }) => (isSame(s.players, res) ? null : { players: res, playersMap: mapBy(res, 'playerId') }),
    },

    onLazyGetPlayers: {
      ...common,
      // Only a literal true forces. An empty list counts as not loaded, so a coach without players
      // causes a request on each call.
      getPromise: ({ s: { players }, a, args: [force] }) =>
        force === true || players.length === 0 ? a.onGetPlayers() : Promise.resolve(players),
    },

    onGetCurrentSeasonPlayers: {
      ...common,
      // Independent of the season that the user has chosen.
      getPromise: ({ p }) => loadPlayers(p, p.lastActiveSeasonId),
      effects: ({ res }) => ({
        currentSeasonTeamPlayersMap: groupPlayersByTeamId(res),
        currentSeasonPlayersMap: mapBy(res, 'playerId'),
      }),
    },

    onLazyGetCurrentSeasonPlayers: {
      ...common,
      // The map by player id tells whether anything is loaded. Unlike its counterpart above, this
      // gives null when the players are there; callers read them from the state.
      getPromise: ({ s, a, args: [force] }) =>
        force === true || Object.keys(s.currentSeasonPlayersMap).length === 0 ? a.onGetCurrentSeasonPlayers() : null,
    },

    onUpdatePlayerStatus: {
      ...common,
      // The change is stamped with the device's present time, written in UTC.
      getPromise: ({ p: { dao, accountSubscriptionId }, args: [playerId, status] }) =>
        onUpdatelayerStatus(dao, accountSubscriptionId, playerId, new Date().toISOString(), status),
      // Runs after the server has accepted. Its status wins over the requested one, which stands
      // in when the answer has none: malade asked and blesse answered stores blesse.
      effects: ({ s, res, args: [playerId, status] }) => changePlayerStatus(s, playerId, res?.status ?? status),
    },
  },
}
