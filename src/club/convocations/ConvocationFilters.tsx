/*
 * Feeds the filter sheet with the account's loading and error state and with the number of players
 * who pass. The choices themselves go straight through to the owner.
 */
import { useAccount } from '#/club/account/AccountContext'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { noOp } from '#/session/PreferenceManager'
import { ConvocationFiltersView, type ConvocationFiltersViewProps } from './ConvocationFiltersView'

/**
 * The omitted props are filled in below, so owners can't set them.
 */
type Props = Omit<ConvocationFiltersViewProps, 'playerLength' | 'isLoading' | 'isError' | 'onReload' | 'onValidate'> & {
  filteredPlayers: TeamSeasonPlayer[]
  onHideFilter: () => void
}

/** The filters of the players who may be called up. They apply at once. */
export const ConvocationFilters = ({ filteredPlayers, ...props }: Props) => {
  const account = useAccount(({ loadingMap, errorMap, onLazyGetAccountFilters }) => ({
    isLoading: Boolean(loadingMap.onLazyGetAccountFilters || loadingMap.onGetAccountFilters),
    isError: Boolean(errorMap.onGetAccountFilters),
    onLazyGetAccountFilters,
  }))
  // Confirming just hides the sheet. A failed reload is swallowed here, because the error shown
  // comes from the account's `errorMap`.
  return (
    <ConvocationFiltersView
      {...props}
      playerLength={filteredPlayers.length}
      isLoading={account.isLoading}
      isError={account.isError}
      onReload={() => account.onLazyGetAccountFilters(true).catch(noOp)}
      onValidate={props.onHideFilter}
    />
  )
}
