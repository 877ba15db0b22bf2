/*
 * Keeps the account's competitions with their filters and paging, and loads them 30 at a time.
 * Mounting, a new reloadCompetition, changed filters and a successful deletion all lead to
 * onSearchCompetitions without a page, which empties the list and starts from the first page.
 * Further pages are appended. The filters are read from the state when the request is made, so
 * they must be stored before the search is started.
 */
import type { APIClient } from '#/api/APIClient'
import {
  type AccountCompetition,
  type FoundCompetitions,
  onDeleteCompetition,
  onSearchCompetitions,
} from '#/api/services/clubDatabase'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import { readPage } from '#/model/readPage'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { type AccountCompetitionsFilters, computeCompetitionFilterForInput } from './competitionFilters'

/**
 * Used for the offset, the limit and the page count alike; these must agree, or pages would
 * overlap or leave gaps.
 */
const PAGE_SIZE = 30

export type AccountCompetitionsState = {
  showModalFilter: boolean
  competitions: AccountCompetition[]
  /** The last one loaded, from 0. */
  page: number
  totalPage: number
  totalEntries: number
  filters: AccountCompetitionsFilters
}

export type AccountCompetitionsActions = {
  /** Without a page the list begins anew. */
  onSearchCompetitions: (page?: number) => FoundCompetitions
  onDeleteCompetition: (competitionId: string) => void
  onFiltersChange: (filters: AccountCompetitionsFilters) => void
  onShowFilter: () => void
  onHideFilter: () => void
}

type Props = Pick<ScoutingValue, 'onLazyGetCountries' | 'onLazyGetConfederations'> &
  Pick<NavigatorContextValue, 'reloadCompetition'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    sportId: SportId | null
  }

const noCompetitions = { competitions: [], page: 0, totalPage: 0, totalEntries: 0 }

export const accCompetionStore: StoreConfig<AccountCompetitionsState, Props, AccountCompetitionsActions> = {
  name: 'AccountCompetitions',
  getInitialState: () => ({ ...noCompetitions, showModalFilter: false, filters: {} }),
  initialActionsMarkedLoading: ['onSearchCompetitions'],
  onMount: ({ a }) => a.onSearchCompetitions(),
  onPropsChange: {
    getDeps: ({ reloadCompetition }) => [reloadCompetition],
    // The value can be null, and a change to null starts no search. The first one comes from
    // onMount.
    sideEffects: ({ p, a }) => {
      if (p.reloadCompetition) a.onSearchCompetitions()
    },
  },
  actions: {
    onSearchCompetitions: {
      isErrorManaged: true,
      // What was asked for with older filters must not get in between.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Emptying the list here is what lets effects append: a search from the start adds to
      // nothing, and a further page adds to the earlier ones. Totals go back to 0 with it.
      preEffects: ({ args: [page] }) => (page ? null : noCompetitions),
      // Page 1 gives offset 30 and limit 30; no page gives offset 0.
      getPromise: ({ s: { filters }, p, args: [page] }) => {
        const pagination = { offset: (page ?? 0) * PAGE_SIZE, limit: PAGE_SIZE }
        const search = computeCompetitionFilterForInput(filters, pagination)
        return onSearchCompetitions(p.dao, p.accountSubscriptionId, search, p.sportId)
      },
      effects: ({ s, res, args: [page = 0] }) => {
        const { items, total, totalPage } = readPage(res.competitions, res.pagination, PAGE_SIZE)
        return { competitions: [...s.competitions, ...items], page, totalEntries: total, totalPage }
      },
      // For the flags, the filters and the wizard, which tell themselves when one is missing.
      sideEffects: ({ p }) => {
        // Not awaited, and a rejection ends here, so missing countries or confederations do not
        // make the search fail.
        p.onLazyGetCountries().catch(noOp)
        p.onLazyGetConfederations().catch(noOp)
      },
    },

    onDeleteCompetition: {
      getPromise: ({ p, args: [competitionId] }) => onDeleteCompetition(p.dao, p.accountSubscriptionId, competitionId),
      // Loads from the first page again instead of taking the entry out, so the totals and page
      // limits come from the server. A refused deletion does not get here and leaves the list as
      // it was.
      sideEffects: ({ a }) => a.onSearchCompetitions(),
      getSuccessMessage: () => translate('account_data.competition.s_delete'),
      getErrorMessage: () => translate('errors.delete'),
    },

    onFiltersChange: {
      // Stored before the side effect below runs, so that search already uses the new filters. The
      // sheet is hidden in the same step.
      effects: ({ args: [filters] }) => ({ filters, showModalFilter: false }),
      sideEffects: ({ a }) => a.onSearchCompetitions(),
    },

    onShowFilter: () => ({ showModalFilter: true }),
    onHideFilter: () => ({ showModalFilter: false }),
  },
}
