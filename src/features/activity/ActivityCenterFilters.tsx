/*
 * Lets the user edit the feed's filters in a slider, on a working copy. Choosing types or a date,
 * or resetting, changes the draft alone; the parent gets it through onFiltersChange once the
 * footer's button validates. The choice of types is limited to the ones passed in as available.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { FormDateTimePicker } from '#/forms/FormDateTimePicker'
import { Select } from '#/forms/Select'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import type { EntityType } from '#/model/enums'
import { useToday } from '#/session/useToday'
import { AnyIcon } from '#/ui/components/AnyIcon'
import { THEME_SPACING_3 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { ActivityFilters } from './activityFeed'
import { retrieveActivityLogBulletDetails } from './activityIcons'

type Props = {
  isOpen: boolean
  onClose: () => void
  filters: ActivityFilters
  availableEntityTypes: EntityType[]
  onFiltersChange: (filters: ActivityFilters) => void
}

export const ActivityCenterFilters = ({ isOpen, onClose, filters, availableEntityTypes, onFiltersChange }: Props) => {
  const { textColor } = useTheme()
  const today = useToday()
  const [draft, change] = useWorkingCopy(filters)
  // A type without a translation falls back to its raw value. Sorting comes after translating,
  // since it compares the labels that the user reads.
  const options = availableEntityTypes
    .map((type) => ({
      value: type,
      label: translate(`activity_center.entity_type.${type}`, { defaultValue: type }),
      icon: <AnyIcon icon={retrieveActivityLogBulletDetails(type).icon} size={16} color={textColor} />,
    }))
    .sort(compareLabels)
  const apply = () => {
    onFiltersChange(draft)
    onClose()
  }
  // The maximum is the end of today, so that today can still be picked. A picked day is stored as
  // its last local millisecond: 10 June in Paris becomes 2024-06-10T21:59:59.999Z. As the feed
  // runs from new to old, it then begins with the whole of that day. Clearing the date gives null.
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <FiltersFooter
          label={translate('done')}
          onReset={() => change({ entityTypes: [], date: null })}
          onValidate={apply}
        />
      }
    >
      <View style={styles.fields}>
        <Select
          multiple
          label={translate('activity_center.entity_type.title')}
          options={options}
          value={draft.entityTypes}
          onChange={(entityTypes) => change({ entityTypes })}
        />
        <FormDateTimePicker
          mode="date"
          enabledClearable
          label={translate('start_date')}
          placeholder={translate('today')}
          maximumDate={dayjs(today).endOf('day').toDate()}
          date={draft.date ? new Date(draft.date) : null}
          onDateChange={(date) => change({ date: date ? dayjs(date).endOf('day').toISOString() : null })}
        />
      </View>
    </FiltersSlider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: THEME_SPACING_3 },
})
