import dayjs, { type ConfigType } from 'dayjs'
import { CalendarEventTypes } from '#/model/enums'

/** Answers to what is only asked afterwards can be read from the start on, all others from the event's day on. */
export const shouldSeeQuestionnaireAnswers = (
  now: ConfigType,
  eventStart: ConfigType,
  hasPreQuestions: boolean,
  hasPostQuestions: boolean,
  eventType: string | null | undefined,
): boolean => {
  if (!hasPreQuestions && !hasPostQuestions) return false
  if (eventType === CalendarEventTypes.ScoutingEvent) return true
  const isFromStart = !hasPreQuestions && eventType !== CalendarEventTypes.PlayerMonitoring
  return !dayjs(now).isBefore(eventStart, isFromStart ? 'minute' : 'day')
}
