import type { APIClient } from '#/api/APIClient'
import { onDeleteCompetition, onSearchCompetitions } from '#/api/services/clubDatabase'
import type { AccountCompetition } from '#/club/competitions/competitionRecords'
import type { ScoutingValue } from '#/club/scouting/ScoutingContext'
import { translate } from '#/i18n/toolkit'
import type { SportId } from '#/model/enums'
import type { NavigatorContextValue } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { type AccountCompetitionsFilters, computeCompetitionFilterForInput } from './competitionFilters'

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
  onSearchCompetitions: (page?: number) => { competitions: AccountCompetition[]; pagination: { total: number } }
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
    sideEffects: ({ p, a }) => {
      if (p.reloadCompetition) a.onSearchCompetitions()
    },
  },
  actions: {
    onSearchCompetitions: {
      isErrorManaged: true,
      // What was asked for with older filters must not get in between.
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      preEffects: ({ args: [page] }) => (page ? null : noCompetitions),
      getPromise: ({ s: { filters }, p, args: [page] }) => {
        const pagination = { offset: (page ?? 0) * PAGE_SIZE, limit: PAGE_SIZE }
        const search = computeCompetitionFilterForInput(filters, pagination)
        return onSearchCompetitions<AccountCompetition>(p.dao, p.accountSubscriptionId, search, p.sportId)
      },
      effects: ({ s, res: { competitions, pagination }, args: [page] }) => ({
        competitions: page ? [...s.competitions, ...competitions] : competitions,
        page: page ?? 0,
        totalEntries: pagination.total,
        totalPage: Math.ceil(pagination.total / PAGE_SIZE),
      }),
      // For the flags, the filters and the wizard, which tell themselves when one is missing.
      sideEffects: ({ p }) => {
        p.onLazyGetCountries().catch(noOp)
        p.onLazyGetConfederations().catch(noOp)
      },
    },

    onDeleteCompetition: {
      getPromise: ({ p, args: [competitionId] }) => onDeleteCompetition(p.dao, p.accountSubscriptionId, competitionId),
      sideEffects: ({ a }) => a.onSearchCompetitions(),
      getSuccessMessage: () => translate('account_data.competition.s_delete'),
      getErrorMessage: () => translate('errors.delete'),
    },

    onFiltersChange: {
      effects: ({ args: [filters] }) => ({ filters, showModalFilter: false }),
      sideEffects: ({ a }) => a.onSearchCompetitions(),
    },

    onShowFilter: () => ({ showModalFilter: true }),
    onHideFilter: () => ({ showModalFilter: false }),
  },
}
