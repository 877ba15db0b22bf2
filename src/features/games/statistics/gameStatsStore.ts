/*
 * Holds the state behind both statistics screens, the tab of a game and the screen for one
 * statistic above it. onInit and onRefresh end in onGetData, which first asks tuktuk for the
 * statistics of another open screen and otherwise loads them through the prop. The raw answer
 * lands in userStats and game, and the filtered statistics and player records are derived from it,
 * so no action sets them directly.
 */
import type { GameStatisticMap, GameV2 } from '#/club/games/gameRecords'
import { noOp } from '#/session/PreferenceManager'
import { type BoundActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { GameV2Actions } from '../GameV2Context'
import { TukTukType, tuktuk } from '../tuktuk'
import {
  ALL_TEAMS,
  emptyFilters,
  filterStats,
  generateUsersStatsMap,
  type PlayerStatsMap,
  type SortedStatistics,
  type StatisticFilters,
  sortUserStatsMap,
} from './gameStats'

export type GameStatsState = {
  filters: StatisticFilters
  searchPlayerValue: string
  /** Whose values are shown in a dialog. */
  selectedUserId: string | null
  /**
   * Unfiltered, and null until the first load; an empty object means loaded without any
   * statistics.
   */
  userStats: GameStatisticMap | null
  /** Or both teams. */
  selectedTeamId: string
  game: GameV2 | null
  /** The one statistic that is shown; null where all are listed. */
  currentStatId: string | null
}

export type GameStatsDerivedState = {
  filteredUserStats: SortedStatistics
  usersStatsMap: PlayerStatsMap
}

export type GameStatsProps = {
  /** The game whose screen lies below and has the statistics. */
  gameId?: string | null
  statId?: string | null
  defaultSelectedTeamId?: string | null
  onStatLabelChange?: (label?: string) => void
  /** Both are there on the game's own screen only. */
  game?: GameV2 | null
  onGetUserParticipantsStats?: BoundActions<GameV2Actions>['onGetUserParticipantsStats']
}

/**
 * What one screen hands to the other. The statistics alone wouldn't do, as the players' records
 * need the team sheets of the game.
 */
type GameStats = { stats: GameStatisticMap; game: GameV2 | null }

export type GameStatsActions = {
  onInit: () => void
  onRefresh: () => void
  onGetData: (force?: boolean) => GameStats
  onLazyGetStats: (force?: boolean) => GameStatisticMap
  setShowHideModal: (userId: string | null) => void
  onChangeSelectedTeam: (teamId: string) => void
  onChangeFilters: (filters: StatisticFilters) => void
  onChangeSearchValue: (text: string) => void
  onCurrentStatChange: (statId: string) => void
}

export const gameStatsConfig: StoreConfig<GameStatsState, GameStatsProps, GameStatsActions, GameStatsDerivedState> = {
  name: 'GameStats',
  isErrorManaged: true,
  // A missing or empty team id selects both teams.
  getInitialState: ({ statId, defaultSelectedTeamId }) => ({
    filters: emptyFilters,
    searchPlayerValue: '',
    selectedUserId: null,
    userStats: null,
    selectedTeamId: defaultSelectedTeamId || ALL_TEAMS,
    game: null,
    currentStatId: statId ?? null,
  }),
  derivedState: {
    filteredUserStats: {
      // Has to name each value that get reads, or the result would go stale. The dialog's player
      // isn't among them, so opening it filters nothing again.
      getDeps: ({ s }) => [s.userStats, s.selectedTeamId, s.filters, s.searchPlayerValue],
      get: ({ s }) => filterStats(sortUserStatsMap(s.userStats), s.selectedTeamId, s.filters, s.searchPlayerValue),
    },
    usersStatsMap: {
      getDeps: ({ s }) => [s.userStats, s.game],
      get: ({ s }) => generateUsersStatsMap(s.userStats, s.game),
    },
  },
  initialActionsMarkedLoading: ['onInit'],
  onMount: ({ a }) => a.onInit(),
  onPropsChange: { getDeps: ({ statId }) => [statId], effects: ({ p }) => ({ currentStatId: p.statId ?? null }) },
  actions: {
    onInit: { getPromise: ({ a }) => a.onGetData() },
    onRefresh: { getPromise: ({ a }) => a.onGetData(true) },

    onGetData: {
      rejectPromiseOnError: true,
      // The screen above asks, too, and each gets its answer.
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromise: async ({ p, a, args: [force] }) => {
        // A failed request counts as no answer and leads to this store's own load. force travels
        // along, so a refresh above makes the tab load anew.
        const answer = await tuktuk.request(TukTukType.GameStats, p.gameId, force).catch(noOp)
        return answer ?? { stats: (await a.onLazyGetStats(force)) ?? {}, game: p.game ?? null }
      },
      effects: ({ res: { stats, game } }) => ({ userStats: stats, game }),
    },

    onLazyGetStats: {
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromise: async ({ s, p, args: [force] }) => {
        // Once loaded, the statistics serve an ordinary request, also one from the screen above,
        // without another call.
        if (s.userStats && !force) return s.userStats
        // The screen above has no loader of its own; without an answer from below it ends here,
        // and the error reaches onInit.
        if (!p.onGetUserParticipantsStats) throw new Error('GameContext is not available')
        return (await p.onGetUserParticipantsStats()) ?? {}
      },
      effects: ({ res }) => ({ userStats: res }),
    },

    setShowHideModal: ({ args: [selectedUserId] }) => ({ selectedUserId }),
    onChangeSelectedTeam: ({ args: [selectedTeamId] }) => ({ selectedTeamId }),
    onChangeFilters: ({ args: [filters] }) => ({ filters }),
    onChangeSearchValue: ({ args: [searchPlayerValue] }) => ({ searchPlayerValue }),
    onCurrentStatChange: {
      effects: ({ args: [currentStatId] }) => ({ currentStatId }),
      // The label is looked up by the id from the arguments, so it doesn't matter whether
      // currentStatId has changed yet. It is undefined when the statistics lack that id.
      sideEffects: ({ s, p, args: [statId] }) => p.onStatLabelChange?.(s.userStats?.[statId]?.label),
    },
  },
}
