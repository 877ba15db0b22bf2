/*
 * Configures the local store that holds the draft of the template filters. The draft starts as a
 * copy of the filters prop, the setters change one list each, and a change of filters or isOpen
 * starts it afresh.
 */
import type { StoreConfig } from '#/store/useLocalStore'
import type { TemplateFilters } from './templateRules'

/** What the sheet changes until the user validates it. */
type State = { selectedTypes: string[]; selectedTeamIds: string[]; selectedAuthorIds: string[] }
type Props = { filters: TemplateFilters; isOpen: boolean }
type Actions = {
  onSetSelectedTypes: (types: string[]) => void
  onSetSelectedTeamIds: (teamIds: string[]) => void
  onSetSelectedAuthorIds: (authorIds: string[]) => void
}

/**
 * Serves both the first render and each reset, so the two can't drift apart.
 */
const getInitialState = ({ filters: { types, teamIds, authorIds } }: Props): State => ({
  selectedTypes: types,
  selectedTeamIds: teamIds,
  selectedAuthorIds: authorIds,
})

export const actionsSessionTemplateFilters: StoreConfig<State, Props, Actions> = {
  name: 'SessionTemplateFilters',
  getInitialState,
  // Closing the sheet drops what wasn't validated.
  onPropsChange: { getDeps: ({ filters, isOpen }) => [filters, isOpen], effects: ({ p }) => getInitialState(p) },
  actions: {
    // The argument is the complete new selection, not the one id that was toggled.
    onSetSelectedTypes: ({ args: [selectedTypes] }) => ({ selectedTypes }),
    onSetSelectedTeamIds: ({ args: [selectedTeamIds] }) => ({ selectedTeamIds }),
    onSetSelectedAuthorIds: ({ args: [selectedAuthorIds] }) => ({ selectedAuthorIds }),
  },
}
