import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { FormDateTimePicker } from '#/forms/FormDateTimePicker'
import { Select } from '#/forms/Select'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import type { EntityType } from '#/model/enums'
import { AnyIcon } from '#/ui/components/AnyIcon'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_3 } from '#/ui/theme/spacing'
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

/** What is chosen stays until "done" applies it, or until the feed's own filters change. */
const useDraft = (filters: ActivityFilters) => {
  const [draft, setDraft] = useState(filters)
  const [followed, setFollowed] = useState(filters)
  if (followed !== filters) {
    setFollowed(filters)
    setDraft(filters)
  }
  return [draft, setDraft] as const
}

export const ActivityCenterFilters = ({ isOpen, onClose, filters, availableEntityTypes, onFiltersChange }: Props) => {
  const { textColor } = useTheme()
  const [draft, setDraft] = useDraft(filters)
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
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <View style={styles.footer}>
          <IconButton
            variant="outlined"
            iconName="undo-variant"
            accessibilityLabel={translate('reset')}
            onPress={() => setDraft({ entityTypes: [], date: null })}
          />
          <Button borderRadius="full" flex={1} onPress={apply}>
            {translate('done')}
          </Button>
        </View>
      }
    >
      <View style={styles.fields}>
        <Select
          multiple
          label={translate('activity_center.entity_type.title')}
          options={options}
          value={draft.entityTypes}
          onChange={(entityTypes) => setDraft({ ...draft, entityTypes })}
        />
        <FormDateTimePicker
          mode="date"
          enabledClearable
          label={translate('start_date')}
          placeholder={translate('today')}
          maximumDate={dayjs().endOf('day').toDate()}
          date={draft.date ? new Date(draft.date) : null}
          onDateChange={(date) => setDraft({ ...draft, date: date ? dayjs(date).endOf('day').toISOString() : null })}
        />
      </View>
    </FiltersSlider>
  )
}

const styles = StyleSheet.create({
  footer: { ...CENTER_ROW, gap: THEME_SPACING_2 },
  fields: { gap: THEME_SPACING_3 },
})
