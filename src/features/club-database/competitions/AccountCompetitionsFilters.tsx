/*
 * Shows a draft of the competition filters in a sheet: name, formats, type and countries. The
 * draft lives in a local store of its own, seeded from the filters passed in, and every input
 * writes to it through onChangeFilters. The footer ends the editing: validating hands the draft to
 * onFiltersChange, resetting hands over empty filters. Closing the sheet by onClose passes nothing
 * on.
 */
import { retrieveCompetFormatOptions, retrieveCompetTypeOptions } from '#/club/competitions/competitionOptions'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Input } from '#/forms/Input'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { useLocalStore } from '#/store/useLocalStore'
import type { CountrySelectStatus } from './AccountCompetitionsContext'
import type { AccountCompetitionsFilters as Filters } from './competitionFilters'
import { accCompetFiltersConfig } from './competitionFiltersStore'

type Props = {
  isOpen: boolean
  /**
   * The countries are loaded outside the sheet, so their loading, error and retry come in with the
   * options.
   */
  countrySelectStatus: CountrySelectStatus
  filters: Filters
  /**
   * Receives a whole new set of filters, not a change to the old one. In the account's store it
   * also hides the sheet and searches again, which is why neither footer button calls onClose.
   */
  onFiltersChange: (filters: Filters) => void
  onClose: () => void
}

/** The sheet that narrows the account's competitions. */
export const AccountCompetitionsFilters = (props: Props) => {
  const { isOpen, countrySelectStatus, filters, onFiltersChange, onClose } = props
  // The filters in force are the starting point of the draft. Typing a name changes
  // state.currentName, while filters.name keeps its value until the draft is validated.
  const { state, actions } = useLocalStore(accCompetFiltersConfig, { filters, onFiltersChange })
  const { onChangeFilters } = actions
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      sections={[
        {
          title: translate('account_data.competition.wizard.name'),
          render: (
            <Input
              placeholder={translate('search')}
              value={state.currentName}
              onChangeText={(name) => onChangeFilters('currentName', name)}
            />
          ),
        },
        {
          title: translate('account_data.format_type.label'),
          render: (
            <Select
              multiple
              enabledCheckAll
              options={retrieveCompetFormatOptions()}
              value={state.currentFormats}
              emptyInputMessage={translate('account_data.format_type.no_format_selected')}
              onChange={(formats) => onChangeFilters('currentFormats', formats)}
            />
          ),
        },
        {
          title: translate('account_data.com_type.label'),
          render: (
            <Select
              options={retrieveCompetTypeOptions()}
              value={state.currentType}
              emptyInputMessage={translate('account_data.com_type.no_type_selected')}
              onChange={(type) => onChangeFilters('currentType', type)}
            />
          ),
        },
        {
          title: translate('address.country'),
          render: (
            <Select
              multiple
              enabledCheckAll
              enabledSearch
              options={countrySelectStatus.options}
              isLoading={countrySelectStatus.loading}
              loadingError={countrySelectStatus.error}
              loadingErrorRetry={countrySelectStatus.retryFunc}
              value={state.currentCountries}
              emptyInputMessage={translate('no_country_selected')}
              onChange={(countryIds) => onChangeFilters('currentCountries', countryIds)}
            />
          ),
        },
      ]}
      renderFooter={<FiltersFooter onReset={actions.onReset} onValidate={actions.onValidate} />}
    />
  )
}
