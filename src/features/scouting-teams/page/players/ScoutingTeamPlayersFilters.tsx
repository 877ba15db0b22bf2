import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import { Select } from '#/forms/Select'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translateScoutingPosition } from '#/i18n/labels'
import { translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import type { TeamPlayersTab } from './teamPlayerStore'

type Props = Pick<TeamPlayersTab, 'showFilters' | 'filters' | 'onToggleFilters' | 'onValidateFilters'>

/** What is chosen counts once it is validated. */
export const ScoutingTeamPlayersFilters = ({ showFilters, filters, onToggleFilters, onValidateFilters }: Props) => {
  const { sportId } = useSdk()
  const [localFilters, change] = useWorkingCopy(filters)
  return (
    <Slide
      isOpen={showFilters}
      onClose={() => onToggleFilters()}
      title={translateScouting('filters')}
      renderFooter={
        <Button borderRadius="full" onPress={() => onValidateFilters(localFilters)}>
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
        value={localFilters.positionIds}
        onChange={(positionIds) => change({ positionIds })}
      />
    </Slide>
  )
}
