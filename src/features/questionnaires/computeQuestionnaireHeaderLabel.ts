/*
 * Picks the title shown above a questionnaire, or null when there is no event.
 */
import { translate } from '#/i18n/toolkit'
import type { EventInfo } from '#/navigation/routes'

export const computeQuestionnaireHeaderLabel = (eventInfo: EventInfo | null | undefined, label?: string | null) => {
  if (!eventInfo) return null
  const typeName = eventInfo.type && translate(`event_types.${eventInfo.type}`)
  // With || an empty label also falls through to the next candidate.
  return eventInfo.label || label || typeName || translate('questionnaire.label')
}
