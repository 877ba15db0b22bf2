import {
  type AnsweredQuestion,
  isQuestionMultilineRendering,
  type Respondent,
} from '#/api/helpers/questionnaireAnswers'
import { compareNames } from '#/model/compareTexts'
import type { QuestionnairePhase } from '#/model/enums'
import { getContrastColor } from '#/ui/theme/colors'
import type { AnswersFilters } from './answersFilters'

export type CellStyle = { backgroundColor?: string | null; color?: string | null }
/** What an indicator says of a player's answer, compared with what this player answers usually. */
export type AnswerAnalysis = { color?: string | null; difference?: number | null }
/** By user id, then by the indicator's id. */
export type AnalysisMap = Record<string, Record<string, AnswerAnalysis | undefined> | undefined>

/** When each person answered; null for an answer without a date. */
export const computeUsersAnswersDateMap = (questions: AnsweredQuestion[] | null | undefined) => {
  const dates: Record<string, Date | null> = {}
  for (const { userAnswers } of questions ?? []) {
    for (const [userId, [answer]] of Object.entries(userAnswers)) {
      dates[userId] = answer?.createdAt ? new Date(answer.createdAt) : null
    }
  }
  return dates
}

const getSequence = ({ sequence }: AnsweredQuestion) => (sequence as number | undefined) ?? 0

export const preProcessQuestionForView = (
  questions: AnsweredQuestion[] | null | undefined,
  phase: QuestionnairePhase,
  onlyWithAnswers = false,
) =>
  (questions ?? [])
    .filter((question) => question.phase === phase)
    .filter(({ userAnswers }) => !onlyWithAnswers || Object.keys(userAnswers).length > 0)
    .sort((one, other) => getSequence(one) - getSequence(other))

/** A notification asks for no phase, and a questionnaire may have one alone: what is edited has to be what is shown. */
export const findShownPhase = (
  shown: AnsweredQuestion[],
  all: AnsweredQuestion[] | null | undefined,
  wanted: QuestionnairePhase,
) => {
  const question = shown[0] ?? all?.find(({ phase }) => phase === wanted) ?? all?.[0]
  return (question?.phase as QuestionnairePhase | undefined) ?? wanted
}

/** Whoever has no last name comes last. */
export const sortPeople = (people: Respondent[] | null | undefined) =>
  [...(people ?? [])].sort(
    (one, other) => Number(!one.lastname) - Number(!other.lastname) || compareNames(one.lastname, other.lastname),
  )

/** The people to show of one phase. */
export const selectPeople = (
  people: Respondent[] | null | undefined,
  questions: AnsweredQuestion[],
  { hidePlayerWithoutData }: Pick<AnswersFilters, 'hidePlayerWithoutData'>,
) => {
  const dates = computeUsersAnswersDateMap(questions)
  return sortPeople(people).filter(({ userId }) => !hidePlayerWithoutData || dates[userId])
}

export const extractUserAnswerColor = (
  userId: string,
  question: AnsweredQuestion | null | undefined,
  onlyAlert = false,
): CellStyle => {
  const answers = question?.userAnswers[userId] ?? []
  const [first] = answers
  if (!question || isQuestionMultilineRendering(question, answers.length > 1)) return {}
  if (!first?.color || (onlyAlert && !first.alert)) return {}
  return { backgroundColor: first.color, color: getContrastColor(first.color) }
}

export const extractUserAnswerStyleFromAnalysis = (analysis: AnswerAnalysis | null | undefined): CellStyle =>
  analysis ? { backgroundColor: analysis.color, color: analysis.color ? getContrastColor(analysis.color) : null } : {}

export const computePlayerAnalysisToUserAnalysis = (map: AnalysisMap | null | undefined): AnalysisMap =>
  Object.fromEntries(Object.entries(map ?? {}).filter(([userId]) => userId))

export const formatDifference = (difference: number | null | undefined) =>
  difference ? difference.toFixed(2) : String(difference ?? '')
