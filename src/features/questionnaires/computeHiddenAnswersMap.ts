/*
 * Builds, for each phase, a map of the people whose answers exist but stay hidden, from the
 * participation lists and the answers model; outside scouting both phases are empty.
 */
import {
  computeHiddenAnswerMap,
  type HiddenAnswerMap,
  type QuestionaireAnswersModel,
} from '#/api/helpers/questionnaireAnswers'
import type { QuestionnaireParticipation } from '#/api/services/questionnaires'
import { QuestionnaireContext } from '#/model/enums'

/** Scouts may see that somebody has answered, without seeing the answers. */
export const mayHideAnswers = (model: QuestionaireAnswersModel | null | undefined) =>
  ((model?.questionnaire ?? {}) as { context?: string }).context === QuestionnaireContext.Scouting

export const computeHiddenAnswersMap = (
  model: QuestionaireAnswersModel | null | undefined,
  participation: QuestionnaireParticipation | null | undefined,
): HiddenAnswerMap => {
  // The caller indexes the result by phase, so both keys are there even when nothing is hidden.
  if (!mayHideAnswers(model)) return { PRE: {}, POST: {} }
  // A missing participation gives undefined, which the default turns into an empty list.
  const toPeople = (userIds: string[] = []) => userIds.map((userId) => ({ userId }))
  return computeHiddenAnswerMap({ pre: toPeople(participation?.pre), post: toPeople(participation?.post) }, model)
}
