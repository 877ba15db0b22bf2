/*
 * Offers the display settings of the squad in a slide: table or grid, shirt names, and the visible
 * columns. It keeps no state of its own. Each control calls onDisplayOptionsChange with the name
 * of one option and its new value, and the result comes back through displayOptions.
 */
import { Select } from '#/forms/Select'
import { SwitchForm } from '#/forms/SwitchForm'
import { translateScouting } from '#/i18n/toolkit'
import { Slide } from '#/ui/components/Slide'
import { translateTeamPlayersColsOptionsSectionTitle, translateTeamPlayersTableCol } from './computeColDescription'
import type { TeamPlayersTab } from './teamPlayerStore'
import { teamPlayersTableCols } from './teamPlayers'

type Props = Pick<
  TeamPlayersTab,
  'showDisplayOptions' | 'displayOptions' | 'onDisplayOptionsChange' | 'onToggleDisplayOptions'
>

/** Each change shows at once. */
export const ScoutingTeamPlayersDisplayOptions = ({ showDisplayOptions, displayOptions, ...actions }: Props) => {
  // Columns are grouped in the select by their index in teamPlayersTableCols, so reordering that
  // list can move a column under another section title.
  const { viewType, useNickname, visibleCols } = displayOptions
  // The switch goes between 'table' and 'grid'. The column choice is hidden in the grid, but
  // visibleCols is left as it was.
  const isTable = viewType === 'table'
  return (
    <Slide
      isOpen={showDisplayOptions}
      onClose={() => actions.onToggleDisplayOptions()}
      title={translateScouting('display_type')}
    >
      <SwitchForm
        label={translateScouting('table_view')}
        value={isTable}
        onValueChange={() => actions.onDisplayOptionsChange('viewType', isTable ? 'grid' : 'table')}
      />
      <SwitchForm
        label={translateScouting('player.show_shirt_name')}
        value={useNickname}
        onValueChange={() => actions.onDisplayOptionsChange('useNickname', !useNickname)}
      />
      {isTable && (
        <Select
          multiple
          label={translateScouting('visibble_columns')}
          options={teamPlayersTableCols.map((col, index) => ({
            value: col,
            label: translateTeamPlayersTableCol(col),
            groupId: translateTeamPlayersColsOptionsSectionTitle(index),
          }))}
          value={visibleCols}
          onChange={(cols) => actions.onDisplayOptionsChange('visibleCols', cols)}
        />
      )}
    </Slide>
  )
}
