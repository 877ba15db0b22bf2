/*
 * Lets the user edit a draft of the filters in a sheet. The form reads and changes `localFilters`
 * of a local store, which is given the current filters and `onValidateFilters`; the two buttons
 * call that store's actions to reset or validate. The fields are described anew at each render, so
 * the options for diagnoses and localisations follow the season chosen in the draft.
 */
import { StyleSheet, View } from 'react-native'
import { useMedical } from '#/club/medical/MedicalContext'
import { ConsultationReasons } from '#/club/medical/medicalRecords'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import { FormGenerator } from '#/forms/FormGenerator'
import { translate } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import {
  ALL_SEASONS,
  type ConsultationFilters,
  transformDiagnosticsInSelectOption,
  transformLocalizationInSelectOption,
} from '../consultationFilters'
import { transformInjuryReasonsInSelectOption } from '../consultationReasonOptions'
import { transformInjuryLateralityInSelectOption, transformInjuryPositionInSelectOption } from '../wizard/injuryOptions'
import { useMedicalPlayer } from './MedicalPlayerContext'
import { medicalPlayerFiltersConfig } from './medicalPlayerFiltersStore'

type Props = {
  filters: ConsultationFilters
  onClose: () => void
  onValidateFilters: (filters: ConsultationFilters) => void
}

/** The sheet of the filters, which begins anew each time it opens. */
export const MedicalPlayerConsultationsFilters = ({ filters, onClose, onValidateFilters }: Props) => {
  const { seasons } = useSdk()
  // Decides to which season an injury without a start date belongs, as in the list behind the
  // sheet.
  const now = usePresentMinute()
  const { consultationReasonsMap, diagnosisMap, localizationsMap } = useMedical((medical) => medical.medicalDataMap)
  // From all seasons, since the season can still be changed inside the sheet; the option builders
  // narrow them down.
  const injuries = useMedicalPlayer((file) => file.allSeasonsInjuries)
  const { state, actions } = useLocalStore(medicalPlayerFiltersConfig, { filters, onValidateFilters })
  const { localFilters } = state
  // Read from the draft and not from `filters`, so that a season or reason just picked acts on the
  // other fields before it is validated.
  const { seasonId, consultationsReasons } = localFilters
  // No reason chosen means that injuries are listed too. With [] or ['physio', 'injury'] the four
  // fields about injuries are shown, with ['physio'] they are hidden.
  const isAboutInjuries = consultationsReasons.length === 0 || consultationsReasons.includes(ConsultationReasons.Injury)

  // Each `name` is a key of `ConsultationFilters`, because the form gets `localFilters` as its
  // data; a name that differs would miss its value. The season is required and cannot be cleared,
  // so `ALL_SEASONS` stands first as an option of its own. Laterality and position take one value,
  // while reasons, diagnoses and localisations take several.
  const descriptors: FormDescriptors = [
    {
      type: 'select',
      name: 'seasonId',
      label: translate('season'),
      required: true,
      props: {
        disabledClearable: true,
        options: [
          { value: ALL_SEASONS, label: translate('all_seasons') },
          ...seasons.map(({ id, name }) => ({ value: id, label: name })),
        ],
      },
    },
    {
      type: 'select',
      name: 'consultationsReasons',
      label: translate('medical.label.consultation_reason'),
      props: { multiple: true, options: transformInjuryReasonsInSelectOption(consultationReasonsMap) },
    },
    {
      type: 'select',
      name: 'diagnostics',
      label: translate('medical.label.diagnostic'),
      hide: !isAboutInjuries,
      props: {
        multiple: true,
        options: transformDiagnosticsInSelectOption(injuries, seasons, seasonId, diagnosisMap, now),
      },
    },
    {
      type: 'select',
      name: 'localisations',
      label: translate('medical.label.localisation'),
      hide: !isAboutInjuries,
      props: {
        multiple: true,
        options: transformLocalizationInSelectOption(injuries, seasons, seasonId, localizationsMap, now),
      },
    },
    {
      type: 'select',
      name: 'laterality',
      label: translate('medical.label.laterality'),
      hide: !isAboutInjuries,
      props: { options: transformInjuryLateralityInSelectOption() },
    },
    {
      type: 'select',
      name: 'position',
      label: translate('medical.label.position'),
      hide: !isAboutInjuries,
      props: { options: transformInjuryPositionInSelectOption() },
    },
  ]
  // `isOpen` is fixed, since the parent mounts this component to open it and unmounts it to close.
  // The form's own footer is hidden because the sheet brings its buttons. The arrow functions keep
  // the press event from reaching the actions as an argument.
  return (
    <Slide
      isOpen
      onClose={onClose}
      title={translate('filters')}
      renderFooter={
        <View style={[CENTER_ROW, styles.footer]}>
          <Button flex={1} variant="outlined" onPress={() => actions.onResetFilters()}>
            {translate('reset')}
          </Button>
          <Button flex={1} onPress={() => actions.onValidateFilters()}>
            {translate('validate')}
          </Button>
        </View>
      }
    >
      <FormGenerator
        hideFooter
        disabledPadding
        disabledKeyboardAware
        descriptors={descriptors}
        data={localFilters}
        onFormChange={actions.onLocalFilterChange}
      />
    </Slide>
  )
}

const styles = StyleSheet.create({ footer: { gap: THEME_SPACING_2 } })
