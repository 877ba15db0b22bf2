/*
 * Builds the competition wizard's form as an ordered list of field descriptors. The confederation
 * and country selects take their options, loading flag, error and retry from the caller through
 * `toSelectProps`, while the other selects fetch their options on the spot. Each `name` is the key
 * under which the wizard's store writes the field into its form data, so renaming one here must be
 * matched there. Labels are translated during the call, not when the module loads.
 */
import {
  retrieveCompetFormatOptions,
  retrieveCompetTypeOptions,
  retrieveParticipantTypeOptions,
} from '#/club/competitions/competitionOptions'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'

export type ChoiceState = {
  options: SelectOption<string>[]
  loading: boolean
  error: boolean
  retryFunc: () => void
}

/**
 * Renames the loading state to the props that a select descriptor carries, so both late-filled
 * selects hand over failures and retries alike.
 */
const toSelectProps = ({ options, loading, error, retryFunc }: ChoiceState) => ({
  options,
  isLoading: loading,
  loadingError: error,
  loadingErrorRetry: retryFunc,
})

/**
 * Any group id but 'confederation' falls under the "other" title, so a third group would share
 * that heading.
 */
const getCountryGroupTitle = (groupId: string) =>
  groupId === 'confederation' ? translate('account_data.competition.confederation') : translate('other')

export const getCompetitionFormDescriptors = (
  confederationSelect: ChoiceState,
  countrySelect: ChoiceState,
): FormDescriptor[] => [
  {
    type: 'file',
    name: 'logo',
    label: translate('account_data.competition.wizard.logo'),
    grid: { xs: 12 },
    props: { type: 'image', disabledCamera: true, imageContainerStyle: { width: 100, height: 100, borderRadius: 5 } },
  },
  { type: 'text', name: 'name', label: translate('account_data.competition.wizard.name'), required: true },
  {
    type: 'select',
    name: 'participantType',
    label: translate('account_data.pat_type.label'),
    required: true,
    props: { options: retrieveParticipantTypeOptions() },
  },
  {
    type: 'select',
    name: 'competitionType',
    label: translate('account_data.com_type.label'),
    required: true,
    props: { options: retrieveCompetTypeOptions() },
  },
  {
    type: 'select',
    name: 'competitionFormat',
    label: translate('account_data.format_type.label'),
    required: true,
    props: { options: retrieveCompetFormatOptions() },
  },
  {
    type: 'select',
    name: 'confederation',
    label: translate('account_data.competition.confederation'),
    required: true,
    props: toSelectProps(confederationSelect),
  },
  {
    type: 'select',
    name: 'countryId',
    label: translate('country'),
    required: true,
    props: { ...toSelectProps(countrySelect), enabledSearch: true, getSectionTitle: getCountryGroupTitle },
  },
  { type: 'switch', name: 'isFriendly', label: translate('account_data.competition.wizard.is_friendly') },
]
