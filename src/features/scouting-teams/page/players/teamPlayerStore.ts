/*
 * Describes the state of the players tab: which panels are open, how the squad is shown, and what
 * it is filtered and searched by. Display options and filters start from the user's preferences,
 * are cleaned of what no longer applies, and are written back when they change. The search text
 * and the open panels are not stored.
 */
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { BoundActions, StoreConfig } from '#/store/useLocalStore'
import type { SeasonCompetition } from '../clubRecords'
import {
  type TeamPlayersDisplayOptions,
  type TeamPlayersFilters,
  validateInitialDisplayOptions,
  validateInitialFilters,
} from './teamPlayers'

/**
 * Neither key holds a team's id, so what is chosen for one team is also the start for the next.
 */
const DISPLAY_OPTIONS_PREFERENCE = 'mobile.app.team.players.displayOptions'
const FILTERS_PREFERENCE = 'mobile.app.team.players.filters'

export type TeamPlayerState = {
  showFilters: boolean
  showDisplayOptions: boolean
  displayOptions: TeamPlayersDisplayOptions
  filters: TeamPlayersFilters
  showPlayerDetailsModal: boolean
  selectedUserId?: string
  searchValue?: string
}

type TeamPlayerProps = { clubTeamId: string; seasonClubTeamCompetitions: SeasonCompetition[]; sportId: string | null }

export type TeamPlayerActions = {
  onToggleFilters: () => void
  onToggleDisplayOptions: () => void
  onDisplayOptionsChange: <Key extends keyof TeamPlayersDisplayOptions>(
    key: Key,
    value: TeamPlayersDisplayOptions[Key],
  ) => void
  /**
   * An id selects the player as the modal toggles; a call without one sets `selectedUserId` back
   * to undefined.
   */
  onTogglePlayerDetailsModal: (userId?: string) => void
  onSearchPlayer: (text: string) => void
  onValidateFilters: (filters: TeamPlayersFilters) => void
}

export type TeamPlayersTab = TeamPlayerState & BoundActions<TeamPlayerActions>

export const teamPlayerConfig: StoreConfig<TeamPlayerState, TeamPlayerProps, TeamPlayerActions> = {
  name: 'ScoutingTeamPlayers',
  getOwner: ({ clubTeamId }) => [clubTeamId],
  // Stored filters may name competitions or positions that this team lacks, so they are checked
  // against its own before they enter the state.
  getInitialState: ({ seasonClubTeamCompetitions, sportId }) => ({
    showFilters: false,
    showDisplayOptions: false,
    displayOptions: validateInitialDisplayOptions(userPreferences.get(DISPLAY_OPTIONS_PREFERENCE)),
    filters: validateInitialFilters(userPreferences.get(FILTERS_PREFERENCE), seasonClubTeamCompetitions, sportId),
    showPlayerDetailsModal: false,
  }),
  actions: {
    onToggleFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onToggleDisplayOptions: ({ s }) => ({ showDisplayOptions: !s.showDisplayOptions }),
    onDisplayOptionsChange: {
      effects: ({ s, args: [key, value] }) => ({ displayOptions: { ...s.displayOptions, [key]: value } }),
      // Relies on `s` being the state after `effects`, so that the new value is what gets stored.
      // A failed write is dropped, and the choice still holds on screen.
      sideEffects: ({ s }) => {
        userPreferences.set(DISPLAY_OPTIONS_PREFERENCE, s.displayOptions).catch(noOp)
      },
    },
    onTogglePlayerDetailsModal: ({ s, args: [selectedUserId] }) => ({
      showPlayerDetailsModal: !s.showPlayerDetailsModal,
      selectedUserId,
    }),
    onSearchPlayer: ({ args: [searchValue] }) => ({ searchValue }),
    onValidateFilters: {
      // Replaces the filters as a whole, unlike the display options, which are merged key by key.
      effects: ({ args: [filters] }) => ({ filters }),
      sideEffects: ({ s, a }) => {
        userPreferences.set(FILTERS_PREFERENCE, s.filters).catch(noOp)
        // Closes the panel by toggling it, so this action expects the panel to be open.
        a.onToggleFilters()
      },
    },
  },
}
