/*
 * Puts the filter button and its sheet above the competitions. Opening and closing go through the
 * store's showModalFilter, and the header is marked as filtered when the filters in force hold
 * something, whatever is being drafted in the sheet.
 */
import { AccountDataHeader } from '../AccountDataHeader'
import { useAccountCompetitions } from './AccountCompetitionsContext'
import { AccountCompetitionsFilters } from './AccountCompetitionsFilters'
import { hasActiveAccountCompetitionsFilters } from './competitionFilters'

export const AccountCompetitionsHeader = () => {
  // What is left in sheet is spread onto the filter sheet, so these names must match its props.
  const { isLoading, showModalFilter, onShowFilter, onHideFilter, ...sheet } = useAccountCompetitions((store) => ({
    isLoading: Boolean(store.loadingMap.onSearchCompetitions),
    showModalFilter: store.showModalFilter,
    onShowFilter: store.onShowFilter,
    onHideFilter: store.onHideFilter,
    filters: store.filters,
    onFiltersChange: store.onFiltersChange,
    countrySelectStatus: store.countrySelectStatus,
  }))
  return (
    <AccountDataHeader
      isFiltered={hasActiveAccountCompetitionsFilters(sheet.filters)}
      isLoading={isLoading}
      onShowFilter={onShowFilter}
    >
      {/* Built afresh, so that it starts from the filters in force. */}
      {showModalFilter && <AccountCompetitionsFilters isOpen onClose={() => onHideFilter()} {...sheet} />}
    </AccountDataHeader>
  )
}
