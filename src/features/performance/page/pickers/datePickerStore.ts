/*
 * Holds the state of the dashboard's date picker: the period being edited and the calendar dots
 * for the months seen so far. The form starts from the page's request, and each edit passes
 * through the rules for dual or single periods. Dots are fetched a month at a time and merged into
 * those already there. A month is marked as loaded together with its dots, which keeps it from
 * being fetched twice.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { getPerfBiSessions } from '#/api/services/performance'
import { generateDotsForEvents } from '#/club/calendar/calendarDots'
import type { CalendarDotMap } from '#/club/calendar/calendarRecords'
import type { CalendarEvent, EventTypeMap } from '#/club/events/eventRecords'
import type { SessionType } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'
import type { StoreConfig } from '#/store/useLocalStore'
import type { DateRequest } from '../pageRequests'
import { changeDualPeriod, changeSinglePeriod, convertDatePickerInputToFormData, type PeriodForm } from './periodRules'

export type DatePickerState = {
  formData: PeriodForm
  /** By day. */
  eventDots: CalendarDotMap | null
  /** Months, as "YYYY-MM". */
  eventsDotMonthsLoaded: Record<string, boolean | undefined>
}

export type DatePickerProps = {
  data: DateRequest
  sessionTypes: SessionType[]
  isScouting: boolean
  dao: APIClient
  connectedUserId: string | null
  sessionTypesMap: EventTypeMap
  monitoringTypesMap: EventTypeMap
}

export type DatePickerActions = {
  onFormChange: (name: string, value: unknown) => void
  /** Of the month that begins on the day. */
  onGetSessionDots: (day: string) => CalendarEvent[]
}

/**
 * Takes the month from an ISO-like day: "2024-03-15" gives "2024-03". Reading and marking a month
 * must both use this key.
 */
const getMonth = (day: string) => day.slice(0, 7)

const getInitialState = ({ data }: DatePickerProps): DatePickerState => ({
  formData: convertDatePickerInputToFormData(data),
  eventDots: null,
  eventsDotMonthsLoaded: {},
})

export const configPerfbiDashboardDatePicker: StoreConfig<DatePickerState, DatePickerProps, DatePickerActions> = {
  name: 'PerfbiDashboardDatePicker',
  getInitialState,
  getOwner: ({ data }) => [data],
  actions: {
    onFormChange: ({ s: { formData }, p: { data }, args: [name, value] }) => {
      // The named field becomes a partial change, such as fdow: 3, and the rule decides what that
      // does to the range.
      const change = data.type === 'dual' ? changeDualPeriod : changeSinglePeriod
      return { formData: change(formData, { [name]: value }) }
    },
    onGetSessionDots: {
      isErrorManaged: true,
      getPromise: ({ s, p, args: [day] }) => {
        // No request is made without a day, without session types to ask for, or for a month
        // already loaded.
        if (!day || p.sessionTypes.length === 0 || s.eventsDotMonthsLoaded[getMonth(day)]) return null
        const month = dayjs(day)
        return getPerfBiSessions<CalendarEvent>(
          p.dao,
          month.startOf('month').toISOString(),
          month.endOf('month').toISOString(),
          p.connectedUserId,
          p.sessionTypes,
          getPhoneTimezone(),
          null,
          p.isScouting,
        )
      },
      // The month is marked here and not when the request starts, so a failed request leaves it
      // open to another try.
      effects: ({ s, p, res, args: [day] }) => ({
        eventDots: generateDotsForEvents(res, s.eventDots, null, p.sessionTypesMap, p.monitoringTypesMap),
        eventsDotMonthsLoaded: { ...s.eventsDotMonthsLoaded, [getMonth(day)]: true },
      }),
    },
  },
}
