import type {
  QuestionCategory,
  QuestionnaireContext,
  QuestionnairePhase,
  QuestionnaireType,
  QuestionType,
  QuestionVisualization,
} from '#/model/enums'

type Text = string | null
type Translations<Value> = Record<string, Partial<Value> | undefined>

export type AnswerOption = {
  id: string
  sequence: number
  shortText?: Text
  longText?: Text
  /** The value on a scale, or the number of a body part. */
  numericalValue?: number | null
  color?: Text
  alert?: boolean | null
  /** Of a body part. */
  category?: Text
  translations?: Translations<AnswerOption>
}

export type CommentSuggestion = { defaultText?: Text; translations?: Record<string, Text | undefined> }

export type Question = {
  id: string
  type: QuestionType
  phase: QuestionnairePhase
  sequence: number
  mandatory?: boolean
  /** The question is asked only while this option of another question is chosen. */
  parentAnswerId?: Text
  defaultAnswerId?: Text
  category?: QuestionCategory | null
  indicatorCategoryId?: Text
  shortText?: Text
  longText?: Text
  visualization?: QuestionVisualization | null
  numericalOptions?: { min?: number | null; max?: number | null; step?: number | null } | null
  additionalConfiguration?: { suggestions?: CommentSuggestion[] | null } | null
  translations?: Translations<Question>
  answers: AnswerOption[]
}

export type Questionnaire = {
  id: string
  label?: Text
  type?: QuestionnaireType
  context?: QuestionnaireContext
  questions: Question[]
}

/** A chosen option, a comment under the question's first option, or a number as text without an option. */
export type AnswerEntry = { id: Text; text?: Text }

type ById<Value> = Record<string, Value | undefined>

export type QuestionMap = ById<Question>
export type AnswerMap = ById<AnswerEntry[]>
/** The preselected option of each question that can have one; null for none. */
export type DefaultAnswerMap = ById<Text>
/** The questions that each option opens. */
export type QuestionGroups = ById<string[]>
