/*
 * Shows a sheet with up to three multiple selects, for session types, teams and authors, to narrow
 * a list of templates. Choices collect in a local store as a draft and reach the parent through
 * onChange when the user validates. The options come from the templates themselves, so a select
 * appears only where they differ.
 */
import { StyleSheet, View } from 'react-native'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Typography } from '#/ui/components/Typography'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { actionsSessionTemplateFilters } from './sessionTemplateFiltersStore'
import { getTemplateAuthorOptions, getTemplateTeamOptions, getTemplateTypeOptions } from './templateOptions'
import type { SessionTemplateRecord, TemplateFilters } from './templateRules'

type Props = {
  isOpen: boolean
  onClose: () => void
  /** Also those that the filters hide. */
  templates: SessionTemplateRecord[]
  /**
   * The filters in force, from which the draft starts.
   */
  filters: TemplateFilters
  onChange: (filters: TemplateFilters) => void
}

export const SessionTemplateFilters = ({ isOpen, onClose, templates, filters, onChange }: Props) => {
  const { teamsMap } = useSdk()
  const sessionTypesMap = useEventTypes((types) => types.sessionTypesMap)
  // Both props are passed because the store rebuilds the draft from filters when either changes.
  const { state, actions } = useLocalStore(actionsSessionTemplateFilters, { filters, isOpen })
  const { selectedTypes, selectedTeamIds, selectedAuthorIds } = state
  // Each entry ties one list of the draft to its options and setter, in the order in which the
  // selects appear.
  const choices: ChoiceProps[] = [
    {
      label: translate('sessionType'),
      emptyInputMessage: translate('template.filters.all_session_types'),
      options: getTemplateTypeOptions(templates, sessionTypesMap),
      value: selectedTypes,
      onChange: actions.onSetSelectedTypes,
    },
    {
      label: translate('team'),
      emptyInputMessage: translate('template.filters.all_teams'),
      options: getTemplateTeamOptions(templates, teamsMap),
      value: selectedTeamIds,
      onChange: actions.onSetSelectedTeamIds,
    },
    {
      label: translate('author'),
      emptyInputMessage: translate('template.filters.all_authors'),
      options: getTemplateAuthorOptions(templates),
      value: selectedAuthorIds,
      onChange: actions.onSetSelectedAuthorIds,
    },
  ]
  // One option leaves nothing to choose. If all templates belong to team 7 but have two types and
  // two authors, the type and author selects are offered and the team select isn't.
  const offered = choices.filter(({ options }) => options.length > 1)
  // Sends all three lists, also those whose select isn't offered, so a value already set there is
  // passed on unchanged. With no select at all, the button skips this and just closes.
  const validate = () => {
    onChange({ types: selectedTypes, teamIds: selectedTeamIds, authorIds: selectedAuthorIds })
    onClose()
  }
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('dashboard.widgets.session_template')}
      renderFooter={
        <Button borderRadius="full" onPress={offered.length > 0 ? validate : onClose}>
          {translate(offered.length > 0 ? 'validate' : 'close')}
        </Button>
      }
    >
      <View style={styles.fields}>
        {offered.map((choice) => (
          <Select key={choice.label} multiple {...choice} />
        ))}
        {offered.length === 0 && (
          <Typography italic textAlign="center">
            {translate('template.filters.no_filter')}
          </Typography>
        )}
      </View>
    </FiltersSlider>
  )
}

/**
 * Spread onto Select as it is. The label also serves as the React key, so the three labels must
 * differ.
 */
type ChoiceProps = {
  label: string
  emptyInputMessage: string
  options: SelectOption<string>[]
  value: string[]
  onChange: (ids: string[]) => void
}

const styles = StyleSheet.create({ fields: { gap: VIEW_SPACING } })
