/*
 * Keeps a draft of the filters while they are being edited. Changes gather in `localFilters`, and
 * validating hands the whole draft to the callback of the props.
 */
import type { StoreConfig } from '#/store/useLocalStore'
import type { TeamPlayersFilters } from './teamPlayers'

type State = { localFilters: TeamPlayersFilters }

type Props = { filters: TeamPlayersFilters; onValidateFilters: (filters: TeamPlayersFilters) => void }

type Actions = {
  onLocalFilterChange: <Field extends keyof TeamPlayersFilters>(field: Field, value: TeamPlayersFilters[Field]) => void
  onValidateFilters: () => void
}

/** What is being chosen counts once it is validated. */
export const teamPlayerFiltersConfig: StoreConfig<State, Props, Actions> = {
  name: 'ScoutingTeamPlayersFilters',
  getInitialState: ({ filters }) => ({ localFilters: filters }),
  getOwner: ({ filters }) => [filters],
  actions: {
    // The draft starts as the very object of the props, so it is copied and never changed in
    // place.
    onLocalFilterChange: ({ s, args: [field, value] }) => ({ localFilters: { ...s.localFilters, [field]: value } }),
    onValidateFilters: { sideEffects: ({ s, p }) => p.onValidateFilters(s.localFilters) },
  },
}
