/*
 * Describes the training's information form as data: one call turns the settings into an ordered
 * list of titles and fields. Nothing is stored here; each field's name is the key of its value in
 * the form. Fields that don't apply stay in the list with hide set, so its length and order are
 * constant. Player sessions hide visibility, staff, location and visioUrl, while questionnaire and
 * tag fields depend on whether there is something to choose.
 */
import type { TaxonomyGroups } from '#/club/exercises/TaxonomiesContext'
import { getTranslationTaxoGroup } from '#/club/exercises/taxonomyOptions'
import { EventCrudQuestHelperContent } from '#/club/questionnaires/EventCrudQuestHelperContent'
import { StaffSelection } from '#/club/training/trainingRecords'
import type { FormDescriptor, FormDescriptors, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isTextInSize, isValidUrl } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { getDateField, getDurationField, getTeamField } from '../sessionFields'
import { computeEstimatedRpeInputLabel } from '../workload'

type Options = SelectOption<string>[]

type Settings = {
  /** The training stays in its team. */
  isExisting: boolean
  isPlayerSession: boolean
  /**
   * The staff select needs this and a session that is not a player's.
   */
  hasStaffChoice: boolean
  /** Players have answered already. */
  isQuestionnaireLocked: boolean
  /**
   * Only feeds the label of rpePost; it does not preselect a value.
   */
  workload: number | null
  typeOptions: Options
  teamOptions: Options
  questionnaireOptions: Options
  tagOptions: Options
  temporalOptions: Options
  groupTranslations: TaxonomyGroups
  /**
   * Spread unchanged into the props of both tag selects, so renaming a key here changes what they
   * receive.
   */
  taxonomyState: { isLoading: boolean; loadingError: unknown; loadingErrorRetry: () => void }
}

/**
 * Serves theme twice, as the input's limit and in its validation, so that the two agree.
 */
const maxThemeLength = 255
const highestRpe = 10

/**
 * Index 0 gives 1 and index 9 gives 10. The values are numbers, unlike the string values of the
 * options in Settings.
 */
const rpeOptions = Array.from({ length: highestRpe }, (_, index) => ({ value: index + 1, label: String(index + 1) }))

/**
 * Takes a translation key, not translated text. Without hide the title is shown.
 */
const title = (label: string, hide?: boolean): FormDescriptor => ({ type: 'title', label: translate(label), hide })

export const trainingInformationsDescriptors = (settings: Settings): FormDescriptors => {
  const { isPlayerSession, questionnaireOptions, tagOptions, temporalOptions, taxonomyState } = settings
  // Governs rpePost as well: with no questionnaire on offer, both fields are hidden.
  const hasQuestionnaires = questionnaireOptions.length > 0
  // A failed load counts as waiting too, because the selects carry loadingErrorRetry and hiding
  // them would take the retry away.
  const isWaitingForTags = taxonomyState.isLoading || Boolean(taxonomyState.loadingError)
  // An empty list hides the field only once loading has ended without an error: 0 tags while
  // loading gives true, 0 tags afterwards gives false.
  const hasTags = isWaitingForTags || tagOptions.length > 0
  // Judged apart from the other tags; the title they share disappears only when both fields do.
  const hasTemporalTags = isWaitingForTags || temporalOptions.length > 0
  return [
    title('sessionType'),
    {
      name: 'type',
      type: 'select',
      label: translate('sessionType'),
      required: true,
      props: { options: settings.typeOptions },
    },
    title('session.wizard.general'),
    {
      name: 'visibleToPlayers',
      type: 'switch',
      label: translate('visibleToPlayers'),
      hide: isPlayerSession,
      props: { helperProps: { text: translate('visible_to_players_desc') } },
    },
    getTeamField(settings.isExisting, settings.teamOptions),
    {
      name: 'staffSelection',
      type: 'select',
      label: translate('staff_select.label'),
      required: true,
      hide: isPlayerSession || !settings.hasStaffChoice,
      props: {
        options: Object.values(StaffSelection).map((value) => ({ value, label: translate(`staff_select.${value}`) })),
      },
    },
    getDateField(),
    getDurationField(),
    {
      name: 'theme',
      type: 'text',
      label: translate('theme'),
      validations: [(value) => isTextInSize(value as string, maxThemeLength)],
      props: { maxLength: maxThemeLength },
    },
    {
      name: 'questionnaireId',
      type: 'select',
      label: translate('questionnaire.label'),
      disabled: settings.isQuestionnaireLocked,
      hide: !hasQuestionnaires,
      props: {
        options: questionnaireOptions,
        helperProps: isPlayerSession ? undefined : { content: <EventCrudQuestHelperContent /> },
      },
    },
    {
      name: 'rpePost',
      type: 'select',
      label: computeEstimatedRpeInputLabel(settings.workload),
      hide: !hasQuestionnaires,
      props: { options: rpeOptions },
    },
    { name: 'location', type: 'text', label: translate('location'), hide: isPlayerSession },
    {
      name: 'visioUrl',
      type: 'text',
      label: translate('visioUrl'),
      hide: isPlayerSession,
      validations: [isValidUrl as Validation],
      props: { inputProps: { autoCapitalize: 'none', autoCorrect: false } },
    },
    title('tags', !hasTags && !hasTemporalTags),
    {
      name: 'tagIds',
      type: 'select',
      label: translate('tags'),
      hide: !hasTags,
      props: {
        ...taxonomyState,
        options: tagOptions,
        multiple: true,
        enabledSearch: true,
        getSectionTitle: (groupId: string) => getTranslationTaxoGroup(groupId, settings.groupTranslations),
      },
    },
    {
      name: 'temporalTagIds',
      type: 'select',
      label: translate('session.temporal_tags'),
      hide: !hasTemporalTags,
      props: { ...taxonomyState, options: temporalOptions, multiple: true },
    },
    title('comments'),
    { name: 'comment', type: 'textarea', label: translate('session.comment') },
    { name: 'playerInstructions', type: 'textarea', label: translate('session.playerInstructions') },
  ]
}
