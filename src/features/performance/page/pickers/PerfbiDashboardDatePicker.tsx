/*
 * Lets the user choose the period that a dashboard page shows and sends it to the page. The
 * request decides which fields the form has; a local store keeps the values entered and the dots
 * of the calendar. The descriptors are built at each render from both, so newly loaded dots reach
 * the calendar. Nothing is sent before the button is pressed, and sending doesn't itself call
 * onClose.
 */
import { WindowMessageTypes } from '#/api/webViewMessages'
import type { CalendarDotMap } from '#/club/calendar/calendarRecords'
import { useEventTypes } from '#/club/events/EventTypesContext'
import type { FormDescriptor } from '#/forms/FormDescriptor'
import { FormGenerator } from '#/forms/FormGenerator'
import { translate } from '#/i18n/toolkit'
import { getDayOfWeekOptions } from '#/model/calendarDates'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import type { DateRequest } from '../pageRequests'
import { configPerfbiDashboardDatePicker } from './datePickerStore'
import { getLongitudinalSnapUnitFromDisplayUnit, patchSessionTypes } from './periodRules'
import type { PickerProps } from './pickerProps'

const wide = { xs: 12 } as const

/**
 * A 'dual' request with periods shows all four fields. A 'single' one without periods shows only
 * the first day of the week and the range, whose end date is then disabled.
 */
export const getPerfbiDatePickerDescriptors = (
  data: DateRequest,
  eventDots: CalendarDotMap | null,
  loadingDots: boolean,
  onCurrentMonthChange: (day: string) => void,
): FormDescriptor[] => {
  // A missing type counts as single.
  const isDual = data.type === 'dual'
  // Missing and empty are treated alike: the period select is hidden, and the switch gives up its
  // full width.
  const periods = data.periods ?? []
  return [
    {
      type: 'select',
      name: 'fdow',
      required: true,
      label: translate('perfbi.first_day_of_week'),
      props: { options: getDayOfWeekOptions() },
    },
    {
      type: 'select',
      name: 'displayPeriod',
      required: true,
      hide: periods.length === 0,
      label: translate('perfbi.display_period'),
      props: {
        options: periods.map((value) => ({ value, label: translate(`perfbi.date_display_unit.${value}`) })),
      },
    },
    {
      type: 'switch',
      name: 'snapToUnit',
      hide: !isDual,
      label: translate('perfbi.snap_to_unit'),
      grid: periods.length > 0 ? wide : undefined,
    },
    {
      type: 'range',
      name: 'range',
      required: true,
      label: translate(isDual ? 'perfbi.period' : 'date'),
      grid: wide,
      props: { disabledEndDate: !isDual, eventDots, loadingDots, onCurrentMonthChange },
    },
  ]
}

type Props = PickerProps<DateRequest> & { isScouting: boolean }

/**
 * Has no hooks of its own, so it may return early on null. The view and its local store exist only
 * while there is a request, so a picker opened again starts from the new request and not from old
 * entries.
 */
export const PerfbiDashboardDatePicker = ({ data, ...props }: Props) =>
  data && <PerfbiDashboardDatePickerView data={data} {...props} />

/** The period that a page shows. */
const PerfbiDashboardDatePickerView = ({
  data,
  isScouting,
  onSendMessageToWebView,
  onClose,
}: Props & { data: DateRequest }) => {
  const { dao, connectedUserId, featureAccess } = useSdk()
  const eventTypes = useEventTypes(({ sessionTypesMap, monitoringTypesMap }) => ({
    sessionTypesMap,
    monitoringTypesMap,
  }))
  // The session types are adapted to the account's features before the store sees them, and the
  // spread adds the two event type maps. The store's onGetSessionDots doubles as the calendar's
  // month handler, so a change of month asks for dots again.
  const { state, actions, loadingMap } = useLocalStore(configPerfbiDashboardDatePicker, {
    data,
    sessionTypes: patchSessionTypes(data.sessionTypes, featureAccess),
    isScouting,
    dao,
    connectedUserId,
    ...eventTypes,
  })
  // The form holds the range as one field while the message wants its keys beside the others, so
  // it is split off here and spread back in below.
  const { range, ...form } = state.formData
  // Reads the form as it stands at this render. The unit isn't entered but derived from
  // displayPeriod, and range is spread last, so its keys win over equal names. The ref goes back
  // unchanged for the page to match the answer.
  const send = () =>
    onSendMessageToWebView({
      type: WindowMessageTypes.sendPerfBiDateRange,
      data: {
        ref: data.ref,
        dateRange: { ...form, unit: getLongitudinalSnapUnitFromDisplayUnit(form.displayPeriod), ...range },
      },
    })
  return (
    <Modal
      isOpen
      isFullWidth
      allowClickAwayDismiss
      onClose={onClose}
      title={translate('perfbi.period')}
      renderFooter={() => (
        <Button flex={1} borderRadius="full" onPress={send}>
          {translate('validate')}
        </Button>
      )}
    >
      <FormGenerator
        hideFooter
        disabledPadding
        disabledKeyboardAware
        descriptors={getPerfbiDatePickerDescriptors(
          data,
          state.eventDots,
          Boolean(loadingMap.onGetSessionDots),
          actions.onGetSessionDots,
        )}
        data={state.formData}
        onFormChange={actions.onFormChange}
      />
    </Modal>
  )
}
