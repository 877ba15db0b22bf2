/*
 * Decides what the current user gets to see of the event's questionnaire. Being one of the event's
 * scouts allows answering, a scouting permission is enough for reading, and anyone else gets at
 * most the label. The full view is left to EventQuestionnaire, which gets the event's data and the
 * ways to the answer screens.
 */
import { PerfbiEventQuestionnaireSnapshotButton } from '#/club/performance/PerfbiEventQuestionnaireSnapshotButton'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { EventQuestionnaire } from '#/club/questionnaires/card/EventQuestionnaire'
import { hasAnswers } from '#/club/questionnaires/hasAnswers'
import { getScoutEventInfoWithParent } from '#/club/scouting-events/convertScoutEventToEventInfo'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { Card } from '#/ui/components/Card'
import { Heading } from '#/ui/components/Heading'
import { Typography } from '#/ui/components/Typography'
import { useScoutingEvent } from './ScoutingEventContext'
import { getSnapshotScoutEventKey } from './scoutingEventRules'

/** The report. Whoever leads the scouts reads it, the event's scouts write it, and others see its name. */
export const ScoutEventQuestionnaire = ({ scoutEvent }: { scoutEvent: ScoutEvent }) => {
  const { connectedUserId, permissions } = useSdk()
  const isLoading = useScoutingEvent((store) => Boolean(store.loadingMap.onLazyGetScoutEventSnapshots))
  // The snapshots lie in a shared map under a key made from the event's id. The result is
  // undefined as long as the map has no entry for the event.
  const snapshots = usePerfbiSnapshots(
    ({ snapshotsMap }) => snapshotsMap[getSnapshotScoutEventKey(scoutEvent.event.id)]?.snapshots,
  )
  const { scouts, questionnaire } = scoutEvent
  // This alone decides about answering. A head of scouting who isn't among the scouts sees the
  // questionnaire with answering disabled and without the snapshot button.
  const isScout = scouts.some(({ id }) => id === connectedUserId)
  const { account_admin_scouting, account_scouting, account_head_scouting } = permissions ?? {}
  // Without permissions, the scouts of the event are the only ones who pass.
  const isManager = isScout || account_admin_scouting || account_scouting || account_head_scouting
  if (!isManager) {
    return questionnaire?.label ? (
      <Card>
        <Heading>{translate('questionnaire.label')}</Heading>
        <Typography>{questionnaire.label}</Typography>
      </Card>
    ) : null
  }
  // The full view needs the id to load and open answers. The plain card above doesn't, so it can
  // show a label even where the id is missing.
  if (!questionnaire?.id) return null
  const eventInfo = getScoutEventInfoWithParent(scoutEvent)
  const { eventId } = eventInfo
  // The snapshot button needs both a scout of the event and at least some answers, as there would
  // be nothing to report otherwise.
  return (
    <EventQuestionnaire
      isAdmin
      disabledAnswering={!isScout}
      eventInfo={eventInfo}
      questionnaireId={questionnaire.id}
      questionnaireLabel={questionnaire.label}
      renderExtraFooter={(answered) =>
        isScout &&
        hasAnswers(answered) && (
          <PerfbiEventQuestionnaireSnapshotButton scoutEvent={scoutEvent} snapshots={snapshots} isLoading={isLoading} />
        )
      }
      onNavigateToQuestionnaireAnswers={(phase, rawQuestionnaire, isAdmin, disabledAnswering) =>
        Navigation.onNavigate('QuestionnaireAnswers', {
          phase,
          isAdmin,
          eventId,
          eventInfo,
          rawQuestionnaire,
          disabledAnswering,
        })
      }
      onNavigateToQuestionnairePlayerAnswersGrid={(phase, rawQuestionnaire) =>
        Navigation.onNavigate('QuestionnairePlayerAnswersGrid', {
          phase,
          eventId,
          eventInfo,
          questionnaireId: questionnaire.id,
          rawQuestionnaire,
        })
      }
      onNavigateToQuestionnaireAnswering={noOp}
    />
  )
}
