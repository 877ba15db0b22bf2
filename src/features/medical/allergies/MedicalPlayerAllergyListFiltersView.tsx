/*
 * Lets the user edit the allergy filters in a sheet without touching the list until they confirm.
 * The fields write to a working copy, and the footer hands either that copy or the defaults to the
 * caller.
 */
import { StyleSheet, View } from 'react-native'
import { FiltersFooter } from '#/forms/FiltersFooter'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { Select } from '#/forms/Select'
import { SwitchForm } from '#/forms/SwitchForm'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translateAllergySeverity, translateAllergyType } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { AllergySeverity, AllergyType } from '#/model/enums'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { type AllergyFilters, DEFAULT_ALLERGY_FILTERS } from './allergyRules'

type Props = { filters: AllergyFilters; onClose: () => void; onChangeFilters: (filters: AllergyFilters) => void }

/**
 * The caller renders this only while the sheet is to be open, hence the constant isOpen. Each
 * opening therefore mounts it anew and starts from the filters in force, and closing it without
 * confirming drops the edits.
 */
export const MedicalPlayerAllergyListFiltersView = ({ filters, onClose, onChangeFilters }: Props) => {
  // Each field passes only its own part to change. A cleared severity is turned into null, the
  // value that stands for no restriction in the filters. A reset does not go through this copy but
  // applies the defaults at once.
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
        <FiltersFooter
          onReset={() => onChangeFilters(DEFAULT_ALLERGY_FILTERS)}
          onValidate={() => onChangeFilters(copy)}
        />
      }
    />
  )
}

const styles = StyleSheet.create({
  fields: { gap: VIEW_SPACING },
})
