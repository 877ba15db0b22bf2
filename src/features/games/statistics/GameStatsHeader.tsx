/*
 * Puts the controls above the statistics: search and filters for the full list, and the choice of
 * a team in either case. Its props are handed on whole to the team selector and the filter form,
 * so their names have to match what those two expect.
 */
import type { GameStatisticMap, GameTeams } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { FilterSearchHeader } from './FilterSearchHeader'
import { GameStatsFilters } from './GameStatsFilters'
import { GameTeamSelector } from './GameTeamSelector'
import { haveEmptyFiltersGameStats, type StatisticFilters } from './gameStats'

export type GameStatsHeaderProps = {
  /** One statistic is shown: there is nothing to filter but the team. */
  isDetails: boolean
  gameTeams?: GameTeams | null
  userStats: GameStatisticMap | null
  sportId?: string | null
  searchPlayerValue: string
  filters: StatisticFilters
  selectedTeamId: string
  onChangeSearchValue: (text: string) => void
  onChangeFilters: (filters: StatisticFilters) => void
  onChangeSelectedTeam: (teamId: string) => void
}

export const GameStatsHeader = (props: GameStatsHeaderProps) => {
  const { isDetails, filters, searchPlayerValue, onChangeSearchValue } = props
  // The form exists only while the first value is true. Closing unmounts it and discards a draft
  // that wasn't saved, so the next opening starts from the current filters.
  const [areFiltersOpen, openFilters, closeFilters] = useShowHideModal()
  return (
    <>
      {!isDetails && (
        <FilterSearchHeader
          hasActiveFilters={!haveEmptyFiltersGameStats(filters)}
          onPressFilters={openFilters}
          placeholder={translate('search_player')}
          autoCorrect={false}
          searchValue={searchPlayerValue}
          onSearchChange={onChangeSearchValue}
        />
      )}
      <GameTeamSelector {...props} />
      {!isDetails && areFiltersOpen && <GameStatsFilters {...props} isOpen onClose={closeFilters} />}
    </>
  )
}
