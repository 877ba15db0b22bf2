/*
 * Opens one report and tells it where its links lead: to a dashboard, to the answers of a
 * questionnaire or to a linked entity. The report is drawn by the same component as a dashboard,
 * but gets a snapshotId instead of a dashboardId. Opening it also marks it as read in the shared
 * store.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { AppFeature, QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { EventInfo, RouteParams } from '#/navigation/routes'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { SafeArea } from '#/ui/components/SafeArea'
import { useOpenLinkedEntity } from '../reports/useOpenLinkedEntity'
import { PerfbiDashboard } from './PerfbiDashboard'
import type { AnswerQuestionnaire } from './PerfbiDashboardView'
import { useHeaderOptions } from './PerfbiRoot'

/**
 * Kept as a constant because the name serves both as the target and in the test of earlier routes,
 * and typeof takes the type of the parameters from it.
 */
const grid = 'QuestionnairePlayerAnswersGrid'

/** Goes back to the answers of the event where the user comes from there. */
const openAnswers: AnswerQuestionnaire = ({ eventId, questionnaire, phase, label, date, type, parent }) => {
  // The event's id fills both id fields, and no subscription is given.
  const eventInfo: EventInfo = {
    eventId,
    questionnaireEventId: eventId,
    accountSubscriptionId: null,
    label,
    date,
    type,
    parent,
  }
  // An earlier grid counts only if it shows the same event. Coming from the grid of event 'a', a
  // report about event 'b' must not lead back to the answers of 'a'. A request without a phase
  // opens the answers for Post.
  Navigation.onPopToPreviousScreenOrReplace(
    grid,
    { phase: phase ?? QuestionnairePhase.Post, eventId, eventInfo, questionnaireId: questionnaire?.id, label },
    (route) =>
      route?.name === grid && (route.params as RouteParams[typeof grid] | undefined)?.eventInfo.eventId === eventId,
  )
}

/** One report. */
export const PerfbiSnapshotViewerRoot = () => {
  const { snapshotId, shouldFinalizeSnapshot } = useRoute<RouteProp<RouteParams, 'PerfbiSnapshotViewer'>>().params
  const setHeaderOptions = useHeaderOptions()
  const onLocallyMarkSnapshotAsRead = usePerfbiSnapshots((store) => store.onLocallyMarkSnapshotAsRead)
  useEffect(() => {
    // Runs again when the route gets another report, and does nothing without an id.
    if (snapshotId) onLocallyMarkSnapshotAsRead(snapshotId)
  }, [snapshotId, onLocallyMarkSnapshotAsRead])
  // useOpenLinkedEntity is a hook called among the props below, so no early return may come before
  // this one. In onGoToPerbiDashboard the id follows the spread, so it wins over a dashboardId
  // within params.
  return (
    <ScreenWrapper>
      <SafeArea>
        <FeatureUpdater featureId={AppFeature.Perfbi}>
          <FeatureUpdater featureId={AppFeature.Snapshot}>
            <PerfbiDashboard
              snapshotId={snapshotId}
              shouldFinalizeSnapshot={shouldFinalizeSnapshot}
              setHeaderOptions={setHeaderOptions}
              onGoBack={Navigation.onPop}
              onGoToPerbiDashboard={(dashboardId, params) =>
                Navigation.onNavigate('PerfbiDashboard', { ...params, dashboardId })
              }
              onGoToQuestionnaireAnswering={openAnswers}
              onPressEntityLinked={useOpenLinkedEntity()}
            />
          </FeatureUpdater>
        </FeatureUpdater>
      </SafeArea>
    </ScreenWrapper>
  )
}
