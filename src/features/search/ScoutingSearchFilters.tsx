import { useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import type { SearchFilters } from '#/club/search/SearchContext'
import { type FiltersSection, FiltersSlider } from '#/forms/FiltersSlider'
import { SwitchForm } from '#/forms/SwitchForm'
import { translate } from '#/i18n/toolkit'
import { FullTextUnifiedDataType, type OfficialSource } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { Checkbox } from '#/ui/components/Checkbox'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { SectionIcon } from './SectionIcon'

type Props = {
  filters: SearchFilters | undefined
  availableOfficialSources: OfficialSource[]
  searchableEntityTypes: FullTextUnifiedDataType[]
  onChangeFilters: (filters: SearchFilters) => void
  loadingSearch: boolean
}

const noFilters: SearchFilters = { types: [], sources: [], includeAccountData: false }

const toggle = <Value,>(values: Value[], value: Value) =>
  values.includes(value) ? values.filter((other) => other !== value) : [...values, value]

const getTypeLabel = (type: FullTextUnifiedDataType) =>
  translate(`ft_search.types.${type === FullTextUnifiedDataType.CompetitionV2 ? 'competition' : type}`)

/** What is searched, and where. Nothing changes until the user validates. */
export const ScoutingSearchFilters = (props: Props) => {
  const { filters = noFilters, availableOfficialSources, searchableEntityTypes, loadingSearch } = props
  const [isOpen, setIsOpen] = useState(false)
  const [edited, setEdited] = useState<SearchFilters | null>(null)
  const draft = edited ?? filters
  const change = (changes: Partial<SearchFilters>) => setEdited({ ...draft, ...changes })

  const isLimited =
    filters.types.length !== searchableEntityTypes.length ||
    filters.sources.length !== availableOfficialSources.length ||
    !filters.includeAccountData
  const types = Object.values(FullTextUnifiedDataType).filter((type) => searchableEntityTypes.includes(type))
  const sections: FiltersSection[] = [
    {
      title: translate('ft_search.data_type'),
      render: types.map((type) => (
        <View key={type} style={styles.box}>
          <Checkbox
            checked={draft.types.includes(type)}
            disabled={loadingSearch}
            onValueChange={() => change({ types: toggle(draft.types, type) })}
          >
            <View style={styles.label}>
              <SectionIcon type={type} />
              <Typography>{getTypeLabel(type)}</Typography>
            </View>
          </Checkbox>
        </View>
      )),
    },
    {
      title: translate('ft_search.data_sources'),
      hide: availableOfficialSources.length === 0,
      render: availableOfficialSources.map((source) => (
        <View key={source} style={styles.box}>
          <Checkbox
            checked={draft.sources.includes(source)}
            disabled={loadingSearch}
            onValueChange={() => change({ sources: toggle(draft.sources, source) })}
          >
            {source}
          </Checkbox>
        </View>
      )),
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
  const open = () => {
    Keyboard.dismiss()
    setIsOpen(true)
  }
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

const styles = StyleSheet.create({
  box: { flexDirection: 'row', minHeight: 36 },
  label: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
})
