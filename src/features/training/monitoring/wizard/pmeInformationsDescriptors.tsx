import { EventCrudQuestHelperContent } from '#/club/questionnaires/EventCrudQuestHelperContent'
import type { FormDescriptors, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumber, isNumberInRange, isTextInSize } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { TRAINING_MAX_DURATION, TRAINING_MIN_DURATION } from '../../sessionInputs'

type Options = SelectOption<string>[]

type Settings = {
  /** The event stays in its team. */
  isExisting: boolean
  /** Somebody has answered already. */
  isQuestionnaireLocked: boolean
  chosenType: string | null | undefined
  typeOptions: Options
  teamOptions: Options
  questionnaireOptions: Options
}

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
  {
    name: 'teamId',
    type: 'select',
    label: translate('team'),
    required: true,
    disabled: settings.isExisting,
    props: { options: settings.teamOptions },
  },
  { name: 'date', type: 'datetime', label: translate('date'), required: true },
  {
    name: 'duration',
    type: 'number',
    label: translate('duration'),
    required: true,
    validations: [
      isNumber as Validation,
      (value) => isNumberInRange(value, TRAINING_MIN_DURATION, TRAINING_MAX_DURATION),
    ],
  },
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
