import dayjs from 'dayjs'
import type { GameContext } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'
import {
  type AccountGamesFilterSet,
  computeInitialAccountGamesFilters,
  getAccountGamesDefaultDateRange,
} from './accountGamesFilterRules'

export type AccountGamesForm = {
  currentContexts: GameContext[]
  currentTeamIds: string[]
  startDate: string
  endDate: string
}

export type ChangeAccountGamesForm = <Field extends keyof AccountGamesForm>(
  field: Field,
  value: AccountGamesForm[Field],
) => void

type Props = {
  filters: AccountGamesFilterSet
  onFiltersChange: (filters: AccountGamesFilterSet) => void
}

type Actions = {
  onChangeFilters: ChangeAccountGamesForm
  onResetFilter: () => void
  onSaveFilter: () => void
}

const toForm = ({ contexts = [], teamIds = [], dateRange }: AccountGamesFilterSet): AccountGamesForm => ({
  currentContexts: contexts,
  currentTeamIds: teamIds,
  ...getAccountGamesDefaultDateRange(dateRange),
})

/** Whole days of the device, whatever the time of day at which they were picked. */
export const toFilters = ({
  currentContexts,
  currentTeamIds,
  startDate,
  endDate,
}: AccountGamesForm): AccountGamesFilterSet => ({
  dateRange: {
    startDate: dayjs(startDate).startOf('day').toISOString(),
    endDate: dayjs(endDate).endOf('day').toISOString(),
  },
  teamIds: currentTeamIds,
  contexts: currentContexts,
})

/** What is being chosen. Nothing is searched before it is validated. */
export const accgFiltersConfig: StoreConfig<AccountGamesForm, Props, Actions> = {
  name: 'AccountGamesFilters',
  getInitialState: ({ filters }) => toForm(filters),
  actions: {
    onChangeFilters: ({ s, args: [field, value] }) => {
      const changed = { ...s, [field]: value }
      // The end that was picked last holds.
      const isDate = field === 'startDate' || field === 'endDate'
      return isDate && changed.startDate > changed.endDate
        ? { startDate: changed[field], endDate: changed[field] }
        : { [field]: value }
    },
    onResetFilter: {
      effects: () => toForm(computeInitialAccountGamesFilters()),
      sideEffects: ({ p }) => p.onFiltersChange(computeInitialAccountGamesFilters()),
    },
    onSaveFilter: { sideEffects: ({ s, p }) => p.onFiltersChange(toFilters(s)) },
  },
}
