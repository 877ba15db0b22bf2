/*
 * Builds three functions that open questionnaire screens for one game, with the game and
 * subscription fixed when they are created. Each call describes the event anew from the assignment
 * id it is given, then navigates with that description and the phase. A changed game therefore
 * needs a new set of functions.
 */
import type { GameV2 } from '#/club/games/gameRecords'
import type { QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { getGameLightQuestionnaireEventInfo } from '../screen/getGameLightQuestionnaireEventInfo'

type Id = string | null

/** Opens the screens of the game's questionnaire, or of an assignment's. */
export const createQuestionnaireNavigation = (game: GameV2, accountSubscriptionId: Id | undefined) => {
  // Keeps the description whole and repeats its nested eventId at the top level, where the
  // screens' parameters carry it.
  const describe = (assignmentEventId: Id) => {
    const described = getGameLightQuestionnaireEventInfo(game, assignmentEventId, accountSubscriptionId)
    return { ...described, eventId: described.eventInfo.eventId }
  }
  return {
    onNavigateToQuestionnaireAnswers: (
      phase: QuestionnairePhase,
      rawQuestionnaire: object,
      assignmentEventId: Id,
      isAdmin: boolean,
      disabledAnswering: boolean,
    ) => {
      // Only these two values go on to the answers screen, while the other two screens get
      // everything that describe returns.
      const { eventId, eventInfo } = describe(assignmentEventId)
      Navigation.onNavigate('QuestionnaireAnswers', {
        phase,
        eventId,
        eventInfo,
        rawQuestionnaire,
        isAdmin,
        disabledAnswering,
      })
    },
    onNavigateToQuestionnairePlayerAnswersGrid: (
      phase: QuestionnairePhase,
      assignmentEventId: Id,
      rawQuestionnaire: object,
    ) => {
      Navigation.onNavigate('QuestionnairePlayerAnswersGrid', {
        phase,
        ...describe(assignmentEventId),
        rawQuestionnaire,
      })
    },
    onNavigateToQuestionnaireAnswering: (phase: QuestionnairePhase, assignmentEventId: Id) => {
      Navigation.onNavigate('QuestionnaireAnswering', { phase, ...describe(assignmentEventId) })
    },
  }
}
