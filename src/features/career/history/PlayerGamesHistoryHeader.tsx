/*
 * Shows the filter button, a note on how many games are selected or shown, and the sheet in which
 * the filters are edited. Changes in the sheet go into a working copy, and the history's own
 * filters change when the footer button hands that copy to onFiltersChange. The options come from
 * the teams and competitions of the career, sorted by label.
 */
import dayjs from 'dayjs'
import { View } from 'react-native'
import { DateTimePicker } from '#/forms/DateTimePicker'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate, translateScouting } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { useToday } from '#/session/useToday'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Chip } from '#/ui/components/Chip'
import { Typography } from '#/ui/components/Typography'
import { SB_ROW } from '#/ui/theme/layout'
import { type CareerCompetition, type CareerTeam, getCompetitionKey } from '../careerRecords'
import { changeEndDate, changeStartDate, getPlayerCareerAppearanceOpts, hasFilters } from './gamesHistoryFilters'
import type { GamesHistoryActions, GamesHistoryState } from './gamesHistoryStore'

type Props = GamesHistoryState &
  BoundActions<GamesHistoryActions> & {
    teams: CareerTeam[]
    competitions: CareerCompetition[]
    /** How many games are shown. */
    count: number
    /**
     * Counts the ids picked in the career, which need not equal the number of games shown.
     */
    selectedCount: number
    onClearSelection: () => void
  }

/**
 * A select with more options than this gets a search field: 10 teams do without, 11 have one.
 */
const longList = 10

/** The button of the history's filters, their sheet, and how many games they leave. */
export const PlayerGamesHistoryHeader = (props: Props) => {
  const { showFilters, filters, onToggleFilters, onFiltersChange, count, selectedCount, onClearSelection } = props
  // The change function takes just the fields that differ, which is why the selects below pass a
  // single key.
  const [copy, change] = useWorkingCopy(filters)
  // Mapping first creates a new array, so the sort leaves the array in the props untouched. The
  // same holds for the competitions.
  const teams = props.teams.map(({ teamId, name }) => ({ value: teamId, label: name ?? '' })).sort(compareLabels)
  const competitions = props.competitions
    .flatMap((competition) => {
      // A competition with neither an id nor a type id has no value to filter by and is left out.
      // The key is the one that games are matched by.
      const value = getCompetitionKey(competition)
      return value ? { value, label: competition.name ?? '' } : []
    })
    .sort(compareLabels)
  // The latest day that either picker offers.
  const tomorrow = dayjs(useToday()).add(1, 'day').toDate()
  // Both change functions receive the whole copy because one day can move the other. With a start
  // on 4 May, choosing 2 May as the end pulls the start back to 2 May too.
  const renderDate = (name: 'startDate' | 'endDate', label: string) => (
    <DateTimePicker
      mode="date"
      enabledClearable
      label={label}
      maximumDate={tomorrow}
      date={copy[name]}
      onDateChange={(date) => change((name === 'startDate' ? changeStartDate : changeEndDate)(copy, date))}
    />
  )
  // A selection takes the place of the plain count, and its chip clears it. With no selection and
  // no games, nothing stands beside the button. Teams and competitions are hidden below two
  // options, since a single one leaves nothing to choose between. The toggle is wrapped in a
  // function so that the press event does not reach it as an argument.
  return (
    <View style={SB_ROW}>
      <Button
        variant="ghost"
        color="text"
        endIconName="filter-variant"
        displayDot={hasFilters(copy)}
        onPress={() => onToggleFilters()}
      >
        {translateScouting('filters')}
      </Button>
      {selectedCount > 0 ? (
        <Chip onDelete={onClearSelection}>{translate('x_games_selected', { count: selectedCount })}</Chip>
      ) : (
        count > 0 && <Typography sub>{translate('x_games', { count })}</Typography>
      )}
      <FiltersSlider
        isOpen={showFilters}
        onClose={() => onToggleFilters()}
        sections={[
          { title: translate('start_date'), render: renderDate('startDate', translate('start_date')) },
          { title: translate('end_date'), render: renderDate('endDate', translate('end_date')) },
          {
            title: translate('teams'),
            hide: teams.length < 2,
            render: (
              <Select
                multiple
                enabledSearch={teams.length > longList}
                options={teams}
                value={copy.teamIds}
                onChange={(teamIds) => change({ teamIds })}
              />
            ),
          },
          {
            title: translateScouting('competition.competitions'),
            hide: competitions.length < 2,
            render: (
              <Select
                multiple
                enabledSearch={competitions.length > longList}
                options={competitions}
                value={copy.competitionIds}
                onChange={(competitionIds) => change({ competitionIds })}
              />
            ),
          },
          {
            title: translate('status'),
            render: (
              <Select
                multiple
                options={getPlayerCareerAppearanceOpts()}
                value={copy.appearances}
                onChange={(appearances) => change({ appearances })}
              />
            ),
          },
        ]}
        renderFooter={
          <Button borderRadius="full" onPress={() => onFiltersChange(copy)}>
            {translate('validate')}
          </Button>
        }
      />
    </View>
  )
}
