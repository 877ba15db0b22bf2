import dayjs, { type ConfigType } from 'dayjs'
import { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'

/** What comes before an event can be answered from its day on, what comes after it from its start on. */
export const shouldAnswerQuestionnairePhase = (
  now: ConfigType,
  eventStart: ConfigType,
  phase: QuestionnairePhase | null | undefined,
  eventType: CalendarEventTypes | null | undefined,
): boolean => {
  if (eventType === CalendarEventTypes.ScoutingEvent) return true
  const isAfterStart = eventType !== CalendarEventTypes.PlayerMonitoring && phase === QuestionnairePhase.Post
  return isAfterStart ? dayjs(now).isAfter(eventStart, 'minute') : !dayjs(now).isBefore(eventStart, 'day')
}
