import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { FormDateTimePicker } from '#/forms/FormDateTimePicker'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { GameContext } from '#/model/enums'
import { Grid } from '#/ui/components/Grid'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { AccountGamesForm, ChangeAccountGamesForm } from './accountGamesFiltersStore'

type Props = {
  isOpen: boolean
  form: AccountGamesForm
  isUnsaved: boolean
  contextOptions: SelectOption<GameContext>[]
  teamOptions: SelectOption<string>[]
  onChangeFilters: ChangeAccountGamesForm
  onResetFilter: () => void
  onSaveFilter: () => void
  onClose: () => void
}

export const AccountGamesFiltersView = (props: Props) => {
  const { isOpen, form, isUnsaved, contextOptions, teamOptions, onChangeFilters, onClose } = props
  const isOnlyScouting = contextOptions.length === 1 && contextOptions[0].value === GameContext.Scouting
  const renderDate = (field: 'startDate' | 'endDate', label: string) => (
    <FormDateTimePicker
      mode="date"
      label={label}
      date={new Date(form[field])}
      onDateChange={(date) => date && onChangeFilters(field, date.toISOString())}
    />
  )
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      sections={[
        {
          render: (
            <Typography fontSize="xs" textAlign="center">
              {isUnsaved ? translate('unsaved_filters') : ''}
            </Typography>
          ),
        },
        {
          title: translate('teams'),
          hide: teamOptions.length === 0 || isOnlyScouting,
          render: (
            <Select
              multiple
              enabledCheckAll
              options={teamOptions}
              value={form.currentTeamIds}
              emptyInputMessage={translate('dashboard.player_status.no_team_selected')}
              onChange={(teamIds) => onChangeFilters('currentTeamIds', teamIds)}
            />
          ),
        },
        {
          title: translate('perfbi.ctx.label'),
          hide: contextOptions.length < 2,
          render: (
            <Select
              multiple
              enabledCheckAll
              options={contextOptions}
              value={form.currentContexts}
              emptyInputMessage={translate('game.ctx.no_context_selected')}
              onChange={(contexts) => onChangeFilters('currentContexts', contexts)}
            />
          ),
        },
        {
          title: translate('date_range'),
          render: (
            <Grid container spacing={THEME_SPACING_2}>
              <Grid item xs={12} lg={6}>
                {renderDate('startDate', translate('start_date'))}
              </Grid>
              <Grid item xs={12} lg={6}>
                {renderDate('endDate', translate('end_date'))}
              </Grid>
            </Grid>
          ),
        },
      ]}
      renderFooter={<FiltersFooter onReset={props.onResetFilter} onValidate={props.onSaveFilter} />}
    />
  )
}
