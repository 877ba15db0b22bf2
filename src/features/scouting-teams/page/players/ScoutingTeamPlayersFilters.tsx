/*
 * Lets the user choose positions to filter the squad by. The choice is edited as localFilters in a
 * local store, which is given the current filters and the callback that receives them. The list of
 * positions and their labels depend on the sport.
 */
import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import { Select } from '#/forms/Select'
import { translateScoutingPosition } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { teamPlayerFiltersConfig } from './teamPlayerFiltersStore'
import type { TeamPlayersTab } from './teamPlayerStore'

type Props = Pick<TeamPlayersTab, 'showFilters' | 'filters' | 'onToggleFilters' | 'onValidateFilters'>

export const ScoutingTeamPlayersFilters = ({ showFilters, filters, onToggleFilters, onValidateFilters }: Props) => {
  const { sportId } = useSdk()
  // The button must call the action and not the prop of the same name, because the edited choice
  // sits in this store. Closing the slide only calls onToggleFilters and validates nothing.
  const { state, actions } = useLocalStore(teamPlayerFiltersConfig, { filters, onValidateFilters })
  return (
    <Slide
      isOpen={showFilters}
      onClose={() => onToggleFilters()}
      title={translateScouting('filters')}
      renderFooter={
        <Button borderRadius="full" onPress={() => actions.onValidateFilters()}>
          {translateScouting('validate')}
        </Button>
      }
    >
      <Select
        multiple
        label={translateScouting('positions')}
        options={listSettablePositionGroup(sportId).map((position) => ({
          value: position,
          label: translateScoutingPosition(position, sportId),
        }))}
        value={state.localFilters.positionIds}
        onChange={(positionIds) => actions.onLocalFilterChange('positionIds', positionIds)}
      />
    </Slide>
  )
}
