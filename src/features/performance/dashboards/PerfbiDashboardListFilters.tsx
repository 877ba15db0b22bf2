import { StyleSheet, View } from 'react-native'
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { FormGenerator } from '#/forms/FormGenerator'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { PERFBI_DEFAULT_LIST_FILTERS, type PerfbiDashboardFilterValues } from './dashboardFilters'
import { computeDashboardsTeamsOptions, filtersFormDecriptors, type HiddenFilters } from './dashboardOptions'

type Props = {
  isOpen: boolean
  onClose: () => void
  filters: PerfbiDashboardFilterValues
  onValidateFilters: (filters: PerfbiDashboardFilterValues) => void
  hiddenFiltersMap: HiddenFilters
  dashboards: PerformanceDashboard[]
  perfbiTeamIds: string[]
}

/** Choices that aren't applied outlast the sheet, until the list has other filters. */
export const PerfbiDashboardListFilters = ({ isOpen, onClose, filters, onValidateFilters, ...props }: Props) => {
  const { teamsMap, sportId } = useSdk()
  const [localFilters, change] = useWorkingCopy(filters)
  const teamOptions = computeDashboardsTeamsOptions(props.dashboards, teamsMap, props.perfbiTeamIds)
  return (
    <Slide
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <View style={styles.footer}>
          <Button
            flex={1}
            variant="outlined"
            borderRadius="full"
            onPress={() => {
              change(PERFBI_DEFAULT_LIST_FILTERS)
              onValidateFilters(PERFBI_DEFAULT_LIST_FILTERS)
            }}
          >
            {translate('reset')}
          </Button>
          <Button flex={1} borderRadius="full" onPress={() => onValidateFilters(localFilters)}>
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
        data={localFilters}
        onFormChange={(name, value) =>
          change({ [name]: value ?? PERFBI_DEFAULT_LIST_FILTERS[name as keyof PerfbiDashboardFilterValues] })
        }
      />
    </Slide>
  )
}

const styles = StyleSheet.create({ footer: { flexDirection: 'row', gap: THEME_SPACING_2 } })
