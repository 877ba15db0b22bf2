import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'
import {
  type ConvocationFilterValues,
  computeConvocationFilteredPlayers,
  computeInitialFiltersValues,
  emptyFilters,
  type SelectedPlayerMap,
} from './convocationFilterRules'

type Convocation = {
  /** Who may be called up. */
  players: TeamSeasonPlayer[]
  /** Kept by the owner, like every choice. */
  selectedPlayerMap: SelectedPlayerMap
  /** Replaces the whole selection. */
  onSelectPlayers: (playerIds: string[]) => void
  /** The team of the event. */
  teamId?: string | null
  hasFilter?: boolean
}

export type ConvocationPlayersState = { showAvailablePlayers: boolean }
export type ConvocationPlayersInputs = Convocation & {
  /** The event exists already. */
  isEditing?: boolean
}
export type ConvocationPlayersActions = { onShowAvailablePlayers: () => void; onHideAvailablePlayers: () => void }

const closed = { showAvailablePlayers: false }

export const convocationPlayersActions: ConfigActions<
  ConvocationPlayersState,
  ConvocationPlayersInputs,
  ConvocationPlayersActions
> = {
  onShowAvailablePlayers: () => ({ showAvailablePlayers: true }),
  onHideAvailablePlayers: () => closed,
}

export const configConvocationPlayers: StoreConfig<
  ConvocationPlayersState,
  ConvocationPlayersInputs,
  ConvocationPlayersActions
> = {
  name: 'ConvocationPlayers',
  getInitialState: () => closed,
  // Who plans an event begins with choosing the players.
  onMountDeferred: ({ p: { isEditing, selectedPlayerMap }, a }) => {
    if (!isEditing && Object.keys(selectedPlayerMap).length === 0) a.onShowAvailablePlayers()
  },
  onPropsChange: { getDeps: ({ players, teamId }) => [players, teamId], effects: () => closed },
  actions: convocationPlayersActions,
}

export type AvailablePlayersState = {
  /** Null when the players can't be filtered. */
  filters: ConvocationFilterValues | null
  showFilter: boolean
  /** Ticked, but not called up before the choice is confirmed. */
  availableSelectedPlayersMap: SelectedPlayerMap
}
export type AvailablePlayersInputs = Convocation & { onClose: () => void }
export type AvailablePlayersDerivedState = { filteredPlayers: TeamSeasonPlayer[] }
export type AvailablePlayersActions = {
  onShowFilter: () => void
  onHideFilter: () => void
  /** Ticks those alone whom the filters show, or nobody. */
  onToggleAllPlayers: (isTicked: boolean) => void
  onFilterChange: (key: keyof ConvocationFilterValues, values: string[]) => void
  onResetFilter: () => void
  onSendSelectedPlayers: () => void
  onToggleSelectPlayer: (playerId: string) => void
}

const getInitialState = ({ hasFilter, teamId, selectedPlayerMap }: AvailablePlayersInputs): AvailablePlayersState => ({
  filters: computeInitialFiltersValues(hasFilter, teamId),
  showFilter: false,
  availableSelectedPlayersMap: selectedPlayerMap,
})

export const convocationAvailablePlayersActions: ConfigActions<
  AvailablePlayersState,
  AvailablePlayersInputs,
  AvailablePlayersActions,
  AvailablePlayersDerivedState
> = {
  onShowFilter: () => ({ showFilter: true }),
  onHideFilter: () => ({ showFilter: false }),
  onToggleAllPlayers: ({ ds, args: [isTicked] }) => ({
    availableSelectedPlayersMap: isTicked
      ? Object.fromEntries(ds.filteredPlayers.map(({ playerId }) => [playerId, true]))
      : {},
  }),
  onFilterChange: ({ s, args: [key, values] }) => ({ filters: { ...(s.filters ?? emptyFilters), [key]: values } }),
  onResetFilter: () => ({ filters: emptyFilters }),
  onSendSelectedPlayers: {
    sideEffects: ({ s, p }) => {
      p.onSelectPlayers(Object.keys(s.availableSelectedPlayersMap))
      p.onClose()
    },
  },
  onToggleSelectPlayer: ({ s, args: [playerId] }) => {
    const { [playerId]: wasTicked, ...others } = s.availableSelectedPlayersMap
    return { availableSelectedPlayersMap: wasTicked ? others : { ...others, [playerId]: true } }
  },
}

/** It outlives the sheet: whoever opens that again finds filters and ticks as they were. */
export const configConvocationAvailablePlayers: StoreConfig<
  AvailablePlayersState,
  AvailablePlayersInputs,
  AvailablePlayersActions,
  AvailablePlayersDerivedState
> = {
  name: 'ConvocationAvailablePlayers',
  getInitialState,
  onPropsChange: [
    { getDeps: ({ teamId }) => [teamId], effects: ({ p }) => getInitialState(p) },
    {
      // The same players may come in a new record while others are being ticked.
      getDeps: ({ selectedPlayerMap }) => [Object.keys(selectedPlayerMap).sort().join()],
      effects: ({ p }) => ({ availableSelectedPlayersMap: p.selectedPlayerMap }),
    },
  ],
  derivedState: {
    filteredPlayers: {
      getDeps: ({ s, p }) => [s.filters, p.players],
      get: ({ s, p }) => computeConvocationFilteredPlayers(p.players, s.filters),
    },
  },
  actions: convocationAvailablePlayersActions,
}
