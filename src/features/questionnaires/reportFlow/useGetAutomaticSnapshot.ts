/*
 * Finds the report that belongs to an entity and tells how far the search is. The flow and the
 * report live in two shared stores, and this hook itself keeps just whether a search runs or has
 * ended. It searches once on mount, and again by force when the stamp changes. Each search asks
 * for the questionnaire's flow first, and for the report only if there is a flow.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { type PerfbiSnapshot, type SnapshotEntity, usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { type QuestionnaireFlow, useFlow } from '#/club/questionnaires/FlowContext'
import { CalendarEventTypes, DashboardSnapshotEntityType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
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

/** The automatic report about an entity; null without one. `reloadStamp` changes when answers were saved. */
export const useGetAutomaticSnapshot = (
  entity: SnapshotEntity | null,
  questionnaireId: Maybe<string>,
  parentEntity: SnapshotEntity | null,
  reloadStamp: unknown,
  delay = reportDelay,
): AutomaticSnapshot | null => {
  const { automaticSnapshot, onLazyGetAutomaticSnapshot } = usePerfbiSnapshots((snapshots) => ({
    automaticSnapshot: snapshots.automaticSnapshot,
    onLazyGetAutomaticSnapshot: snapshots.onLazyGetAutomaticSnapshot,
  }))
  const { flow, onLazyGetQuestionnaireFlow } = useFlow((store) => ({
    flow: store.currentQuestionnaireId === questionnaireId ? store.currentQuestionnaireFlow : null,
    onLazyGetQuestionnaireFlow: store.onLazyGetQuestionnaireFlow,
  }))
  const [{ isLoading, isSearched }, setSearch] = useState({ isLoading: false, isSearched: false })
  // The store has room for one automatic report, which may be about another entity, so both id and
  // type must match before it is used.
  const isOfEntity =
    entity && automaticSnapshot?.entity.id === entity.id && automaticSnapshot.entity.type === entity.type
  const snapshot = isOfEntity ? automaticSnapshot.snapshot : null

  const search = async (isForced: boolean) => {
    if (!entity || !questionnaireId) return
    // The earlier isSearched is kept, so a repeated search doesn't look like a first one.
    setSearch({ isLoading: true, isSearched })
    const found = await onLazyGetQuestionnaireFlow(questionnaireId).catch(noOp)
    // The first search passes no delay, while a forced one passes the given delay, 2500 by
    // default.
    if (found)
      await onLazyGetAutomaticSnapshot(entity, parentEntity, isForced, isForced ? delay : 0, isForced).catch(noOp)
    // A failed request is caught above, so loading ends here in that case too, and a later stamp
    // can start a new search.
    setSearch({ isLoading: false, isSearched: true })
  }
  const searchFirst = useEffectEvent(() => search(false))
  // A stamp that is already set on mount starts no second search, because isSearched is still
  // false then. A draft isn't searched for again either.
  const searchAgain = useEffectEvent(() => {
    if (isSearched && !snapshot?.isDraft) search(true)
  })
  useEffect(() => {
    searchFirst()
  }, [])
  useEffect(() => {
    if (reloadStamp) searchAgain()
  }, [reloadStamp])
  // While the first search has found neither flow nor report, the result stays null, although
  // loading is under way.
  return flow || snapshot ? { flow, snapshot, isLoading } : null
}

/** Only scouting events have one. */
export const useGetAutomaticSnapshotFromQuestionnaireEventInfo = (
  eventInfo: Maybe<EventInfo>,
  questionnaireId: Maybe<string>,
  reloadStamp: unknown,
  delay?: number,
) => {
  // For other kinds of events the entity becomes null, and search returns before it asks for
  // anything. The hook below is still called, as hooks must run on each render.
  const event = eventInfo?.type === CalendarEventTypes.ScoutingEvent ? eventInfo : null
  const gameId = event?.parent?.eventId
  return useGetAutomaticSnapshot(
    event && { id: event.eventId, type: DashboardSnapshotEntityType.ScoutingEvent },
    questionnaireId,
    gameId ? { id: gameId, type: DashboardSnapshotEntityType.ScoutingGameV2 } : null,
    reloadStamp,
    delay,
  )
}
