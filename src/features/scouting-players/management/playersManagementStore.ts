/*
 * Holds the list of players that scouts manage, with its filters, sorting, paging and display
 * choices. On mount the statuses and countries load first, because their results narrow the stored
 * filters, and only then does the search run. A search without a page empties the list and starts
 * again, while a search for a later page appends to what is held. Changes of filters or sorting
 * are stored and start a new search. The display switches are stored too, but search nothing. The
 * CSV export asks for the same filters and sorting as the list.
 */
import type { APIClient } from '#/api/APIClient'
import { downloadPlayerManagementPlayers, type FoundPlayers, getPlayerManagementPlayers } from '#/api/services/scouting'
import type { ScoutingActions } from '#/club/scouting/ScoutingContext'
import type { ManagementPlayer } from '#/club/scouting-players/card/convertPlayerManagementForCard'
import type { PlayerStatusesActions } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import type { ScoutingUserDataValue } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { onSaveOrShareFile } from '#/forms/saveOrShareFile'
import { translateScouting } from '#/i18n/toolkit'
import type { SortDirection } from '#/model/enums'
import { readPage } from '#/model/readPage'
import type { PlayerManagementSortField } from '#/model/scoutingEnums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { type BoundActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  keepKnown,
  type PlayersManagementFilters,
  type PlayersManagementSort,
  readStoredFilters,
  readStoredSort,
  type StoredChoices,
} from './playersManagementFilters'

export const PLAYER_MANAGEMENT_PAGE_SIZE = 30
const EXPORT_LIMIT = 500

/**
 * Holds the filters and the sorting together in one value, so both have to be written each time.
 */
export const FILTERS_PREFERENCE = 'mobile.app.scouting.player_management.filters'
const DENSE_PREFERENCE = 'mobile.app.scouting.player_management.display_dense'
/**
 * Exported because the list of scouted players reads and writes the same key: the nickname choice
 * is shared, whereas each list has its own key for the dense display.
 */
export const NICKNAME_PREFERENCE = 'mobile.app.scouting.common.players.use_nickname'

export type PlayersManagementState = {
  players: ManagementPlayer[]
  /** The last one loaded, from 0. */
  page: number
  /**
   * Both totals come with each loaded page and go back to 0 when the list starts again.
   */
  totalPlayers: number
  totalPage: number
  showModalFilter: boolean
  filters: PlayersManagementFilters
  sort: PlayersManagementSort
  isDisplayDense: boolean
  isDisplayNickname: boolean
}

export type PlayersManagementProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  sportId: string | null | undefined
} & Pick<NavigatorContextValue, 'reloadScoutingPlayersManagement' | 'onSetReloadScoutingPlayersManagement'> &
  Pick<ScoutingUserDataValue, 'onGetUsersStatuses' | 'onGetEntitiesAdditionalsData'> & {
    onLazyGetCountries: (force?: boolean) => Promise<ReturnType<ScoutingActions['onLazyGetCountries']> | undefined>
    onLazyGetScoutingPlayerStatuses: (
      force?: boolean,
    ) => Promise<ReturnType<PlayerStatusesActions['onLazyGetScoutingPlayerStatuses']> | undefined>
  }

/**
 * The declared results are what `effects` and `sideEffects` get as `res`. Actions that load
 * something are awaited when they are called through `a`.
 */
export type PlayersManagementActions = {
  onInit: () => void
  onRefresh: () => void
  onInitStatuses: (force?: boolean) => string[]
  onInitCountries: (force?: boolean) => string[]
  onGetPlayers: (page?: number) => FoundPlayers<ManagementPlayer>
  onDownloadCSV: () => void
  onShowModalFilters: () => void
  onCloseModalFilters: () => void
  onFiltersChange: (filters: PlayersManagementFilters) => void
  onOrderDirectionChange: (direction: SortDirection) => void
  onOrderFieldChange: (field: PlayerManagementSortField) => void
  onChangeDisplayDense: (isDense: boolean) => void
  onChangeDisplayNickname: (isNickname: boolean) => void
}

const readStored = () => userPreferences.get<StoredChoices>(FILTERS_PREFERENCE)

/**
 * A switch that was never stored counts as off.
 */
const readSwitch = (key: string) => userPreferences.get<boolean>(key) ?? false

/**
 * Nobody waits for the write. If it fails, the choice still holds in the state until the store is
 * created anew.
 */
const remember = (key: string, value: unknown) => {
  userPreferences.set(key, value).catch(noOp)
}

type Chosen = { s: PlayersManagementState; a: BoundActions<PlayersManagementActions> }

/**
 * Runs as a side effect, so `s` must already hold the new choice: the same values are stored and
 * then searched with. Calling without a page makes the list start from the top.
 */
const rememberAndSearch = ({ s: { sort, filters }, a }: Chosen) => {
  remember(FILTERS_PREFERENCE, { sort, filters })
  a.onGetPlayers()
}

/**
 * Shared by the list and the export, so that both describe the same selection and differ only in
 * offset and limit.
 */
const createSearch = ({ filters, sort }: PlayersManagementState, offset: number, limit: number) => ({
  filters,
  sort,
  pagination: { offset, limit },
})

/** Another scout may have pushed a player onto the next page meanwhile. */
const appendPage = (players: ManagementPlayer[], found: ManagementPlayer[]) => {
  // Compares by user id, as a repeated player would otherwise stand in the list twice. Holding a
  // and b and finding b and c gives a, b, c.
  const held = new Set(players.map(({ korVelUserId }) => korVelUserId))
  return [...players, ...found.filter(({ korVelUserId }) => !held.has(korVelUserId))]
}

/** The screen or the sheet of filters shows the error, and nothing is searched without them. */
const required = { isErrorManaged: true, rejectPromiseOnError: true }

export const spmConfig: StoreConfig<PlayersManagementState, PlayersManagementProps, PlayersManagementActions> = {
  name: 'ScoutingPlayersManagement',
  // The stored choices are read at once, so the first search and the first render already use
  // them.
  getInitialState: ({ sportId }) => ({
    players: [],
    page: 0,
    totalPlayers: 0,
    totalPage: 0,
    showModalFilter: false,
    filters: readStoredFilters(readStored(), sportId),
    sort: readStoredSort(readStored()),
    isDisplayDense: readSwitch(DENSE_PREFERENCE),
    isDisplayNickname: readSwitch(NICKNAME_PREFERENCE),
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  onPropsChange: {
    // The value is a signal from another screen that the list is out of date.
    getDeps: ({ reloadScoutingPlayersManagement }) => [reloadScoutingPlayersManagement],
    sideEffects: async ({ p, a }) => {
      // Setting the signal back to null below changes the dependency once more; this check ends
      // that second run without a search.
      if (!p.reloadScoutingPlayersManagement) return
      await a.onGetPlayers()
      p.onSetReloadScoutingPlayersManagement(null)
    },
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: async ({ a }) => {
        // Both must be done before the search, since each rewrites a part of the filters that the
        // search sends. If either rejects, the search is not reached.
        await Promise.all([a.onInitCountries(), a.onInitStatuses()])
        await a.onGetPlayers()
      },
    },

    onRefresh: {
      isErrorManaged: true,
      getPromise: async ({ a }) => {
        // The same order as on mount, but `true` is passed on as `force` to both loaders.
        await Promise.all([a.onInitCountries(true), a.onInitStatuses(true)])
        await a.onGetPlayers()
      },
    },

    onInitStatuses: {
      ...required,
      getPromise: async ({ p, args: [force] }) => {
        const statuses = (await p.onLazyGetScoutingPlayerStatuses(force)) ?? []
        // Disabled statuses are left out, so a stored filter on one is not among the known ones.
        // With a enabled and b disabled the result is just a.
        return statuses.flatMap(({ id, disabled }) => (disabled ? [] : id))
      },
      // Starts from the stored choice and touches only its own field. Statuses and countries load
      // side by side, so spreading the current filters keeps what the other has written.
      effects: ({ s, res }) => ({
        filters: { ...s.filters, statuses: keepKnown(readStored()?.filters?.statuses, res) },
      }),
    },

    onInitCountries: {
      ...required,
      getPromise: async ({ p, args: [force] }) => {
        const countries = (await p.onLazyGetCountries(force)) ?? []
        // Each country gives two codes, so a stored code of either kind is recognised.
        return countries.flatMap(({ code, kvCountryCode }) => [code, kvCountryCode])
      },
      effects: ({ s, res }) => ({
        filters: {
          ...s.filters,
          nationalityCountryCodes: keepKnown(readStored()?.filters?.nationalityCountryCodes, res),
        },
      }),
    },

    onGetPlayers: {
      isErrorManaged: true,
      // What was asked for with older filters or on an older list must not get in between.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Page 0 counts as a new search, just like no page. The old rows have to go first, because
      // the answer is appended to whatever is in the list.
      preEffects: ({ args: [page] }) => (page ? null : { players: [], page: 0, totalPlayers: 0, totalPage: 0 }),
      // The offset follows from the page number and not from the length of the list, which can be
      // shorter after repeated players were dropped. Page 2 asks for 30 rows from offset 60.
      getPromise: ({ s, p, args: [page = 0] }) =>
        getPlayerManagementPlayers<ManagementPlayer>(
          p.dao,
          p.accountSubscriptionId,
          createSearch(s, page * PLAYER_MANAGEMENT_PAGE_SIZE, PLAYER_MANAGEMENT_PAGE_SIZE),
          p.locale,
        ),
      effects: ({ s, res, args: [page = 0] }) => {
        const { items, total, totalPage } = readPage(res.players, res.pagination, PLAYER_MANAGEMENT_PAGE_SIZE)
        return { players: appendPage(s.players, items), page, totalPlayers: total, totalPage }
      },
      // A search that worked also removes an error left by `onInit`. Statuses and additional data
      // are asked for the players of this answer only, and not at all when it is empty.
      sideEffects: ({ p, res: { players }, clearError }) => {
        clearError('onInit')
        const userIds = (players ?? []).map(({ korVelUserId }) => korVelUserId)
        if (userIds.length === 0) return
        p.onGetUsersStatuses(userIds)
        p.onGetEntitiesAdditionalsData(userIds, [])
      },
    },

    onDownloadCSV: {
      getPromise: async ({ s, p }) => {
        // Starts at the first row however far the list was scrolled, and asks for at most 500
        // rows.
        const search = createSearch(s, 0, EXPORT_LIMIT)
        const text = await downloadPlayerManagementPlayers(p.dao, p.accountSubscriptionId, search, p.locale)
        await onSaveOrShareFile(text, 'players.csv', 'text/csv', 'utf8')
      },
      getErrorMessage: () => translateScouting('player-management.error_download_csv'),
    },

    onShowModalFilters: () => ({ showModalFilter: true }),
    onCloseModalFilters: () => ({ showModalFilter: false }),

    onFiltersChange: {
      // Applying the filters closes their sheet in the same update, before the search starts.
      effects: ({ args: [filters] }) => ({ filters, showModalFilter: false }),
      sideEffects: rememberAndSearch,
    },
    onOrderDirectionChange: {
      // Only the direction changes; the field stays as chosen, and the other way round below.
      effects: ({ s, args: [direction] }) => ({ sort: { ...s.sort, direction } }),
      sideEffects: rememberAndSearch,
    },
    onOrderFieldChange: {
      effects: ({ s, args: [field] }) => ({ sort: { ...s.sort, field } }),
      sideEffects: rememberAndSearch,
    },

    onChangeDisplayDense: {
      effects: ({ args: [isDisplayDense] }) => ({ isDisplayDense }),
      sideEffects: ({ s }) => remember(DENSE_PREFERENCE, s.isDisplayDense),
    },
    onChangeDisplayNickname: {
      effects: ({ args: [isDisplayNickname] }) => ({ isDisplayNickname }),
      sideEffects: ({ s }) => remember(NICKNAME_PREFERENCE, s.isDisplayNickname),
    },
  },
}
