/*
 * Holds the filters of the games history and whether their sheet is open. Submitted filters
 * replace the old ones whole and close the sheet, and a new selection of games in the career
 * resets them.
 */
import type { StoreConfig } from '#/store/useLocalStore'
import { type GamesHistoryFilters, noFilters } from './gamesHistoryFilters'

export type GamesHistoryState = { showFilters: boolean; filters: GamesHistoryFilters }
export type GamesHistoryActions = {
  onToggleFilters: () => void
  onFiltersChange: (filters: GamesHistoryFilters) => void
}
/** What was picked in the career. */
type Props = { selectedGameIds: string[] }

export const configPlayerGamesHistory: StoreConfig<GamesHistoryState, Props, GamesHistoryActions> = {
  name: 'PlayerGamesHistory',
  getInitialState: () => ({ showFilters: false, filters: noFilters }),
  onPropsChange: {
    getDeps: ({ selectedGameIds }) => [selectedGameIds],
    // Filters set earlier could otherwise hide the games just picked. An emptied selection keeps
    // the filters.
    effects: ({ p }) => (p.selectedGameIds.length > 0 ? { filters: noFilters } : null),
  },
  actions: {
    onToggleFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onFiltersChange: ({ args: [filters] }) => ({ filters, showFilters: false }),
  },
}
