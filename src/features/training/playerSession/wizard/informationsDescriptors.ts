import type { FormDescriptors, Validation } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumber, isNumberInRange } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'
import { TRAINING_MAX_DURATION, TRAINING_MIN_DURATION } from '../../sessionInputs'

type Options = SelectOption<string>[]

type Settings = {
  /** The session stays in its team. */
  isExisting: boolean
  /** Only the fields are shown that a template leaves open. */
  isCollapsed: boolean
  isLoadingTypes: boolean
  /** The player has answered already. */
  isQuestionnaireLocked: boolean
  teamOptions: Options
  typeOptions: Options
  questionnaireOptions: Options
}

export const informationsDescriptors = ({ isCollapsed, typeOptions, ...settings }: Settings): FormDescriptors => {
  const hasTypes = typeOptions.length > 0
  return [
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
    { name: 'theme', type: 'text', label: translate('theme'), hide: isCollapsed },
    {
      name: 'teamId',
      type: 'select',
      label: translate('team'),
      required: true,
      disabled: settings.isExisting,
      hide: isCollapsed,
      props: { options: settings.teamOptions },
    },
    {
      name: 'type',
      type: 'select',
      label: translate('sessionType'),
      required: true,
      disabled: !hasTypes,
      hide: isCollapsed,
      props: {
        options: typeOptions,
        isLoading: settings.isLoadingTypes,
        helperProps: hasTypes ? undefined : { text: translate('player_session.helper_session_type') },
      },
    },
    {
      name: 'questionnaireId',
      type: 'select',
      label: translate('questionnaire.label'),
      disabled: settings.isQuestionnaireLocked,
      hide: isCollapsed || settings.questionnaireOptions.length < 2,
      props: { options: settings.questionnaireOptions },
    },
  ]
}
