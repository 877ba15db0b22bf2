import { EventQuestionnaire } from '#/club/questionnaires/card/EventQuestionnaire'
import { convertScoutEventToEventInfo } from '#/club/scouting-events/convertScoutEventToEventInfo'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import type { AssignmentNavigation } from './assignmentNavigation'

type Props = {
  assignment: ScoutEvent
  /** The user may answer. */
  isAssigned: boolean
  navigation: AssignmentNavigation
  disabledCard?: boolean
}

/** The report of an assignment: its form, and how far it is filled. */
export const AssignmentQuestionnaire = ({ assignment, isAssigned, navigation, disabledCard = true }: Props) => {
  const { event, questionnaire } = assignment
  return (
    <EventQuestionnaire
      isAdmin
      disabledCard={disabledCard}
      disabledCardPadding={disabledCard}
      disabledAnswering={!isAssigned}
      eventInfo={convertScoutEventToEventInfo(assignment)}
      questionnaireId={questionnaire?.id}
      questionnaireLabel={questionnaire?.label}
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
