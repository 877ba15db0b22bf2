/*
 * Connects one assignment to the general questionnaire card. The game and the loading flag come
 * from the game store and the reports from the snapshot context; the assignment's event id ties
 * them together, as it selects the matching reports and goes along with each navigation call.
 */
import { getSnapshotGameKey } from '#/club/performance/gameSnapshots'
import { PerfbiEventQuestionnaireSnapshotButton } from '#/club/performance/PerfbiEventQuestionnaireSnapshotButton'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import { EventQuestionnaire } from '#/club/questionnaires/card/EventQuestionnaire'
import { hasAnswers } from '#/club/questionnaires/hasAnswers'
import { convertScoutEventToEventInfo } from '#/club/scouting-events/convertScoutEventToEventInfo'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { useGameV2 } from '../GameV2Context'
import type { AssignmentNavigation } from './assignmentNavigation'
import { findAssignmentId } from './assignmentRules'

type Props = {
  assignment: ScoutEvent
  /** The user may answer. */
  isAssigned: boolean
  navigation: AssignmentNavigation
  /**
   * On by default; it also switches off the card's padding, for places that bring their own frame.
   */
  disabledCard?: boolean
  /** Before a report, or the creation of one, opens. */
  onLeave?: () => void
}

/** The report of an assignment: its form, and how far it is filled. */
export const AssignmentQuestionnaire = ({
  assignment,
  isAssigned,
  navigation,
  disabledCard = true,
  onLeave,
}: Props) => {
  // `event.id` identifies the assignment, whereas the `game.event.id` used below belongs to the
  // game.
  const { event, questionnaire } = assignment
  // Refers to the loading of the game's reports, not of the game itself.
  const { game, isLoading } = useGameV2((store) => ({
    game: store.game,
    isLoading: Boolean(store.loadingMap.onGetGameSnapshots),
  }))
  // The map is keyed by game and context together, so the same game in another context has its own
  // list. Without a game, or without an entry for it, there is no list, and the button below gets
  // undefined; a list in which nothing matches this assignment gives it an empty array.
  const snapshots = usePerfbiSnapshots(
    ({ snapshotsMap }) => game && snapshotsMap[getSnapshotGameKey(game.event.id, game.context)]?.snapshots,
  )
  // `isAdmin` is fixed, so `isAssigned` alone decides about answering. The report button in the
  // footer needs both an assigned user and at least some answers. Mind the argument order in the
  // navigation calls: the event id comes third for the answers, but second for the grid and for
  // answering.
  return (
    <EventQuestionnaire
      isAdmin
      disabledCard={disabledCard}
      disabledCardPadding={disabledCard}
      disabledAnswering={!isAssigned}
      eventInfo={convertScoutEventToEventInfo(assignment)}
      questionnaireId={questionnaire?.id}
      questionnaireLabel={questionnaire?.label}
      renderExtraFooter={(answered) =>
        isAssigned &&
        hasAnswers(answered) && (
          <PerfbiEventQuestionnaireSnapshotButton
            scoutEvent={assignment}
            game={game}
            snapshots={snapshots?.filter((snapshot) => findAssignmentId(snapshot) === event.id)}
            isLoading={isLoading}
            onLeave={onLeave}
          />
        )
      }
      onNavigateToQuestionnaireAnswers={(phase, loaded, isAdmin, disabledAnswering) =>
        navigation.onNavigateToQuestionnaireAnswers(phase, loaded, event.id, isAdmin, disabledAnswering)
      }
      onNavigateToQuestionnairePlayerAnswersGrid={(phase, loaded) =>
        navigation.onNavigateToQuestionnairePlayerAnswersGrid(phase, event.id, loaded)
      }
      onNavigateToQuestionnaireAnswering={(phase) => navigation.onNavigateToQuestionnaireAnswering(phase, event.id)}
    />
  )
}
