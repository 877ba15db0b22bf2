import type { ReactNode } from 'react'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { SB_ROW } from '#/ui/theme/layout'

type Props = {
  isFiltered: boolean
  isLoading: boolean
  onShowFilter: () => void
  /** The sheet of the filters. */
  children: ReactNode
}

/** Above a list of what the account has entered: the way to its filters. */
export const AccountDataHeader = ({ isFiltered, isLoading, onShowFilter, children }: Props) => (
  <HeaderNavigationCard disabledPadding style={SB_ROW}>
    <Button
      isSmall
      variant="ghost"
      endIconName="filter-variant"
      displayDot={isFiltered}
      disabled={isLoading}
      onPress={() => onShowFilter()}
    >
      {translate('filters')}
    </Button>
    {children}
  </HeaderNavigationCard>
)
