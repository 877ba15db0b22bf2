/*
 * Holds the state behind the player list: sort, search text, filters and whether the filter panel
 * is open. The choices to offer and the sections to show are derived from that state and the
 * props, each with its own dependencies. Sort and filters are also written to the preferences,
 * from which `getInitialState` reads them back, both at the start and after a change of players,
 * teams or form types. The search text lives in the state alone.
 */
import type { FormType } from '#/api/services/players'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { SportId } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { ModuleFlags } from '#/session/profile/permissions'
import type { ProfileTeam } from '#/session/profile/processProfile'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  getFiltersToStore,
  getFormTypeFromPlayers,
  getGroupsFromPlayers,
  getPlayerListTeams,
  getPositionGroupValuesFromPlayers,
  type PlayerListFilterValues,
  type PlayerListOptions,
  restoreFilters,
  type StoredPlayerFilters,
} from './playerListOptions'
import { convertPlayersToSection, PlayerSort } from './playerSections'

const SORT_PREFERENCE = 'mobile.app.players.list_sort'
const FILTERS_PREFERENCE = 'mobile.app.players.list_filters'

export type PlayerListProps = {
  players: TeamSeasonPlayer[]
  /** Of the selected season. */
  teams: ProfileTeam[]
  allTeamsPermissionsMap: Record<string, ModuleFlags>
  formTypesMap: Record<string, FormType | undefined>
  sportId: SportId | null
  seasonId: string | null
  accountSubscriptionId: string | null
  onLazyGetPlayers: (force?: boolean) => Promise<unknown>
  onLazyGetFormTypes: (force?: boolean) => Promise<unknown>
}

export type PlayerListState = {
  filtersOpen: boolean
  sort: PlayerSort
  searchValue: string
  filters: PlayerListFilterValues
}

export type PlayerListDerivedState = {
  options: PlayerListOptions<FormType>
  list: ReturnType<typeof convertPlayersToSection>
}

export type PlayerListActions = {
  onSortChange: (sort: PlayerSort) => void
  onRefresh: () => unknown
  onSearchChange: (text: string) => void
  onFiltersChange: (filters: PlayerListFilterValues) => void
  onOpenFilters: () => void
  onCloseFilters: () => void
}

type OptionInputs = Pick<
  PlayerListProps,
  'players' | 'teams' | 'allTeamsPermissionsMap' | 'formTypesMap' | 'sportId' | 'accountSubscriptionId'
>

/**
 * Serves the initial state and the derived `options` alike, so the filters are restored against
 * the same choices that are offered.
 */
const getOptions = (props: OptionInputs): PlayerListOptions<FormType> => ({
  teams: getPlayerListTeams(props.teams, props.allTeamsPermissionsMap),
  positionGroups: getPositionGroupValuesFromPlayers(props.players, props.sportId),
  formTypes: getFormTypeFromPlayers(props.players, props.formTypesMap),
  groups: getGroupsFromPlayers(props.players, props.accountSubscriptionId),
})

/** What the user's last choice makes of these players. */
export const getInitialState = (props: OptionInputs & Pick<PlayerListProps, 'seasonId'>): PlayerListState => {
  const options = getOptions(props)
  // Position sections only help when there is something to divide: with groups '2' and '4' the
  // default is by position, with one option or none it is by team. A stored sort wins over both.
  const defaultSort = options.positionGroups.length > 1 ? PlayerSort.Position : PlayerSort.Team
  return {
    filtersOpen: false,
    sort: userPreferences.get<PlayerSort | null>(SORT_PREFERENCE) || defaultSort,
    searchValue: '',
    filters: restoreFilters(options, userPreferences.get<StoredPlayerFilters>(FILTERS_PREFERENCE), props.seasonId),
  }
}

export const actionsPlayerList: StoreConfig<
  PlayerListState,
  PlayerListProps,
  PlayerListActions,
  PlayerListDerivedState
> = {
  name: 'PlayerList',
  getInitialState,
  // The two loads run side by side, and a rejection of one is swallowed here without touching the
  // other.
  onMount: ({ p }) => {
    p.onLazyGetPlayers().catch(noOp)
    p.onLazyGetFormTypes().catch(noOp)
  },
  derivedState: {
    options: {
      getDeps: ({ p }) => [
        p.players,
        p.teams,
        p.allTeamsPermissionsMap,
        p.formTypesMap,
        p.sportId,
        p.accountSubscriptionId,
      ],
      get: ({ p }) => getOptions(p),
    },
    list: {
      // Everything that `get` reads has to be named here, or the list could keep showing an
      // earlier result.
      getDeps: ({ s, p }) => [p.players, s.sort, s.filters, s.searchValue, p.sportId, p.formTypesMap],
      get: ({ s, p }) =>
        convertPlayersToSection(p.players, s.sort, s.filters, s.searchValue, p.sportId, p.formTypesMap),
    },
  },
  onPropsChange: {
    // Filters made of other lists would hide whoever is new.
    getDeps: ({ players, teams, formTypesMap }) => [players, teams, formTypesMap],
    // The whole state starts over, so a running search ends and the filter panel closes. Sort and
    // filters come back from the preferences, where their actions put them.
    effects: ({ p }) => getInitialState(p),
  },
  actions: {
    onSortChange: {
      effects: ({ args: [sort] }) => ({ sort }),
      // A failed write is ignored; the new sort still holds in the state.
      sideEffects: ({ args: [sort] }) => {
        userPreferences.set(SORT_PREFERENCE, sort).catch(noOp)
      },
    },
    onRefresh: { isErrorManaged: true, getPromise: ({ p }) => p.onLazyGetPlayers(true) },
    onSearchChange: ({ args: [searchValue] }) => ({ searchValue }),
    onFiltersChange: {
      effects: ({ args: [filters] }) => ({ filters }),
      // The season is stored alongside, since a team choice made in one season isn't restored in
      // another.
      sideEffects: ({ ds, p: { seasonId }, args: [filters] }) => {
        userPreferences.set(FILTERS_PREFERENCE, { ...getFiltersToStore(ds.options, filters), seasonId }).catch(noOp)
      },
    },
    onOpenFilters: () => ({ filtersOpen: true }),
    onCloseFilters: () => ({ filtersOpen: false }),
  },
}
