import type { AnsweredQuestion, Respondent } from '#/api/helpers/questionnaireAnswers'
import type { AnswersFilters } from './answersFilters'
import type { AnalysisMap } from './answersForView'
import type { AnswersReference } from './answersStore'

/** What cards and table show. */
export type AnswerListProps = {
  /** Of one phase, in order. */
  questions: AnsweredQuestion[]
  users: Respondent[]
  filters: AnswersFilters
  analysisVarUserMap: AnalysisMap
  reference: AnswersReference
  teamId?: string | null
}
