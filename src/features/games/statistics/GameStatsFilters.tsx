/*
 * Edits the filters of the statistics list in a sliding form. Changes gather in a draft of the
 * component's own and reach the owner through onChangeFilters on saving, while a reset hands over
 * emptyFilters at once. Each change passes through changeFilter, which can drop chosen statistics,
 * and the form's fields are described anew from the draft.
 */
import { useState } from 'react'
import type { GameStatisticMap } from '#/club/games/gameRecords'
import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { SlideForm } from '#/forms/SlideForm'
import { translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { IndicatorCategorySecondaryTypes } from '#/model/enums'
import { changeFilter, emptyFilters, getGameStatsValues, type StatisticFilters } from './gameStats'

type Props = {
  isOpen: boolean
  sportId?: string | null
  userStats: GameStatisticMap | null
  filters: StatisticFilters
  onChangeFilters: (filters: StatisticFilters) => void
  onClose: () => void
}

/** From so many options on, a select can be searched. */
export const MIN_SEARCHABLE_OPTIONS = 10

const statTypes = [
  IndicatorCategorySecondaryTypes.Objective_Game_Stats,
  IndicatorCategorySecondaryTypes.Objective_Fitness,
]

const getDescriptors = (
  userStats: GameStatisticMap | null,
  chosenTypes: string[],
  sportId?: string | null,
): FormDescriptors => {
  // The types come from the draft, so the choice of statistics narrows before anything is saved:
  // with only fitness chosen, a game_stats entry is gone, while one without a type stays.
  const statistics = getGameStatsValues(userStats, chosenTypes)
  return [
    {
      type: 'select',
      name: 'statTypes',
      label: translate('game.stats.secondary_types.label'),
      props: {
        multiple: true,
        options: statTypes.map((value) => ({ value, label: translate(`game.stats.secondary_types.${value}`) })),
      },
    },
    {
      type: 'select',
      name: 'statIds',
      label: translate('game.stats.label'),
      props: { multiple: true, options: statistics, enabledSearch: statistics.length >= MIN_SEARCHABLE_OPTIONS },
    },
    {
      type: 'select',
      name: 'positionGroupIds',
      label: translate('game.choose_position_group'),
      props: {
        multiple: true,
        options: listSettablePositionGroup(sportId).map((groupId) => ({
          value: groupId,
          label: translateSportPositionGroup(sportId, groupId),
        })),
      },
    },
    { type: 'switch', name: 'onlyStarter', label: translate('game.stats.only_starter') },
  ]
}

export const GameStatsFilters = ({ isOpen, sportId, userStats, filters, onChangeFilters, onClose }: Props) => {
  // Only the first render reads filters here; later changes of the prop don't reach the draft. The
  // header mounts this component anew for each opening, which makes the draft start from the
  // filters in force.
  const [edited, setEdited] = useState(filters)
  return (
    <SlideForm
      showFilter={isOpen}
      descriptors={getDescriptors(userStats, edited.statTypes, sportId)}
      data={edited}
      onFormChange={(name, value) => setEdited((current) => changeFilter(current, name, value, userStats))}
      disabledKeyboardAware
      disabledPadding
      onSaveFilters={() => onChangeFilters(edited)}
      onResetFilter={() => onChangeFilters(emptyFilters)}
      onHideFilter={onClose}
    />
  )
}
