/*
 * Invents plausible answers to a questionnaire for one person, event and phase. inventAnswers
 * walks through the questions in order and sorts the answers into fixed, numerical and text ones,
 * leaving the choice of an option to pickOption. Follow-up questions depend on answers already
 * collected, so a parent has to precede its follow-ups.
 */
import { isCommentQuestionType } from '#/api/helpers/questionnaireAnswers'
import type { AnswersOfUser } from '#/api/services/questionnaires'
import type { Question, Questionnaire } from '#/club/questionnaires/questionnaireRecords'
import { BodyType } from '#/features/questionnaires/bodyMap/bodyParts'
import { type QuestionnairePhase, QuestionType } from '#/model/enums'
import { choose } from './clubEvents'

/** Which of five options people choose, out of ten. */
const habits = [0, 0, 1, 1, 1, 1, 2, 2, 3, 4]

const pickOption = ({ type, answers: options, parentAnswerId }: Question, key: string) => {
  // A joint isn't sore as a muscle is.
  const isSoreness = parentAnswerId?.includes('.sore.')
  const answers = isSoreness ? options.filter(({ category }) => category === BodyType.Muscle) : options
  // One in four picks the first option, which is "Yes" in the forms.
  if (type === QuestionType.Boolean) return answers[choose(key, 4) === 0 ? 0 : 1]
  if (type === QuestionType.Anatomical) return answers[choose(key, answers.length)]
  // With three options, the habits 3 and 4 are capped at index 2, so the last option gets four of
  // the ten places.
  return answers[Math.min(habits[choose(key, 10)], answers.length - 1)]
}

/** What somebody answered who did so before anybody could sign in. */
export const inventAnswers = (
  { questions }: Questionnaire,
  phase: QuestionnairePhase,
  eventId: string,
  userId: string,
): AnswersOfUser => {
  const answers: AnswersOfUser = { fixedAnswers: [], freeNumericalAnswers: [], freeTextAnswers: [] }
  for (const question of questions) {
    const { id: questionId, type, parentAnswerId, additionalConfiguration } = question
    // "q-wellness.where" is asked only after "q-wellness.sore.1" has been given.
    const isAsked = !parentAnswerId || answers.fixedAnswers.includes(parentAnswerId)
    if (question.phase !== phase || !isAsked) continue
    const key = eventId + userId + questionId
    if (type === QuestionType.Numerical) {
      // Between 65.0 and 89.9. The key is the person alone, so the weight doesn't jump from event
      // to event.
      answers.freeNumericalAnswers.push({ questionId, value: 65 + choose(userId, 250) / 10 })
    } else if (isCommentQuestionType(question)) {
      // Most indexes lie beyond the list: with two suggestions, seven of nine leave the comment
      // out.
      const suggestion = additionalConfiguration?.suggestions?.[choose(key, 9)]?.defaultText
      if (suggestion) answers.freeTextAnswers.push({ questionId, value: suggestion })
    } else {
      answers.fixedAnswers.push(pickOption(question, key).id)
    }
  }
  return answers
}
