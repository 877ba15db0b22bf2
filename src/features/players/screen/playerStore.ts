/*
 * Loads one player and derives the user's rights over him from the permissions in his teams.
 * Mounting, another player id or a new reload mark forces a request; its answer replaces the
 * player and the rights together, and then the side effect sends the user away if none of the
 * teams grants the player right. A status from the list of players is merged into the loaded
 * player in between.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetPlayer } from '#/api/services/players'
import { translate } from '#/i18n/toolkit'
import type { AclModule, SportId } from '#/model/enums'
import { alert } from '#/platform/alert'
import type { ModuleFlags } from '#/session/profile/permissions'
import type { StoreConfig } from '#/store/useLocalStore'
import type { Player } from '../playerRecords'
import type { PlayerActions, PlayerInputs, PlayerRights, PlayerState } from './PlayerContext'

export type TeamPermissions = Record<string, Partial<ModuleFlags> | undefined>

export type PlayerProps = PlayerInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  sportId: SportId | null
  seasonId: string | null
  allTeamsPermissionsMap: TeamPermissions
  /** Changes after somebody has changed a player. */
  reloadPlayer: string | null
  /** The player's status in the list of players, where it changes first. */
  listedStatus?: string | null
}

/**
 * A player who isn't loaded or has no teams yields an empty list.
 */
const getTeamIds = (player: Player | null) => player?.teams?.map(({ teamId }) => teamId) ?? []

/**
 * Teams outside the player's own don't count. With teams t1 and t2, and admin and paramedical
 * granted in t2 and medical in t3, adminPlayerTeamIds is ['t2'], hasMedicalPermissions is false
 * and hasSomeMedicalPermissions is true.
 */
const getPlayerRights = (player: Player | null, permissionsMap: TeamPermissions): PlayerRights => {
  const playerTeamIds = getTeamIds(player)
  const listWith = (module: AclModule) => playerTeamIds.filter((teamId) => permissionsMap[teamId]?.[module])
  const hasMedicalPermissions = listWith('medical').length > 0
  const hasParamedicalPermissions = listWith('paramedical').length > 0
  return {
    playerTeamIds,
    adminPlayerTeamIds: listWith('admin'),
    hasMedicalPermissions,
    hasParamedicalPermissions,
    hasSomeMedicalPermissions: hasMedicalPermissions || hasParamedicalPermissions,
  }
}

export const playerActions: StoreConfig<PlayerState, PlayerProps, PlayerActions> = {
  name: 'Player',
  // Without a player the same function gives empty lists and false for each right, so the state
  // has its full shape from the start.
  getInitialState: () => ({ player: null, ...getPlayerRights(null, {}) }),
  initialActionsMarkedLoading: ['onGetPlayer'],
  onPropsChange: [
    {
      getDeps: ({ playerId, reloadPlayer }) => [playerId, reloadPlayer],
      onMount: true,
      // The true is the force argument: without it a player who is already loaded would be kept
      // and not fetched again.
      sideEffects: ({ a }) => a.onGetPlayer(true),
    },
    {
      getDeps: ({ listedStatus }) => [listedStatus],
      // Copies the player and additionalData instead of changing them in place; with no player yet
      // or no listed status, null leaves the state alone.
      effects: ({ s: { player }, p: { listedStatus } }) =>
        player && listedStatus
          ? { player: { ...player, additionalData: { ...player.additionalData, status: listedStatus } } }
          : null,
    },
  ],
  actions: {
    onGetPlayer: {
      rejectPromiseOnError: true,
      // An unforced call, such as a retry, fetches only while there is no player. Otherwise null
      // stands in for the request, and the player at hand stays.
      getPromise: ({ s, p, args: [force] }) =>
        force || !s.player
          ? onGetPlayer<Player>(p.dao, p.accountSubscriptionId, p.playerId, p.sportId, p.seasonId)
          : null,
      effects: ({ p, res }) => ({ player: res, ...getPlayerRights(res, p.allTeamsPermissionsMap) }),
      sideEffects: ({ p: { allTeamsPermissionsMap, onExit }, res }) => {
        // One team with the player right is enough to stay; a player without teams also ends at
        // the alert.
        if (getTeamIds(res).some((teamId) => allTeamsPermissionsMap[teamId]?.player)) return
        alert(
          translate('warning'),
          translate('player.player_not_exist'),
          [{ text: translate('ok'), style: 'default', onPress: () => onExit() }],
          { cancelable: false },
        )
      },
    },
  },
}
