import { CalendarEventTypes } from '#/model/enums'
import { SessionQuestionnaire } from '../information/SessionQuestionnaire'
import type { MonitoringEventRecord } from './monitoringRecords'
import { usePme } from './PmeContext'

/** What the players are asked, and how many have answered. */
export const PmeQuestionnaire = ({ pmeEvent }: { pmeEvent: MonitoringEventRecord }) => {
  const store = usePme(({ loadingMap, errorMap, ...value }) => ({
    teamId: value.teamId,
    isCoach: value.isCoach,
    questionnaire: value.questionnaire,
    connectedEntityParticipation: value.connectedEntityParticipation,
    isLoading: Boolean(loadingMap.onGetQuestionnaire || loadingMap.onGetPlayerParticipation),
    hasFailed: Boolean(errorMap.onGetQuestionnaire || errorMap.onGetPlayerParticipation),
    onGetQuestionnaire: value.onGetQuestionnaire,
    onGetPlayerParticipation: value.onGetPlayerParticipation,
  }))
  const { isCoach, onGetQuestionnaire, onGetPlayerParticipation } = store
  const load = () => {
    onGetQuestionnaire()
    if (!isCoach) onGetPlayerParticipation()
  }
  const { id, eventId, accountSubscriptionId, title, date } = pmeEvent
  return (
    <SessionQuestionnaire
      record={pmeEvent}
      eventInfo={{
        eventId: id,
        questionnaireEventId: eventId,
        accountSubscriptionId,
        label: title,
        type: CalendarEventTypes.PlayerMonitoring,
        date,
      }}
      teamId={store.teamId}
      label={title ?? undefined}
      isCoach={isCoach}
      questionnaire={store.questionnaire}
      connectedEntityParticipation={store.connectedEntityParticipation}
      isLoading={store.isLoading}
      hasFailed={store.hasFailed}
      onLoad={load}
    />
  )
}
