/*
 * Lets the user edit the list's filters in a slider without touching the list until they are
 * confirmed. The controls read and change a working copy, and the button in the footer hands that
 * copy to the parent and closes. Closing in another way calls onClose alone, so the parent's
 * filters stay as they were.
 */
import { StyleSheet, View } from 'react-native'
import { CheckboxForm } from '#/forms/CheckboxForm'
import { FiltersSlider } from '#/forms/FiltersSlider'
import { useWorkingCopy } from '#/forms/useWorkingCopy'
import { translate } from '#/i18n/toolkit'
import { Gender } from '#/model/enums'
import { Button } from '#/ui/components/Button'
import { SearchInput } from '#/ui/components/SearchInput'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import type { LicenseeFilters } from './licensees'

type Props = {
  isOpen: boolean
  filters: LicenseeFilters
  onFilterChange: (filters: LicenseeFilters) => void
  onClose: () => void
}

/**
 * The values double as the last part of the translation key for each label.
 */
const genders = [Gender.Female, Gender.Male]

export const PlayerAddOfficialXRFFilters = ({ isOpen, filters, onFilterChange, onClose }: Props) => {
  // Each control passes change only its own field, and the other fields of the copy are kept.
  const [copy, change] = useWorkingCopy(filters)
  // The whole copy is handed over, not just what changed, because the parent replaces its filters
  // with it.
  const validate = () => {
    onFilterChange(copy)
    onClose()
  }
  // The two gender boxes share one field and so exclude each other: ticking one unticks the other,
  // and unticking the active one sets null, which means no filter by gender. The year stays a text
  // of up to four characters and needn't be complete, since the list compares how the birth date
  // begins: 198 finds those born from 1980 to 1989.
  return (
    <FiltersSlider
      isOpen={isOpen}
      onClose={onClose}
      title={translate('players')}
      sections={[
        {
          title: translate('teams'),
          render: (
            <CheckboxForm
              label={translate('player_add_official.player_not_in_team')}
              value={copy.noTeamAssigned}
              onChange={(noTeamAssigned) => change({ noTeamAssigned })}
            />
          ),
        },
        {
          title: translate('gender.label'),
          render: (
            <View style={styles.genders}>
              {genders.map((gender) => (
                <CheckboxForm
                  key={gender}
                  label={translate(`gender.${gender}`)}
                  value={copy.gender === gender}
                  onChange={(isChecked) => change({ gender: isChecked ? gender : null })}
                />
              ))}
            </View>
          ),
        },
        {
          title: translate('birthDate'),
          render: (
            <SearchInput
              disabledDecounce
              iconName="calendar-text"
              keyboardType="numeric"
              autoComplete="birthdate-year"
              textInputProps={{ maxLength: 4, inputMode: 'numeric' }}
              placeholder={translate('player_add_official.search_by_year_of_birth')}
              searchValue={copy.searchYear}
              onSearchChange={(searchYear) => change({ searchYear })}
            />
          ),
        },
      ]}
      renderFooter={
        <Button borderRadius="full" onPress={validate}>
          {translate('validate')}
        </Button>
      }
    />
  )
}

const styles = StyleSheet.create({ genders: { flexDirection: 'row', gap: THEME_SPACING_4 } })
