import { useSdk } from '#/session/SdkContext'
import { useToday } from '#/session/useToday'
import { AccountDataHeader } from '../AccountDataHeader'
import { useAccountGames } from './AccountGamesContext'
import { AccountGamesFilters } from './AccountGamesFilters'
import { hasActiveAccountGamesFilters } from './accountGamesFilterRules'

export const AccountGamesHeader = () => {
  const { allTeamsMap } = useSdk()
  const today = useToday()
  const { isLoading, showModalFilter, onShowFilter, onHideFilter, ...sheet } = useAccountGames((store) => ({
    isLoading: Boolean(store.loadingMap.onSearchAccountGames),
    showModalFilter: store.showModalFilter,
    onShowFilter: store.onShowFilter,
    onHideFilter: store.onHideFilter,
    filters: store.filters,
    ownTeamIds: store.ownTeamIds,
    availableGamesContext: store.availableGamesContext,
    onFiltersChange: store.onFiltersChange,
  }))
  return (
    <AccountDataHeader
      isFiltered={hasActiveAccountGamesFilters(sheet.filters, today)}
      isLoading={isLoading}
      onShowFilter={onShowFilter}
    >
      <AccountGamesFilters
        isOpen={showModalFilter}
        allTeamsMap={allTeamsMap}
        onClose={() => onHideFilter()}
        {...sheet}
      />
    </AccountDataHeader>
  )
}
