/*
 * Lists the fields of the event form from two flags, so the list has to be computed again when
 * either of them changes. Each name is a key of ExtraEventFormData, since changeExtraEventFormData
 * writes an entered value under that name.
 */
import type { FormDescriptors, Validation } from '#/forms/FormDescriptor'
import { isValidUrl } from '#/forms/validation'
import { translate } from '#/i18n/toolkit'

/**
 * Fields without this grid, here the two dates, keep the default width of the form.
 */
const fullRow = { xs: 12 }

export const extraEventDescriptors = (isAllDay: boolean, canResendInvitations: boolean): FormDescriptors => {
  // Both dates share one type. For a whole day no time is entered;
  // transformExtraEventFormDataToInput sets the times when the form is sent.
  const dateType = isAllDay ? 'date' : 'datetime'
  return [
    { name: 'title', type: 'text', label: translate('title'), required: true, grid: fullRow },
    { name: 'location', type: 'text', label: translate('location'), grid: fullRow },
    { name: 'isAllDay', type: 'switch', label: translate('calendar.all_day'), grid: fullRow },
    {
      name: 'resendInvitations',
      type: 'switch',
      label: translate('invitation_confirm'),
      hide: !canResendInvitations,
      grid: fullRow,
    },
    { name: 'startDate', type: dateType, label: translate('start_date'), required: true },
    { name: 'endDate', type: dateType, label: translate('end_date'), required: true },
    {
      name: 'visioUrl',
      type: 'text',
      label: translate('visioUrl'),
      validations: [isValidUrl as Validation],
      props: { inputProps: { autoCapitalize: 'none', autoCorrect: false } },
      grid: fullRow,
    },
    { name: 'desc', type: 'textarea', label: translate('description'), grid: fullRow },
  ]
}
