/*
 * Builds the form's fields from plain settings and keeps no state of its own. Fields that a
 * collapsed form leaves out stay in the list with a hide flag, so the order of the fields is the
 * same in both modes.
 */
import type { FormDescriptors } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { getDateField, getDurationField, getTeamField } from '../../sessionFields'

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
  /**
   * Fewer than two options leave nothing to choose, so the field is hidden: one option hides it,
   * two show it unless the form is collapsed.
   */
  questionnaireOptions: Options
}

export const informationsDescriptors = ({ isCollapsed, typeOptions, ...settings }: Settings): FormDescriptors => {
  // An empty list disables the select and adds the helper text, also while the types are still
  // loading.
  const hasTypes = typeOptions.length > 0
  return [
    getDateField(),
    getDurationField(),
    { name: 'theme', type: 'text', label: translate('theme'), hide: isCollapsed },
    { ...getTeamField(settings.isExisting, settings.teamOptions), hide: isCollapsed },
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
