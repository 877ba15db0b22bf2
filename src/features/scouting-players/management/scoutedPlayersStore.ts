/*
 * Loads the players scouted within a recent window and shows them sorted by name. Loading happens
 * on mount, on refresh and when the reload signal changes to a value. Each answer replaces the
 * whole list, then statuses and additional data are requested for the players in it. The two
 * display switches are written to the preferences when they change.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { getScoutedPlayers, type ScoutedPlayer } from '#/api/services/scouting'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { compareBy } from '#/model/compareTexts'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { NICKNAME_PREFERENCE } from './playersManagementStore'

const DENSE_PREFERENCE = 'mobile.app.scouting.scouted_players.display_dense'

/** How far back the list looks. */
export const SCOUTED_DAYS = 30

export type ScoutedPlayersState = { players: ScoutedPlayer[]; isDisplayNickname: boolean; isDisplayDense: boolean }

export type ScoutedPlayersProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  reloadScoutedPlayers: string | null
} & Pick<ScoutingUserDataValue, 'onGetUsersStatuses' | 'onLazyGetEntitiesAdditionalsData'>

export type ScoutedPlayersActions = {
  /**
   * `force` does not alter the search for players itself; it is only handed on to the loader of
   * additional data.
   */
  onGetScoutedPlayers: (force?: boolean) => ScoutedPlayer[]
  onRefresh: () => void
  onChangeDisplayNickname: (isNickname: boolean) => void
  onChangeDisplayDense: (isDense: boolean) => void
}

/**
 * Last name first, so that it decides the order. A missing part becomes empty text, so no "null"
 * or "undefined" gets into the key.
 */
const getSortedName = ({ lastname, firstname }: ScoutedPlayer) => `${lastname ?? ''} ${firstname ?? ''}`

export const configScoutingScoutedPlayers: StoreConfig<
  ScoutedPlayersState,
  ScoutedPlayersProps,
  ScoutedPlayersActions
> = {
  name: 'ScoutingScoutedPlayers',
  getInitialState: () => ({
    players: [],
    isDisplayNickname: userPreferences.get<boolean>(NICKNAME_PREFERENCE) ?? false,
    isDisplayDense: userPreferences.get<boolean>(DENSE_PREFERENCE) ?? false,
  }),
  initialActionsMarkedLoading: ['onGetScoutedPlayers'],
  onMount: ({ a }) => a.onGetScoutedPlayers(),
  onPropsChange: {
    getDeps: ({ reloadScoutedPlayers }) => [reloadScoutedPlayers],
    sideEffects: ({ p, a }) => {
      // An empty signal is ignored, so clearing it loads nothing.
      if (p.reloadScoutedPlayers) a.onGetScoutedPlayers(true)
    },
  },
  actions: {
    onGetScoutedPlayers: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ p }) => {
        // The end lies a day ahead, so the whole of today is inside. On 15 May the window runs
        // from 15 April to 16 May, at the current time of day.
        const start = dayjs().subtract(SCOUTED_DAYS, 'day').toISOString()
        const end = dayjs().add(1, 'day').toISOString()
        const { players } = await getScoutedPlayers(p.dao, p.accountSubscriptionId, start, end)
        // Sorting works in place, so it is done on a copy and the answer's own array keeps its
        // order.
        return [...(players ?? [])].sort(compareBy(getSortedName, p.locale))
      },
      effects: ({ res }) => ({ players: res }),
      // Statuses are requested after each load that found somebody, with or without `force`. An
      // empty list requests nothing.
      sideEffects: ({ p, res, args: [force] }) => {
        const userIds = res.map(({ userId }) => userId)
        if (userIds.length === 0) return
        p.onGetUsersStatuses(userIds)
        p.onLazyGetEntitiesAdditionalsData(userIds, [], force)
      },
    },

    onRefresh: { isErrorManaged: true, getPromise: ({ a }) => a.onGetScoutedPlayers(true) },

    onChangeDisplayNickname: {
      effects: ({ args: [isDisplayNickname] }) => ({ isDisplayNickname }),
      // Written under the key shared with the management list, which reads it when its store is
      // created.
      sideEffects: ({ s }) => userPreferences.set(NICKNAME_PREFERENCE, s.isDisplayNickname).catch(noOp),
    },
    onChangeDisplayDense: {
      effects: ({ args: [isDisplayDense] }) => ({ isDisplayDense }),
      sideEffects: ({ s }) => userPreferences.set(DENSE_PREFERENCE, s.isDisplayDense).catch(noOp),
    },
  },
}
