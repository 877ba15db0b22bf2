/*
 * Configures the local state of the schedule tab: filters, sort order, the open filter panel and
 * the competitions on offer. The initial state combines the stored preferences with what the given
 * games allow. Each change of order or filter first updates the state and then writes it to the
 * preferences, so that it is there the next time.
 */
import type { GameSearchItem, GenericCompetitionLight } from '#/club/games/gameSearchRecords'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  reduceAllGamesCompetitions,
  type SortDirection,
  type TeamCalendarFilters,
  validateInitialFilters,
} from './teamSchedule'

const SORT_PREFERENCE = 'mobile.app.team.calendar.sort'
/**
 * Holds no team id, so a choice made for one team is also read for the next.
 */
const FILTERS_PREFERENCE = 'mobile.app.team.calendar.filters'

export type TeamCalendarState = {
  competitions: GenericCompetitionLight[]
  showFilters: boolean
  sortDirection: SortDirection
  filters: TeamCalendarFilters
}

type TeamCalendarProps = { games: GameSearchItem[]; isOfficialTeam: boolean }

export type TeamCalendarActions = {
  onToggleSortDirection: () => void
  onToggleFilters: () => void
  onFilterChange: <Key extends keyof TeamCalendarFilters>(key: Key, value: TeamCalendarFilters[Key]) => void
}

export const teamCalendarConfig: StoreConfig<TeamCalendarState, TeamCalendarProps, TeamCalendarActions> = {
  name: 'ScoutingTeamCalendar',
  // What the filters offer comes from the games.
  getOwner: ({ games }) => [games],
  getInitialState: ({ games, isOfficialTeam }) => {
    // Needed before the filters, since stored competition ids are checked against this list.
    const competitions = reduceAllGamesCompetitions(games)
    return {
      competitions,
      showFilters: false,
      sortDirection: userPreferences.get<SortDirection>(SORT_PREFERENCE) ?? 'desc',
      filters: validateInitialFilters(userPreferences.get(FILTERS_PREFERENCE), competitions, isOfficialTeam),
    }
  },
  actions: {
    onToggleSortDirection: {
      effects: ({ s }) => ({ sortDirection: s.sortDirection === 'asc' ? 'desc' : 'asc' }),
      // Runs on the state after `effects`, so the new direction is the one stored.
      sideEffects: ({ s }) => {
        // A failed write is ignored; the choice still holds on the screen.
        userPreferences.set(SORT_PREFERENCE, s.sortDirection).catch(noOp)
      },
    },
    onToggleFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onFilterChange: {
      // Replaces one filter and keeps the rest. The whole set is stored, not just the changed key.
      effects: ({ s, args: [key, value] }) => ({ filters: { ...s.filters, [key]: value } }),
      sideEffects: ({ s }) => {
        userPreferences.set(FILTERS_PREFERENCE, s.filters).catch(noOp)
      },
    },
  },
}
