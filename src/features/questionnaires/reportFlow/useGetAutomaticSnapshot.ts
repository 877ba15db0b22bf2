import { useEffect, useEffectEvent, useState } from 'react'
import { type PerfbiSnapshot, type SnapshotEntity, usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { type QuestionnaireFlow, useFlow } from '#/club/questionnaires/FlowContext'
import { CalendarEventTypes, DashboardSnapshotEntityType } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'
import { noOp } from '#/session/PreferenceManager'

/** Where the report stands that is made of the answers by itself. */
export type AutomaticSnapshot = {
  flow: QuestionnaireFlow | null
  snapshot: PerfbiSnapshot | null
  isLoading: boolean
}

/** The back end needs a moment to make a report of new answers. */
const reportDelay = 2500

const describeEvent = (eventInfo: EventInfo | null | undefined) => {
  if (eventInfo?.type !== CalendarEventTypes.ScoutingEvent) return { entity: null, parent: null }
  const { eventId, parent } = eventInfo
  const entity: SnapshotEntity = { id: eventId, type: DashboardSnapshotEntityType.ScoutingEvent }
  const game = parent?.eventId ? { id: parent.eventId, type: DashboardSnapshotEntityType.ScoutingGameV2 } : null
  return { entity, parent: game }
}

/** The automatic report of a scouting event; null for all others. `reloadStamp` changes when answers were saved. */
export const useGetAutomaticSnapshotFromQuestionnaireEventInfo = (
  eventInfo: EventInfo | null | undefined,
  questionnaireId: string | null | undefined,
  reloadStamp: unknown,
): AutomaticSnapshot | null => {
  const { entity, parent } = describeEvent(eventInfo)
  const { automaticSnapshot, onLazyGetAutomaticSnapshot } = usePerfbiSnapshots((snapshots) => ({
    automaticSnapshot: snapshots.automaticSnapshot,
    onLazyGetAutomaticSnapshot: snapshots.onLazyGetAutomaticSnapshot,
  }))
  const { flow, onLazyGetQuestionnaireFlow } = useFlow((store) => ({
    flow: store.currentQuestionnaireId === questionnaireId ? store.currentQuestionnaireFlow : null,
    onLazyGetQuestionnaireFlow: store.onLazyGetQuestionnaireFlow,
  }))
  const [{ isLoading, isSearched }, setSearch] = useState({ isLoading: false, isSearched: false })
  const isOfEntity =
    entity && automaticSnapshot?.entity.id === entity.id && automaticSnapshot.entity.type === entity.type
  const snapshot = isOfEntity ? automaticSnapshot.snapshot : null

  const search = async (isForced: boolean) => {
    if (!entity || !questionnaireId) return
    setSearch({ isLoading: true, isSearched })
    const found = await onLazyGetQuestionnaireFlow(questionnaireId).catch(noOp)
    if (found)
      await onLazyGetAutomaticSnapshot(entity, parent, isForced, isForced ? reportDelay : 0, isForced).catch(noOp)
    setSearch({ isLoading: false, isSearched: true })
  }
  const searchFirst = useEffectEvent(() => search(false))
  const searchAgain = useEffectEvent(() => {
    if (isSearched && !snapshot?.isDraft) search(true)
  })
  useEffect(() => {
    searchFirst()
  }, [])
  useEffect(() => {
    if (reloadStamp) searchAgain()
  }, [reloadStamp])
  return flow || snapshot ? { flow, snapshot, isLoading } : null
}
