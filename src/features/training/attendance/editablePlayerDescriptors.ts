/*
 * Describes the three fields of the form for a player: a select for the status and number fields
 * for minutes and rating.
 */
import type { FormDescriptors } from '#/forms/FormDescriptor'
import type { SelectOption } from '#/forms/SelectOption'
import { isNumber, isNumberInRange } from '#/forms/validation'
import { translateAttendanceStatusGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { AttendanceStatus } from '#/model/enums'

type Options = { options: SelectOption<string>[]; loading: boolean }

/** So many are easier to search than to read. */
const searchedCount = 10
/**
 * Upper limit in minutes for one player's duration, whatever the training's own length.
 */
const maxMinutes = 300

/**
 * The names have to match the keys of EditablePlayer, as the store writes each change under the
 * field's name. The placeholder for the minutes only hints at the default and isn't a value: 90
 * for somebody present in a training of 90 minutes, 0 for anybody not present. The search appears
 * from eleven options on.
 */
export const editablePlayerDescriptors = (
  { options, loading }: Options,
  trainingDuration: number | null | undefined,
  playerStatus: AttendanceStatus | null | undefined,
): FormDescriptors => [
  {
    type: 'select',
    name: 'statusId',
    label: translate('attendance_status'),
    props: {
      options,
      isLoading: loading,
      disabledClearable: true,
      enabledSearch: options.length > searchedCount,
      getSectionTitle: translateAttendanceStatusGroup,
    },
  },
  {
    type: 'number',
    name: 'duration',
    label: translate('duration'),
    validations: [isNumber, (minutes) => isNumberInRange(minutes, 0, maxMinutes)],
    props: { placeholder: playerStatus === AttendanceStatus.Present ? String(trainingDuration ?? '') : '0' },
  },
  { type: 'number', name: 'rating', label: translate('rating') },
]
