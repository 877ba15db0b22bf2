/*
 * Shows the questionnaire of one assignment in a sheet and closes the sheet before any of its
 * navigation leads elsewhere. The parent owns the open state: the sheet is open exactly while
 * `assignment` is set, so `onClose` has to clear it.
 */
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { Slide } from '#/ui/components/Slide'
import { AssignmentQuestionnaire } from './AssignmentQuestionnaire'
import type { AssignmentNavigation } from './assignmentNavigation'

type Props = {
  /** None while the sheet is closed. */
  assignment: ScoutEvent | undefined
  isAssigned: boolean
  navigation: AssignmentNavigation
  onClose: () => void
}

/** The report of an assignment whose card is too small for it. */
export const GameAssignationQuestionnaireSlide = ({ assignment, isAssigned, navigation, onClose }: Props) => {
  // Wraps a navigation handler without changing its arguments; the generic tuple keeps each
  // handler's own parameter types.
  const closeBefore =
    <Args extends unknown[]>(open: (...args: Args) => void) =>
    (...args: Args) => {
      // Closing comes first, so that the sheet isn't left open over the screen that follows.
      // Reports take the other way, through `onLeave`.
      onClose()
      open(...args)
    }
  return (
    <Slide isOpen={Boolean(assignment)} onClose={onClose}>
      {assignment && (
        <AssignmentQuestionnaire
          assignment={assignment}
          isAssigned={isAssigned}
          onLeave={onClose}
          navigation={{
            ...navigation,
            onNavigateToQuestionnaireAnswers: closeBefore(navigation.onNavigateToQuestionnaireAnswers),
            onNavigateToQuestionnairePlayerAnswersGrid: closeBefore(
              navigation.onNavigateToQuestionnairePlayerAnswersGrid,
            ),
            onNavigateToQuestionnaireAnswering: closeBefore(navigation.onNavigateToQuestionnaireAnswering),
          }}
        />
      )}
    </Slide>
  )
}
