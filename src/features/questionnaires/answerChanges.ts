import { isCommentQuestionType } from '#/api/helpers/questionnaireAnswers'
import type {
  AnswerEntry,
  AnswerMap,
  DefaultAnswerMap,
  Question,
  QuestionGroups,
} from '#/club/questionnaires/questionnaireRecords'
import { QuestionType } from '#/model/enums'
import { isAnswered } from './answerInputs'
import { insertNewQuestionIntoVisibleQuestionIds, removeQuestionIntoVisibleQuestionIds } from './questionnaireModel'

export type Answers = {
  questionsAnswers: AnswerMap
  visibleQuestionIds: string[]
  defaultQuestionsAnswerIdMap: DefaultAnswerMap
  parentAnswerIdToQuestionIdsMap: QuestionGroups
}

/** Takes away the questions that hang on an option. What they opened themselves stays, and so do their answers. */
export const onRemoveVisibleQuestions = <State extends Answers>(
  state: State,
  answerId: string | null | undefined,
): State => ({
  ...state,
  visibleQuestionIds: removeQuestionIntoVisibleQuestionIds(
    state.parentAnswerIdToQuestionIdsMap[answerId ?? ''],
    state.visibleQuestionIds,
  ),
})

/** Shows the questions that hang on an option, behind the question at that place. */
export const onAddVisibleQuestions = <State extends Answers>(
  state: State,
  index: number,
  answerId: string | null,
): State => {
  const group = state.parentAnswerIdToQuestionIdsMap[answerId ?? ''] ?? []
  const { visibleQuestionIds } = state
  return group.some((id) => visibleQuestionIds.includes(id))
    ? state
    : { ...state, visibleQuestionIds: insertNewQuestionIntoVisibleQuestionIds(index + 1, group, visibleQuestionIds) }
}

const setEntries = <State extends Answers>(state: State, { id }: Question, entries: AnswerEntry[] | undefined) => ({
  ...state,
  questionsAnswers: { ...state.questionsAnswers, [id]: entries },
})

export const onRemoveQuestionAnswer = <State extends Answers>(state: State, question: Question): State =>
  setEntries(state, question, undefined)

/** Puts new answers in place of a question's former ones, and the questions that they open behind it. */
export const replaceAnswers = <State extends Answers>(
  state: State,
  index: number,
  question: Question,
  entries: AnswerEntry[] | undefined,
): State => {
  const former = state.questionsAnswers[question.id]
  const formerIds = isAnswered(former)
    ? former.map(({ id }) => id)
    : [state.defaultQuestionsAnswerIdMap[question.id] ?? null]
  const closed = formerIds.reduce<State>(onRemoveVisibleQuestions, state)
  return (entries ?? []).reduce<State>(
    (opened, { id }) => onAddVisibleQuestions(opened, index, id),
    setEntries(closed, question, entries),
  )
}

const toggleEntry = (entries: AnswerEntry[] = [], entry: AnswerEntry) =>
  entries.some(({ id }) => id === entry.id) ? entries.filter(({ id }) => id !== entry.id) : [...entries, entry]

type Answering<State> = [
  state: State,
  index: number,
  question: Question,
  answerId: string | null,
  text?: string | null,
  isToggled?: boolean,
]

/** An answer in place of the former one, or of several beside them, or taken out again. */
export const onAddQuestionAnswer = <State extends Answers>(
  ...[state, index, question, answerId, text, isToggled]: Answering<State>
): State => {
  const entry = { id: answerId, text }
  return replaceAnswers(
    state,
    index,
    question,
    isToggled ? toggleEntry(state.questionsAnswers[question.id], entry) : [entry],
  )
}

/** One answer that is given, changed or, without an option and a text, taken back. */
export const onManageNewQuestionAnswer = <State extends Answers>(...answering: Answering<State>): State => {
  const [state, index, question, answerId, text] = answering
  const isTakenBack =
    question.type === QuestionType.Numerical || (question.mandatory && isCommentQuestionType(question))
      ? !text
      : !question.mandatory && !answerId && !text
  return isTakenBack ? replaceAnswers(state, index, question, undefined) : onAddQuestionAnswer(...answering)
}
