/*
 * Shows the list's filters as a form in a sliding panel. The form works on a local draft, which is
 * kept apart from the filters in force and goes back to the list through a callback. The choice of
 * fields and of teams comes from helpers, while this component joins them with the draft and the
 * two buttons.
 */
import { StyleSheet, View } from 'react-native'
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { FormGenerator } from '#/forms/FormGenerator'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { PerfbiDashboardFilterValues } from './dashboardFilters'
import { dashboardListFiltersConfig } from './dashboardListFiltersStore'
import { computeDashboardsTeamsOptions, filtersFormDecriptors, type HiddenFilters } from './dashboardOptions'

type Props = {
  isOpen: boolean
  onClose: () => void
  /**
   * The filters in force, handed to the local store along with the callback.
   */
  filters: PerfbiDashboardFilterValues
  onValidateFilters: (filters: PerfbiDashboardFilterValues) => void
  /**
   * Says which fields the form leaves out; the parent decides that by context and profile.
   */
  hiddenFiltersMap: HiddenFilters
  dashboards: PerformanceDashboard[]
  perfbiTeamIds: string[]
}

/**
 * The remaining props are kept together because they only serve to build the form's fields.
 */
export const PerfbiDashboardListFilters = ({ isOpen, onClose, filters, onValidateFilters, ...props }: Props) => {
  const { teamsMap, sportId } = useSdk()
  // The form reads and changes localFilters only, so edits don't touch the filters prop.
  const { state, actions } = useLocalStore(dashboardListFiltersConfig, { filters, onValidateFilters })
  // Worked out at each render, so the teams on offer follow the dashboards that are loaded.
  const teamOptions = computeDashboardsTeamsOptions(props.dashboards, teamsMap, props.perfbiTeamIds)
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <View style={styles.footer}>
          <Button flex={1} variant="outlined" borderRadius="full" onPress={() => actions.onResetFilters()}>
            {translate('reset')}
          </Button>
          <Button flex={1} borderRadius="full" onPress={() => actions.onValidateFilters()}>
            {translate('validate')}
          </Button>
        </View>
      }
    >
      <FormGenerator
        hideFooter
        disabledPadding
        disabledKeyboardAware
        descriptors={filtersFormDecriptors(props.hiddenFiltersMap, teamOptions, sportId)}
        data={state.localFilters}
        onFormChange={actions.onLocalFilterChange}
      />
    </Slide>
  )
}

/**
 * Both buttons have a flex of 1 and so share this row equally.
 */
const styles = StyleSheet.create({ footer: { flexDirection: 'row', gap: THEME_SPACING_2 } })
