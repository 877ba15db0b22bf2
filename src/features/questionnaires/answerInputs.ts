/*
 * Turns the answers held per question into the inputs to be sent, and decides when a question
 * counts as answered. listAnswers pairs each visible question with its entries, and the two
 * compute functions sort those pairs into lists by question type. As it goes by the visible ids,
 * an answer still held for a hidden question is not sent.
 */
import { isCommentQuestionType } from '#/api/helpers/questionnaireAnswers'
import type { AnswersOfUser, GenericAnswers, LegacyAnswers } from '#/api/services/questionnaires'
import type {
  AnswerEntry,
  AnswerMap,
  DefaultAnswerMap,
  Question,
  QuestionMap,
} from '#/club/questionnaires/questionnaireRecords'
import { QuestionType } from '#/model/enums'

/**
 * An empty list is no answer either, which is what remains after the last of several options is
 * toggled off.
 */
export const isAnswered = (entries: AnswerEntry[] | undefined): entries is AnswerEntry[] =>
  entries !== undefined && entries.length > 0

export const isInlineQuestionnaireDoneDisabled = (
  visibleQuestionIds: string[],
  questionsMap: QuestionMap,
  questionsAnswers: AnswerMap,
) =>
  visibleQuestionIds.some((id) => {
    // An id that the map doesn't know keeps the button disabled, as a mandatory question without
    // an answer does.
    const question = questionsMap[id]
    return !question || (question.mandatory && !isAnswered(questionsAnswers[id]))
  })

export const shouldFillFreeAnswers = ({ type }: Question) => type === QuestionType.Numerical
/**
 * What is neither numerical nor a comment is answered by options alone.
 */
export const shouldFillFixedAnswers = (question: Question) =>
  !shouldFillFreeAnswers(question) && !isCommentQuestionType(question)

type Answering = [
  questionsAnswers: AnswerMap,
  defaultQuestionsAnswerIdMap: DefaultAnswerMap,
  visibleQuestionIds: string[],
  questionsMap: QuestionMap,
]

/** What the person answers to the questions on screen, with the defaults that were left as they are. */
const listAnswers = ([questionsAnswers, defaults, visibleQuestionIds, questionsMap]: Answering) =>
  visibleQuestionIds.flatMap((questionId) => {
    const question = questionsMap[questionId]
    if (!question) return []
    const entries = questionsAnswers[questionId]
    if (isAnswered(entries)) return entries.map((entry) => ({ question, entry }))
    // A default counts for mandatory questions only. With no entries and default 'a', a mandatory
    // question gives { id: 'a' }, an optional one nothing.
    const id = defaults[questionId]
    return id && question.mandatory ? [{ question, entry: { id } as AnswerEntry }] : []
  })

export const computeGenericAnswersInput = (...answering: Answering): AnswersOfUser => {
  const input: AnswersOfUser = { fixedAnswers: [], freeNumericalAnswers: [], freeTextAnswers: [] }
  for (const { question, entry } of listAnswers(answering)) {
    const { id, text } = entry
    const questionId = question.id
    // Only the option's id goes out, without its question; an entry without an id adds nothing.
    if (shouldFillFixedAnswers(question)) input.fixedAnswers.push(...(id ? [id] : []))
    else if (shouldFillFreeAnswers(question)) {
      input.freeNumericalAnswers.push({ questionId, value: Number.parseFloat(text ?? '') })
    } else input.freeTextAnswers.push({ questionId, value: text ?? '' })
  }
  return input
}

export const computeGenericAnswerInputForUser = (
  ...[userId, ...answering]: [userId: string | null | undefined, ...Answering]
): GenericAnswers | null => (userId ? { answers: { [userId]: computeGenericAnswersInput(...answering) } } : null)

export const computePlayerAnswersInput = (...answering: Answering): Omit<LegacyAnswers, 'playerId'> => {
  const input: Omit<LegacyAnswers, 'playerId'> = { playerAnswers: [], freePlayerAnswers: [] }
  for (const { question, entry } of listAnswers(answering)) {
    const { id, text } = entry
    // Numbers stay text here, while the generic input parses them: '7.5' is sent as '7.5' here and
    // as 7.5 there.
    if (shouldFillFreeAnswers(question)) {
      input.freePlayerAnswers.push({ questionId: question.id, text: text ?? '' })
    } else if (id) input.playerAnswers.push(shouldFillFixedAnswers(question) ? { id } : { id, text: text ?? '' })
  }
  return input
}
