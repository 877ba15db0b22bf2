import type { APIClient } from '#/api/APIClient'
import { ConflictError } from '#/api/errors'
import { type FoundGames, onDeleteGame, onSearchAccountGames } from '#/api/services/games'
import type { UserCalendarValue } from '#/club/calendar/UserCalendarContext'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { translate } from '#/i18n/toolkit'
import { CalendarEventTypes, type GameContext, type SportId } from '#/model/enums'
import { readPage } from '#/model/readPage'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type AccountGamesFilterSet,
  computeAccountGamesFiltersToInput,
  computeInitialAccountGamesFilters,
} from './accountGamesFilterRules'

const PAGE_SIZE = 30

export type AccountGamesState = {
  games: GameSearchItem[]
  /** The last one loaded, from 0. */
  page: number
  totalPage: number
  totalEntries: number
  showModalFilter: boolean
  filters: AccountGamesFilterSet
}

export type AccountGamesActions = {
  /** Without a page the list begins anew. */
  onSearchAccountGames: (page?: number) => FoundGames<GameSearchItem>
  onDeleteGame: (groupingId: string, context?: GameContext) => void
  onFiltersChange: (filters: AccountGamesFilterSet) => void
  onShowFilter: () => void
  onHideFilter: () => void
}

export type AccountGamesProps = Pick<NavigatorContextValue, 'reloadGame'> &
  Pick<UserCalendarValue, 'lastDeleteDate' | 'onRemoveEventWithUniqueId'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    sportId: SportId | null
    locale: string
    availableGamesContext: GameContext[]
  }

const noGames = { games: [], page: 0, totalPage: 0, totalEntries: 0 }

export const accGameStore: StoreConfig<AccountGamesState, AccountGamesProps, AccountGamesActions> = {
  name: 'AccountGames',
  getInitialState: () => ({ ...noGames, showModalFilter: false, filters: computeInitialAccountGamesFilters() }),
  initialActionsMarkedLoading: ['onSearchAccountGames'],
  onMount: ({ a }) => a.onSearchAccountGames(),
  onPropsChange: {
    // A game may also be deleted on its own page.
    getDeps: ({ reloadGame, lastDeleteDate }) => [reloadGame?.date, lastDeleteDate],
    sideEffects: ({ a }) => a.onSearchAccountGames(),
  },
  actions: {
    onSearchAccountGames: {
      isErrorManaged: true,
      // What was asked for with older filters must not get in between.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      preEffects: ({ args: [page] }) => (page ? null : noGames),
      getPromise: ({ s: { filters }, p, args: [page = 0] }) => {
        const pagination = { offset: page * PAGE_SIZE, limit: PAGE_SIZE }
        const search = computeAccountGamesFiltersToInput(filters, pagination, p.availableGamesContext, p.locale)
        return onSearchAccountGames<GameSearchItem>(p.dao, p.accountSubscriptionId, search, p.sportId)
      },
      effects: ({ s, res, args: [page = 0] }) => {
        const { items, total, totalPage } = readPage(res.games, res.pagination, PAGE_SIZE)
        return { games: [...s.games, ...items], page, totalEntries: total, totalPage }
      },
    },

    onDeleteGame: {
      getPromise: async ({ p, args: [groupingId, context] }) => {
        await onDeleteGame(p.dao, p.accountSubscriptionId, context, groupingId)
        // The calendar's change loads the list anew.
        p.onRemoveEventWithUniqueId(groupingId, CalendarEventTypes.GameV2, context)
      },
      getSuccessMessage: () => translate('game.s_delete_game'),
      getErrorMessage: ({ error }) =>
        translate(error instanceof ConflictError ? 'game.e_conflict_delete_game' : 'game.wizard.errors.delete'),
    },

    onFiltersChange: {
      effects: ({ args: [filters] }) => ({ filters, showModalFilter: false }),
      sideEffects: ({ a }) => a.onSearchAccountGames(),
    },

    onShowFilter: () => ({ showModalFilter: true }),
    onHideFilter: () => ({ showModalFilter: false }),
  },
}
