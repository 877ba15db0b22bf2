import { translateGameContext } from '#/i18n/labels'
import type { GameContext } from '#/model/enums'
import type { ProfileTeam } from '#/session/profile/processProfile'
import { useLocalStore } from '#/store/useLocalStore'
import { AccountGamesFiltersView } from './AccountGamesFiltersView'
import { type AccountGamesFilterSet, computeUnsavedFiltersFromLocalFilters } from './accountGamesFilterRules'
import { accgFiltersConfig, toFilters } from './accountGamesFiltersStore'

type Props = {
  isOpen: boolean
  filters: AccountGamesFilterSet
  ownTeamIds: string[]
  allTeamsMap: Record<string, ProfileTeam>
  availableGamesContext: GameContext[]
  onFiltersChange: (filters: AccountGamesFilterSet) => void
  onClose: () => void
}

/** The sheet that narrows the account's games. It keeps what was left without being validated. */
export const AccountGamesFilters = (props: Props) => {
  const { isOpen, filters, ownTeamIds, allTeamsMap, availableGamesContext, onFiltersChange, onClose } = props
  const { state, actions } = useLocalStore(accgFiltersConfig, { filters, onFiltersChange })
  const { contexts, teamIds, dateRange } = toFilters(state)
  return (
    <AccountGamesFiltersView
      isOpen={isOpen}
      form={state}
      isUnsaved={computeUnsavedFiltersFromLocalFilters(contexts, teamIds, dateRange, filters)}
      contextOptions={availableGamesContext.map((value) => ({ value, label: translateGameContext(value) }))}
      teamOptions={ownTeamIds.map((value) => ({ value, label: allTeamsMap[value]?.fullName ?? '' }))}
      onClose={onClose}
      {...actions}
    />
  )
}
