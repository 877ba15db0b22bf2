import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SB_ROW } from '#/ui/theme/layout'
import { useAccountGames } from './AccountGamesContext'
import { AccountGamesFilters } from './AccountGamesFilters'
import { hasActiveAccountGamesFilters } from './accountGamesFilters'

export const AccountGamesHeader = () => {
  const { allTeamsMap } = useSdk()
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
    <HeaderNavigationCard disabledPadding style={SB_ROW}>
      <Button
        isSmall
        variant="ghost"
        endIconName="filter-variant"
        displayDot={hasActiveAccountGamesFilters(sheet.filters)}
        disabled={isLoading}
        onPress={() => onShowFilter()}
      >
        {translate('filters')}
      </Button>
      <AccountGamesFilters
        isOpen={showModalFilter}
        allTeamsMap={allTeamsMap}
        onClose={() => onHideFilter()}
        {...sheet}
      />
    </HeaderNavigationCard>
  )
}
