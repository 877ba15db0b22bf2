import { StyleSheet, View } from 'react-native'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { SwitchForm } from '#/forms/SwitchForm'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translateAllergySeverity, translateAllergyType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { AllergySeverity, AllergyType } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { type AllergyFilters, DEFAULT_ALLERGY_FILTERS } from './allergyRules'

type Props = { filters: AllergyFilters; onClose: () => void; onChangeFilters: (filters: AllergyFilters) => void }

export const MedicalPlayerAllergyListFiltersView = ({ filters, onClose, onChangeFilters }: Props) => {
  const [copy, change] = useWorkingCopy(filters)
  return (
    <FiltersSlider
      isOpen
      onClose={onClose}
      sections={[
        {
          render: (
            <View style={styles.fields}>
              <Select
                multiple
                enabledCheckAll
                label={translate('types')}
                options={Object.values(AllergyType).map((value) => ({ value, label: translateAllergyType(value) }))}
                value={copy.types}
                onChange={(types) => change({ types })}
              />
              <Select
                label={translate('severity.label')}
                options={Object.values(AllergySeverity).map((value) => ({
                  value,
                  label: translateAllergySeverity(value),
                }))}
                value={copy.severity}
                onChange={(severity) => change({ severity: severity ?? null })}
              />
              <SwitchForm
                label={translate('medical.only_active_allergy')}
                value={copy.onlyActive}
                onValueChange={(onlyActive) => change({ onlyActive })}
              />
            </View>
          ),
        },
      ]}
      renderFooter={
        <View style={[CENTER_ROW, styles.footer]}>
          <IconButton
            variant="outlined"
            color="text"
            iconName="undo-variant"
            accessibilityLabel={translate('reset')}
            onPress={() => onChangeFilters(DEFAULT_ALLERGY_FILTERS)}
          />
          <Button flex={1} borderRadius="full" onPress={() => onChangeFilters(copy)}>
            {translate('validate')}
          </Button>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  fields: { gap: VIEW_SPACING },
  footer: { gap: THEME_SPACING_2 },
})
