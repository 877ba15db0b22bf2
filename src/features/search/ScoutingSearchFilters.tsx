/*
 * Offers the kinds of entity, the official sources and the account data to search in, behind an
 * icon button that opens a slider. Changes gather in a local draft, and only the footer button
 * hands it to onChangeFilters. The dot on the icon tells that the applied filters leave something
 * out.
 */
import { useState } from 'react'
import { Keyboard } from 'react-native'
import type { SearchFilters } from '#/club/search/SearchContext'
import { CheckboxColumns } from '#/forms/CheckboxColumns'
import { type FiltersSection, FiltersSlider } from '#/forms/FiltersSlider'
import { SwitchForm } from '#/forms/SwitchForm'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType, type OfficialSource } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { SectionIcon } from './SectionIcon'

type Props = {
  filters: SearchFilters | undefined
  availableOfficialSources: OfficialSource[]
  searchableEntityTypes: FullTextUnifiedDataType[]
  onChangeFilters: (filters: SearchFilters) => void
  loadingSearch: boolean
}

/**
 * Stands in while no filters are given. It has no types, so the user must tick at least one before
 * validating, and the dot is shown.
 */
const noFilters: SearchFilters = { types: [], sources: [], includeAccountData: false }

/**
 * Both competition types carry the same label, because the newer one borrows the text of the
 * other.
 */
const getTypeLabel = (type: FullTextUnifiedDataType) =>
  translate(`ft_search.types.${type === FullTextUnifiedDataType.CompetitionV2 ? 'competition' : type}`)

/** What is searched, and where. Nothing changes until the user validates. */
export const ScoutingSearchFilters = (props: Props) => {
  const { filters = noFilters, availableOfficialSources, searchableEntityTypes, loadingSearch } = props
  const [isOpen, setIsOpen] = useState(false)
  // Null means that nothing was edited, and the draft then follows the filters prop. From the
  // first change on it is a complete copy that no longer follows it.
  const [edited, setEdited] = useState<SearchFilters | null>(null)
  const draft = edited ?? filters
  // Merges into the whole draft, so ticking a source keeps the chosen types and the account
  // switch.
  const change = (changes: Partial<SearchFilters>) => setEdited({ ...draft, ...changes })

  // Compares the applied filters and not the draft, so the dot stands still during editing. Only
  // lengths are compared, which relies on the chosen values being among those on offer, without
  // duplicates: 3 types out of 4 show the dot, 4 out of 4 with all sources and account data do
  // not.
  const isLimited =
    filters.types.length !== searchableEntityTypes.length ||
    filters.sources.length !== availableOfficialSources.length ||
    !filters.includeAccountData
  // Filtering the enum's values gives the checkboxes the order of the enum, whatever the order of
  // the caller's list.
  const types = Object.values(FullTextUnifiedDataType).filter((type) => searchableEntityTypes.includes(type))
  const sections: FiltersSection[] = [
    {
      title: translate('ft_search.data_type'),
      render: (
        <CheckboxColumns
          options={types.map((type) => ({
            value: type,
            label: getTypeLabel(type),
            icon: <SectionIcon type={type} />,
          }))}
          value={draft.types}
          onChange={(values) => change({ types: values })}
          disabled={loadingSearch}
        />
      ),
    },
    {
      title: translate('ft_search.data_sources'),
      hide: availableOfficialSources.length === 0,
      render: (
        <CheckboxColumns
          options={availableOfficialSources.map((source) => ({ value: source, label: source }))}
          value={draft.sources}
          onChange={(sources) => change({ sources })}
          disabled={loadingSearch}
        />
      ),
    },
    {
      render: (
        <SwitchForm
          label={translate('ft_search.include_account_data')}
          value={draft.includeAccountData}
          disabled={loadingSearch}
          onValueChange={(includeAccountData) => change({ includeAccountData })}
          helperProps={{ text: translate('ft_search.account_data_help') }}
        />
      ),
    },
  ]
  // The search box may have the focus, so its keyboard is put away before the slider opens.
  const open = () => {
    Keyboard.dismiss()
    setIsOpen(true)
  }
  // The whole draft is passed on, even when nothing was edited. The button is disabled without
  // types, so the filters handed over name at least one.
  const validate = () => {
    props.onChangeFilters(draft)
    setIsOpen(false)
  }
  return (
    <>
      <IconButton
        iconName="filter-variant"
        variant="ghost"
        isSmall
        iconSize={24}
        displayDot={isLimited}
        onPress={open}
      />
      <FiltersSlider
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        sections={sections}
        renderFooter={
          <Button borderRadius="full" disabled={draft.types.length === 0} loading={loadingSearch} onPress={validate}>
            {translate('validate')}
          </Button>
        }
      />
    </>
  )
}
