/*
 * Turns a questionnaire's raw questions into what answering needs: one phase's questions in order,
 * their texts in one language, preset answers and the list of question ids to show. A follow-up
 * question names the option that opens it in parentAnswerId; follow-ups are grouped by that
 * option, and a group is placed straight behind the question whose option was chosen. Nothing here
 * keeps state, and arguments are copied rather than changed, though some functions hand back the
 * very array they were given.
 */
import type {
  AnswerMap,
  AnswerOption,
  CommentSuggestion,
  DefaultAnswerMap,
  Question,
  QuestionGroups,
  QuestionMap,
  Questionnaire,
} from '#/club/questionnaires/questionnaireRecords'
import { type QuestionnairePhase, QuestionType } from '#/model/enums'

const bySequence = (one: { sequence: number }, other: { sequence: number }) => one.sequence - other.sequence

export const onFilterSortQuestionsBySequenceAndPhase = (
  questionnaire: Questionnaire | null | undefined,
  phase: QuestionnairePhase,
) => (questionnaire?.questions ?? []).filter((question) => question.phase === phase).sort(bySequence)

/**
 * The copy keeps sort from reordering the caller's array. Without a translation for the locale the
 * second spread adds nothing, so the option keeps its own texts.
 */
export const retrieveLocalizedKeyForAnswer = (options: AnswerOption[], locale: string) =>
  [...options].sort(bySequence).map((option) => ({ ...option, ...option.translations?.[locale] }))

/**
 * An empty translation falls back to defaultText as a missing one does, and a suggestion left with
 * no text at all is dropped.
 */
export const retrieveLocalizedSuggestions = (suggestions: CommentSuggestion[] | null | undefined, locale: string) =>
  (suggestions ?? [])
    .map((suggestion) => ({ ...suggestion, defaultText: suggestion.translations?.[locale] || suggestion.defaultText }))
    .filter(({ defaultText }) => defaultText)

/**
 * Without a locale the same array comes back, its options unsorted. The answers come after the
 * translation spread, so the sorted and translated options win.
 */
export const retrieveLocalizedKeyForQuestion = (questions: Question[], locale: string | null | undefined) =>
  locale
    ? questions.map((question) => ({
        ...question,
        ...question.translations?.[locale],
        answers: retrieveLocalizedKeyForAnswer(question.answers, locale),
        ...(question.additionalConfiguration && {
          additionalConfiguration: {
            ...question.additionalConfiguration,
            suggestions: retrieveLocalizedSuggestions(question.additionalConfiguration.suggestions, locale),
          },
        }),
      }))
    : questions

const typesWithDefault: QuestionType[] = [
  QuestionType.ReverseSlider,
  QuestionType.SliderSingleColor,
  QuestionType.Slider,
  QuestionType.Scale,
]
export const questionTypeWithDefaultAnswer = (type: QuestionType) => typesWithDefault.includes(type)

/** The middle one; of an even count the upper of the two. */
export const computeDefaultAnswerIndex = (count: number) => Math.max(0, Math.min(count - 1, Math.floor(count / 2)))

/** What a slider shows before anybody has touched it. */
export const findMiddleAnswerId = ({ defaultAnswerId, answers }: Question) =>
  defaultAnswerId || [...answers].sort(bySequence)[computeDefaultAnswerIndex(answers.length)]?.id || null

/**
 * A set default wins even on an optional question; the middle is worked out for mandatory ones,
 * and the rest get null.
 */
export const generateAnswerForQuestion = (question: Question) =>
  question.defaultAnswerId || (question.mandatory ? findMiddleAnswerId(question) : null)

/**
 * Questions without a preset stay in the map with null, which
 * insertDefaultAnswersIntoQuestionsAnswers skips.
 */
export const generateAllAnswersForQuestionnaire = (questions: Question[]): DefaultAnswerMap =>
  Object.fromEntries(
    questions
      .filter(({ type }) => questionTypeWithDefaultAnswer(type))
      .map((question) => [question.id, generateAnswerForQuestion(question)]),
  )

export const insertDefaultAnswersIntoQuestionsAnswers = (
  questionsAnswers: AnswerMap,
  defaultQuestionsAnswerIdMap: DefaultAnswerMap,
  questionsMap: QuestionMap,
): AnswerMap => {
  const answers = { ...questionsAnswers }
  for (const [questionId, id] of Object.entries(defaultQuestionsAnswerIdMap)) {
    // A default replaces what the copy held for that question. Ids that questionsMap doesn't know
    // are left out.
    if (id && questionsMap[questionId]) answers[questionId] = [{ id }]
  }
  return answers
}

/**
 * Keys are option ids, not question ids, and a group keeps the order of the questions passed in.
 */
export const computeParentAnswerIdToQuestionIdsMap = (questions: Question[]): QuestionGroups => {
  const groups: Record<string, string[]> = {}
  for (const { id, parentAnswerId } of questions) {
    if (!parentAnswerId) continue
    groups[parentAnswerId] ??= []
    groups[parentAnswerId].push(id)
  }
  return groups
}

/**
 * ids may be undefined, so a lookup for an option that opens nothing can be passed straight in.
 */
export const insertNewQuestionIntoVisibleQuestionIds = (position: number, ids: string[] = [], list: string[]) =>
  ids.length > 0 ? [...list.slice(0, position), ...ids, ...list.slice(position)] : list

export const removeQuestionIntoVisibleQuestionIds = (ids: string[] = [], list: string[]) =>
  ids.length > 0 ? list.filter((id) => !ids.includes(id)) : list

/** The questions that everybody is asked, and after each question what its answers open. */
export const computeEditionDefaultVisibleQuestionIds = (
  questions: Question[],
  chosenOptionIds: Record<string, (string | null)[] | undefined>,
  parentAnswerIdToQuestionIdsMap: QuestionGroups,
) => {
  const visible = questions.filter(({ parentAnswerId }) => !parentAnswerId).map(({ id }) => id)
  // Each step sees the list as built so far, so a nested question finds its place only if the
  // question that opens it is already in there.
  return questions.reduce((list, { id, parentAnswerId }) => {
    // The first follow-up of an option brings its whole group along; its siblings stop here
    // instead of being inserted twice.
    if (!parentAnswerId || list.includes(id)) return list
    const opening = questions.find((question) => chosenOptionIds[question.id]?.includes(parentAnswerId))
    // With a3 chosen in a, the list a, o, y and b hanging on a3, the position is 0 and b goes in
    // at 1: a, b, o, y.
    const position = opening ? list.indexOf(opening.id) : -1
    return position < 0
      ? list
      : insertNewQuestionIntoVisibleQuestionIds(position + 1, parentAnswerIdToQuestionIdsMap[parentAnswerId], list)
  }, visible)
}

export const computeDefaultVisibleQuestionIds = (
  questions: Question[],
  defaultQuestionsAnswerIdMap: DefaultAnswerMap,
  parentAnswerIdToQuestionIdsMap: QuestionGroups,
) => {
  // Wraps each single default in an array, the shape in which chosen options are expected.
  const chosen = Object.entries(defaultQuestionsAnswerIdMap).map(([id, answerId]) => [id, [answerId ?? null]])
  return computeEditionDefaultVisibleQuestionIds(questions, Object.fromEntries(chosen), parentAnswerIdToQuestionIdsMap)
}
