/*
 * Shows the calendar's filters in a sliding panel: a switch for official games if the team is an
 * official one, a select for several competitions, and one select for each entry of `choices`.
 * Every control reads its value from `filters` and reports a change through `onFilterChange` with
 * the name of its field, so the panel keeps no draft.
 */
import { Select } from '#/forms/Select'
import { SwitchForm } from '#/forms/SwitchForm'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import type { BoundActions } from '#/store/useLocalStore'
import { Slide } from '#/ui/components/Slide'
import type { TeamCalendarActions, TeamCalendarState } from './teamCalendarStore'
import type { TeamCalendarFilters } from './teamSchedule'

/**
 * The competitions are mapped to options before these are sorted, so the list in the state keeps
 * its order.
 */
type Props = Pick<TeamCalendarState, 'showFilters' | 'filters' | 'competitions'> &
  Pick<BoundActions<TeamCalendarActions>, 'onToggleFilters' | 'onFilterChange'> & { isOfficialTeam: boolean }

/** The label of each choice, by its value. */
const choices = {
  side: { all: 'both', home: 'home', away: 'away' },
  result: { all: 'all', win: 'win', loss: 'lose', draw: 'draw' },
  playedOptions: { all: 'all', played: 'game.games_played_only', not_played: 'game.upcoming_games_only' },
}
/**
 * These keys are also fields of the filters: 'side' reads `filters.side` and is passed to
 * `onFilterChange`. An entry added to `choices` thus becomes one more select, in the order of
 * declaration.
 */
type Choice = keyof typeof choices

/**
 * The `Record` type demands a title for each entry of `choices`.
 */
const titles: Record<Choice, string> = {
  side: 'side',
  result: 'result',
  playedOptions: 'game.played_option_filter_title',
}

/** Each change counts at once. */
export const ScoutingCalendarFilters = ({ showFilters, filters, competitions, isOfficialTeam, ...actions }: Props) => (
  <Slide isOpen={showFilters} onClose={() => actions.onToggleFilters()} title={translateScouting('filters')}>
    {isOfficialTeam && (
      <SwitchForm
        label={translate('only_official_game')}
        value={filters.onlyOfficial}
        onValueChange={(isOn) => actions.onFilterChange('onlyOfficial', isOn)}
      />
    )}
    <Select
      multiple
      label={translateScouting('competition.competitions')}
      options={competitions.map(({ id, name }) => ({ value: id, label: name ?? '' })).sort(compareLabels)}
      value={filters.competitionIds}
      onChange={(ids) => actions.onFilterChange('competitionIds', ids)}
    />
    {(Object.keys(choices) as Choice[]).map((field) => (
      <Select
        key={field}
        disabledClearable
        label={translateScouting(titles[field])}
        options={Object.entries(choices[field]).map(([value, label]) => ({ value, label: translateScouting(label) }))}
        value={filters[field]}
        onChange={(value) => actions.onFilterChange(field, value as TeamCalendarFilters[Choice])}
      />
    ))}
  </Slide>
)
