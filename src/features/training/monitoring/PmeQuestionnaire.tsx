/*
 * Adapts the monitoring event to the shared SessionQuestionnaire, adding the team and what
 * selectQuestionnaire picks from the store.
 */
import { CalendarEventTypes } from '#/model/enums'
import { SessionQuestionnaire } from '../information/SessionQuestionnaire'
import { selectQuestionnaire } from '../information/selectQuestionnaire'
import type { MonitoringEventRecord } from './monitoringRecords'
import { usePme } from './PmeContext'

/** What the players are asked, and how many have answered. */
export const PmeQuestionnaire = ({ pmeEvent }: { pmeEvent: MonitoringEventRecord }) => {
  const teamId = usePme((pme) => pme.teamId)
  const questionnaire = usePme(selectQuestionnaire)
  const { id, eventId, accountSubscriptionId, title, date } = pmeEvent
  // The two ids must not be swapped: eventId takes the monitoring event's own id,
  // questionnaireEventId the generic event's, under which the answers are kept. A null title
  // becomes undefined for the label.
  return (
    <SessionQuestionnaire
      {...questionnaire}
      record={pmeEvent}
      eventInfo={{
        eventId: id,
        questionnaireEventId: eventId,
        accountSubscriptionId,
        label: title,
        type: CalendarEventTypes.PlayerMonitoring,
        date,
      }}
      teamId={teamId}
      label={title ?? undefined}
    />
  )
}
