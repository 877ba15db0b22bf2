/*
 * Turns the lists of participants per phase into yes-or-no answers, either for each phase or for
 * the event as a whole.
 */
import { ignoreNotFound } from '#/api/errors'
import { onGetQuestionnaireParticipation, type QuestionnaireParticipation } from '#/api/services/questionnaires'
import type { QuestionnairePhase } from '#/model/enums'

export const getAnsweredPhases = (
  participation: QuestionnaireParticipation | null,
): Record<QuestionnairePhase, boolean> | null =>
  participation && { PRE: participation.pre.length > 0, POST: participation.post.length > 0 }

/** Whether anybody has answered. From then on an event keeps its questionnaire. */
export const hasParticipants = async (...request: Parameters<typeof onGetQuestionnaireParticipation>) => {
  // Takes the same arguments as the service call; a null participation counts as nobody, while an
  // empty list has length 0 and does too.
  const participation = await onGetQuestionnaireParticipation(...request).catch(ignoreNotFound)
  return Boolean(participation?.pre.length || participation?.post.length)
}
