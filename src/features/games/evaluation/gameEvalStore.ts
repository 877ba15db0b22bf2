/*
 * Holds the tab's search text, its filters and whether the filter panel is open. The filters are
 * read from the user's preferences at the start and written back when saved; the rest starts
 * afresh.
 */
import { userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import type { EvaluationFilters } from './evaluationSections'

/**
 * Saved filters are found under this exact spelling; another one would leave them behind.
 */
const filtersPreference = 'mobile.app.game.evualuation_filters'
const defaultFilters: EvaluationFilters = { onlyMyTeam: true, status: [] }

export type GameEvalState = { showFilters: boolean; searchValue: string; filters: EvaluationFilters }

export type GameEvalActions = {
  onShowFilters: () => void
  onSetSearchValue: (text: string) => void
  onSaveFilters: (filters: EvaluationFilters) => void
}

export const gameEvalConfig: StoreConfig<GameEvalState, object, GameEvalActions> = {
  name: 'GameEval',
  // Saved values lie over the defaults: a stored { onlyMyTeam: false } still gets an empty status
  // list.
  getInitialState: () => ({
    showFilters: false,
    searchValue: '',
    filters: { ...defaultFilters, ...userPreferences.get<Partial<EvaluationFilters>>(filtersPreference) },
  }),
  actions: {
    onShowFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onSetSearchValue: ({ args: [searchValue] }) => ({ searchValue }),
    onSaveFilters: {
      effects: ({ args: [filters] }) => ({ filters, showFilters: false }),
      sideEffects: ({ args: [filters] }) => userPreferences.set(filtersPreference, filters),
    },
  },
}
