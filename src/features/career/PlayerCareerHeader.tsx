/*
 * Offers a button that opens the filters of a career and a sheet with two groups of checkboxes,
 * for data sources and kinds of competition. Ticks change a working copy, and the button in the
 * footer hands that copy to onValidateFilters. The applied filters and the open state belong to
 * the store of the parent view, so this component reports changes and gets the result back through
 * its props.
 */
import { StyleSheet } from 'react-native'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { SelectCheckboxes } from '#/forms/SelectCheckboxes'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate, translateScouting } from '#/i18n/toolkit'
import type { OfficialSource } from '#/model/enums'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { OTHER, OWN_DATA } from './careerMaps'
import {
  competitionKinds,
  listSources,
  type PlayerCareerViewActions,
  type PlayerCareerViewState,
} from './playerCareerViewStore'

/**
 * State and actions are picked from the store's own types, so the parent can spread both into this
 * component.
 */
type Props = Pick<PlayerCareerViewState, 'showFilters' | 'filters'> &
  Pick<BoundActions<PlayerCareerViewActions>, 'onToggleFilters' | 'onValidateFilters'> & {
    availableOfficialSources: OfficialSource[]
    loading: boolean
  }

/**
 * The two internal values get a translated name; an official source is shown by its own value.
 */
const nameSource = (source: string) => {
  if (source === OWN_DATA) return translateScouting('entities.types.my_data')
  return source === OTHER ? translate('event_types.other') : source
}

/**
 * The parameter is typed by competitionKinds, yet the default also catches a kind added there
 * later, which would then be labelled as other.
 */
const nameKind = (kind: (typeof competitionKinds)[number]) => {
  switch (kind) {
    case 'international':
      return translate('account_data.com_type.international')
    case 'club':
      return translate('ft_search.types.club')
    default:
      return translate('event_types.other')
  }
}

/** The button of the career's filters, and their sheet. */
export const PlayerCareerHeader = (props: Props) => {
  const { showFilters, filters, onToggleFilters, onValidateFilters, availableOfficialSources, loading } = props
  // The lists show the copy, so ticking a box leaves the career as it is until the user confirms.
  const [copy, change] = useWorkingCopy(filters)
  const sources = listSources(availableOfficialSources)
  // Comparing lengths is enough because the choices come from the same lists: with one box
  // unticked the list is shorter. It reads the applied filters and not the copy, so the dot
  // doesn't react while the user is still choosing.
  const isNarrowed =
    filters.sources.length !== sources.length || filters.competitions.length !== competitionKinds.length
  // The toggle is wrapped in arrow functions so that no press event reaches the action as an
  // argument.
  return (
    <>
      <Button
        variant="ghost"
        color="text"
        endIconName="filter-variant"
        disabled={loading}
        displayDot={isNarrowed}
        onPress={() => onToggleFilters()}
        style={styles.button}
      >
        {translateScouting('filters')}
      </Button>
      <FiltersSlider
        isOpen={showFilters}
        onClose={() => onToggleFilters()}
        sections={[
          {
            title: translate('ft_search.data_sources'),
            render: (
              <SelectCheckboxes
                multiple
                options={sources.map((source) => ({ value: source, label: nameSource(source) }))}
                value={copy.sources}
                onChange={(chosen) => change({ sources: chosen })}
              />
            ),
          },
          {
            title: translate('ft_search.types.competition'),
            render: (
              <SelectCheckboxes
                multiple
                options={competitionKinds.map((kind) => ({ value: kind as string, label: nameKind(kind) }))}
                value={copy.competitions}
                onChange={(competitions) => change({ competitions })}
              />
            ),
          },
        ]}
        renderFooter={
          <Button borderRadius="full" onPress={() => onValidateFilters(copy)}>
            {translate('validate')}
          </Button>
        }
      />
    </>
  )
}

const styles = StyleSheet.create({ button: { alignSelf: 'flex-start' } })
