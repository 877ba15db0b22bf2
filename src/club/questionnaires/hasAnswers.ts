/*
 * Judges by the response rates alone: pre 0 with post 12 gives true, missing rates give false.
 */
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'

/** Whether anybody has answered either phase. */
export const hasAnswers = ({ responseRate }: Pick<QuestionaireAnswersModel, 'responseRate'>): boolean => {
  const { pre, post } = (responseRate ?? {}) as { pre?: number; post?: number }
  return Boolean(pre || post)
}
