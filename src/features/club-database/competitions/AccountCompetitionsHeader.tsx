import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SB_ROW } from '#/ui/theme/layout'
import { useAccountCompetitions } from './AccountCompetitionsContext'
import { AccountCompetitionsFilters } from './AccountCompetitionsFilters'
import { hasActiveAccountCompetitionsFilters } from './competitionFilters'

export const AccountCompetitionsHeader = () => {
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
    <HeaderNavigationCard disabledPadding style={SB_ROW}>
      <Button
        isSmall
        variant="ghost"
        endIconName="filter-variant"
        displayDot={hasActiveAccountCompetitionsFilters(sheet.filters)}
        disabled={isLoading}
        onPress={() => onShowFilter()}
      >
        {translate('filters')}
      </Button>
      {/* Built afresh, so that it starts from the filters in force. */}
      {showModalFilter && <AccountCompetitionsFilters isOpen onClose={() => onHideFilter()} {...sheet} />}
    </HeaderNavigationCard>
  )
}
