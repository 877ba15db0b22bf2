import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { type CalendarAccess, fillEventTypesForGameCases } from '#/api/helpers/conversions'
import { onGetCalendarEventsForUser } from '#/api/services/calendar'
import type { CalendarEvent } from '#/club/events/eventRecords'
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { formatDate } from '#/model/calendarDates'
import { compareTexts } from '#/model/compareTexts'
import { CalendarEventTypes, InjuryEventTarget } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'

const toOption = ({ id, type, label, startDate, additionalData }: CalendarEvent): SelectOption<string> => {
  const isTraining = type === CalendarEventTypes.Training
  const parts = [
    dayjs(startDate).format('HH:mm'),
    label || translate(isTraining ? 'medical.context.training' : 'medical.context.game'),
    isTraining && additionalData?.team?.name,
  ]
  return { value: id, label: parts.filter(Boolean).join(' - '), groupId: formatDate(startDate) }
}

/** The latest day first, its events in the order of their time. */
const sortEvents = (one: SelectOption<string>, other: SelectOption<string>) =>
  compareTexts(other.groupId, one.groupId) || compareTexts(one.label, other.label)

/** The player's trainings or games of the month until a day, in one of which he may have got hurt. */
export const listInjuryEvents = async (
  dao: APIClient,
  userId: string,
  target: InjuryEventTarget,
  date: Date | null,
  featureAccess: CalendarAccess,
): Promise<SelectOption<string>[]> => {
  if (target === InjuryEventTarget.Other) return []
  const type = target === InjuryEventTarget.Training ? CalendarEventTypes.Training : CalendarEventTypes.Game
  const day = dayjs(date ?? undefined)
  const events = await onGetCalendarEventsForUser<CalendarEvent>(
    dao,
    userId,
    {
      startDate: day.subtract(1, 'month').startOf('day').toISOString(),
      endDate: day.endOf('day').toISOString(),
      eventTypes: [type],
      timezone: getPhoneTimezone(),
    },
    featureAccess,
  )
  // A club with both kinds of games has most of them in the newer one.
  const wanted = fillEventTypesForGameCases([type], featureAccess)
  return events
    .filter((event) => wanted.includes(event.type))
    .map(toOption)
    .sort(sortEvents)
}
