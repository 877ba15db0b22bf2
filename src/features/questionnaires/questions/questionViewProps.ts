import type { AnswerEntry, Question } from '#/club/questionnaires/questionnaireRecords'

/** Without an option and a text, the answer is taken back. A toggled option joins or leaves the others. */
export type OnAddAnswer = (answerId: string | null, text?: string | null, isToggled?: boolean) => void

export type QuestionViewProps = {
  question: Question
  currentAnswers?: AnswerEntry[]
  onAddAnswer: OnAddAnswer
}

export type SingleAnswerViewProps = Omit<QuestionViewProps, 'currentAnswers'> & { currentAnswer?: AnswerEntry }
