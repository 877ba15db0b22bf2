/*
 * Describes the fields of the details form as data, in the order of the array. The caller computes
 * the options and the flags, and a new list is built from them on each call, so hiding or locking
 * a field follows the current state of the wizard.
 */
import { EventCrudQuestHelperContent } from '#/club/questionnaires/EventCrudQuestHelperContent'
import type { FormDescriptors } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isTextInSize } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { getDateField, getDurationField, getTeamField } from '../../sessionFields'

type Options = SelectOption<string>[]

type Settings = {
  /** The event stays in its team. */
  isExisting: boolean
  /** Somebody has answered already. */
  isQuestionnaireLocked: boolean
  /**
   * While there is none, the questionnaire field is hidden.
   */
  chosenType: string | null | undefined
  typeOptions: Options
  teamOptions: Options
  /**
   * Expected to fit the chosen team and type already; nothing is filtered here.
   */
  questionnaireOptions: Options
}

/**
 * Used for both the validation and the limit of the input, so the two cannot drift apart.
 */
const maxTitleLength = 255

export const pmeInformationsDescriptors = (settings: Settings): FormDescriptors => [
  {
    name: 'title',
    type: 'text',
    label: translate('title'),
    required: true,
    validations: [(value) => isTextInSize(value as string, maxTitleLength)],
    props: { maxLength: maxTitleLength },
  },
  getTeamField(settings.isExisting, settings.teamOptions),
  getDateField(),
  getDurationField(),
  {
    name: 'type',
    type: 'select',
    label: translate('eventType'),
    required: true,
    props: { options: settings.typeOptions },
  },
  {
    name: 'visibleToPlayers',
    type: 'switch',
    label: translate('visibleToPlayers'),
    props: { helperProps: { text: translate('visible_to_players_desc') } },
  },
  {
    name: 'questionnaireId',
    type: 'select',
    label: translate('questionnaire.label'),
    required: true,
    disabled: settings.isQuestionnaireLocked,
    hide: !settings.chosenType,
    props: {
      options: settings.questionnaireOptions,
      helperProps: { content: <EventCrudQuestHelperContent /> },
    },
  },
  { name: 'description', type: 'textarea', label: translate('description') },
]
