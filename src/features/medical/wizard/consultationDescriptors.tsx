/*
 * Builds the list of field descriptors from which the consultation form is drawn. The reason picks
 * the main fields, and an injury adds a block whose diagnosis part depends on data.isOrchard. The
 * builders keep no state: they run again with the current data, which is how a new region or a
 * flipped switch reshapes the form. Selects with loaded options get their loading, error and retry
 * props spread in next to the options. A false or null entry stands for a field left out.
 */
import dayjs from 'dayjs'
import { getGamePitchSurfaceOptions } from '#/club/games/gameConditions'
import type { MedicalDataMap, MedicalOrchardData } from '#/club/medical/MedicalContext'
import { ConsultationReasons } from '#/club/medical/medicalRecords'
import { medicalConsultationReasonWithoutEndDate } from '#/club/medical/medicalRules'
import type { FormTypesValue } from '#/club/players/FormTypesContext'
import { PlayerStatusBadge } from '#/club/players/PlayerStatusBadge'
import type { FormDescriptor, FormDescriptors } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import type { Products } from '#/model/enums'
import { type ConsultationWizardData, didInjuryHavePositionAndLaterality } from './consultationForm'
import type { ConsultationWizardActions } from './consultationWizardStore'
import {
  sortValues,
  toSortedOptions,
  transformInjuryContextInSelectOption,
  transformInjuryLateralityInSelectOption,
  transformInjuryPositionInSelectOption,
} from './injuryOptions'

/** What a select shows while its options load, and after they failed to. */
export type OptionsLoad = { isLoading: boolean; loadingError: boolean; loadingErrorRetry: () => void }
/**
 * Extract keeps the names tied to the store's actions: a name that is no action there drops out of
 * the record, and code that still uses it no longer compiles.
 */
export type OptionsLoads = Record<
  Extract<
    keyof ConsultationWizardActions,
    | 'onGetMedicalData'
    | 'onGetFormTypes'
    | 'onGetOrchardRegions'
    | 'onGetOrchardTypes'
    | 'onGetOrchardDiagnosis'
    | 'onGetEvents'
  >,
  OptionsLoad
>

/**
 * Everything the builders read, passed along whole so that each one picks what it needs.
 */
export type ConsultationFormSettings = {
  reason: string | null
  playerId?: string | null
  data: ConsultationWizardData
  events: SelectOption<string>[]
  medicalDataMap: MedicalDataMap
  medicalOrchardData: MedicalOrchardData
  /** Those to choose from. */
  formTypes: FormTypesValue['formTypes']
  product: Products | null
  hasMedicalPermissions: boolean
  loadingsErrors: OptionsLoads
}

const title = (label: string): FormDescriptor => ({ type: 'title', label })

/**
 * Typing the name by the form's data makes a misspelt field a compile error. Fields are optional
 * unless the last argument says otherwise.
 */
const select = (
  name: keyof ConsultationWizardData,
  label: string,
  props: FormDescriptor<'select'>['props'],
  required = false,
): FormDescriptor => ({
  type: 'select',
  name,
  label,
  required,
  props,
})

/**
 * Clearable, so that a date once entered can be taken back.
 */
const endDate = (name: keyof ConsultationWizardData, label: string): FormDescriptor => ({
  type: 'date',
  name,
  label,
  props: { enabledClearable: true },
})

const getStatusDescriptor = ({ formTypes, loadingsErrors }: ConsultationFormSettings) =>
  select('newStatus', translate('medical.wizard.information.new_player_status'), {
    options: formTypes.map(({ id, label }) => ({ value: id, label, icon: <PlayerStatusBadge status={id} /> })),
    ...loadingsErrors.onGetFormTypes,
  })

/**
 * The order of the cases matters. A Covid vaccination asks for the new status alone, before the
 * end date rule is looked at. For other reasons, a falsy answer from
 * medicalConsultationReasonWithoutEndDate adds no fields, and a truthy one adds both end dates.
 */
const getMainDescriptors = (settings: ConsultationFormSettings): FormDescriptors => {
  const { reason, playerId } = settings
  if (reason === ConsultationReasons.VaccinationCovid) return [getStatusDescriptor(settings)]
  if (!medicalConsultationReasonWithoutEndDate(reason)) return []
  // Without a playerId there is no status field. The `&&` would then leave undefined, null or an
  // empty string in the list, which the map turns into null.
  return [
    endDate('estimatedEndDate', translate('medical.label.estimated_end_date')),
    endDate('realEndDate', translate('medical.label.real_end_date')),
    playerId && getStatusDescriptor(settings),
  ].map((descriptor) => descriptor || null)
}

/**
 * Both default to true, so a call without arguments shows both fields. Passing false leaves that
 * field out.
 */
const getSideDescriptors = (hasLaterality = true, hasPosition = true): FormDescriptors => [
  hasLaterality &&
    select('laterality', translate('medical.label.laterality'), {
      options: transformInjuryLateralityInSelectOption(true),
    }),
  hasPosition &&
    select('position', translate('medical.label.position'), { options: transformInjuryPositionInSelectOption() }),
]

/**
 * Both selects draw on the same medical data, so they load, fail and retry together.
 */
const getConsultationKorvelInjuryDescriptors = ({
  medicalDataMap,
  loadingsErrors,
}: ConsultationFormSettings): FormDescriptors => [
  select('localisationId', translate('medical.label.localisation'), {
    options: toSortedOptions(medicalDataMap.localizationsMap),
    enabledSearch: true,
    ...loadingsErrors.onGetMedicalData,
  }),
  select('diagnosticId', translate('medical.label.diagnostic'), {
    options: toSortedOptions(medicalDataMap.diagnosisMap),
    ...loadingsErrors.onGetMedicalData,
  }),
  ...getSideDescriptors(),
]

/**
 * Region, type and diagnosis build on one another. The types are looked up under the chosen
 * region, while the diagnoses arrive as one flat list, so this builder does not filter them by
 * type. A select whose list is empty is disabled.
 */
const getConsultationOrchardInjuryDescriptors = ({
  data,
  medicalOrchardData,
  loadingsErrors,
}: ConsultationFormSettings): FormDescriptors => {
  const { regions, typesMap, diagnosisOsiics } = medicalOrchardData
  // With no region chosen, or one whose types are not in the map, the list is empty and the type
  // select below is disabled.
  const types = typesMap[data.orchardRegionId ?? ''] ?? []
  const toOption = ({ id, label }: { id: string; label: string }) => ({ value: id, label })
  // The region also decides whether a side and a position can be given, so these fields may come
  // and go as it changes.
  const { hasLaterality, hasPosition } = didInjuryHavePositionAndLaterality(data.orchardRegionId, true)
  const diagnostic = translate('medical.label.diagnostic')
  // orchardOsiicsId appears twice on purpose of display: as a select that lists diagnoses by
  // label, and as a text value under the heading for the code, which follows the selection because
  // both read the same field.
  return [
    select(
      'orchardRegionId',
      translate('medical.label.localisation'),
      { options: sortValues(regions.map(toOption)), enabledSearch: true, ...loadingsErrors.onGetOrchardRegions },
      true,
    ),
    {
      ...select(
        'orchardTypeId',
        translate('medical.label.orchard_type'),
        { options: sortValues(types.map(toOption)), ...loadingsErrors.onGetOrchardTypes },
        true,
      ),
      disabled: types.length === 0,
    },
    {
      ...select(
        'orchardOsiicsId',
        diagnostic,
        {
          options: sortValues(diagnosisOsiics.map(({ orchardOsiicsId: value, label }) => ({ value, label }))),
          ...loadingsErrors.onGetOrchardDiagnosis,
        },
        true,
      ),
      disabled: diagnosisOsiics.length === 0,
    },
    {
      type: 'text-value',
      name: 'orchardOsiicsId',
      label: translate('medical.label.orchard_code'),
      props: { fallbackString: translate('not_specified') },
    },
    ...getSideDescriptors(hasLaterality, hasPosition),
  ]
}

/**
 * The isOrchard switch stands last because the fields it exchanges follow directly after this
 * group.
 */
const getConsultationCommonStartInjuryDescriptors = ({
  medicalDataMap,
  loadingsErrors,
}: ConsultationFormSettings): FormDescriptors => [
  select('injuryTypeId', translate('medical.label.injury_type'), {
    options: toSortedOptions(medicalDataMap.injuryTypesMap),
    ...loadingsErrors.onGetMedicalData,
  }),
  select('injuryCauseId', translate('medical.label.action_occurence'), {
    options: toSortedOptions(medicalDataMap.actionOcurrencesMap),
    ...loadingsErrors.onGetMedicalData,
  }),
  select('surface', translate('medical.label.surface_type'), { options: getGamePitchSurfaceOptions() }),
  { type: 'switch', name: 'isOrchard', label: 'OSIICS', props: { secondaryLabel: 'Korvel' } },
]

/**
 * The context is required and cannot be cleared. The event is optional, and its select stays
 * disabled while there are no events, which includes the time before they have loaded.
 */
const getConsultationCommonEndInjuryDescriptors = ({
  events,
  product,
  loadingsErrors,
}: ConsultationFormSettings): FormDescriptors => [
  { type: 'switch', name: 'relapse', label: translate('medical.label.relapse') },
  select(
    'target',
    translate('medical.label.injury_context'),
    { options: transformInjuryContextInSelectOption(product), disabledClearable: true },
    true,
  ),
  {
    ...select('eventId', translate('medical.label.injury_context_event'), {
      options: events,
      // The section key is a day: 2026-03-10 is shown as 10/03/2026.
      getSectionTitle: (day: string) => dayjs(day).format('DD/MM/YYYY'),
      ...loadingsErrors.onGetEvents,
    }),
    disabled: events.length === 0,
  },
]

/**
 * The form's order is the order of this list. Just one of the two diagnosis groups is included, so
 * flipping the switch replaces those fields and leaves the ones around them in place.
 */
const getInjuryDescriptors = (settings: ConsultationFormSettings): FormDescriptors => [
  title(translate('medical.wizard.information.injury_description')),
  ...getConsultationCommonStartInjuryDescriptors(settings),
  ...(settings.data.isOrchard
    ? getConsultationOrchardInjuryDescriptors(settings)
    : getConsultationKorvelInjuryDescriptors(settings)),
  ...getConsultationCommonEndInjuryDescriptors(settings),
]

/**
 * `more` is spread last, so it can add to the defaults or override them.
 */
const comment = (
  name: keyof ConsultationWizardData,
  label: string,
  more?: Partial<FormDescriptor<'textarea'>>,
): FormDescriptor => ({
  type: 'textarea',
  name,
  label,
  grid: { xs: 12 },
  ...more,
})

/**
 * The date and the shared comment are there for every reason. Without medical rights the medical
 * comment stays in the list but is marked as hidden, unlike the injury block, which is left out
 * altogether for other reasons.
 */
export const getMedicalConsultationDescriptors = (settings: ConsultationFormSettings): FormDescriptors => [
  title(translate('medical.wizard.information.main_information')),
  { type: 'date', name: 'startDate', label: translate('medical.label.consultation_date'), required: true },
  ...getMainDescriptors(settings),
  ...(settings.reason === ConsultationReasons.Injury ? getInjuryDescriptors(settings) : []),
  title(translate('medical.wizard.information.comment')),
  comment('medicalComment', translate('medical.label.medical_comment'), {
    hide: !settings.hasMedicalPermissions,
    props: { caption: translate('medical.wizard.medical_comment_info') },
  }),
  comment('comment', translate('medical.label.shared_comment')),
]
