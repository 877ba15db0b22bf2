import type { AnswerableBy, QuestionnaireAudience, QuestionnaireContext } from '#/model/enums'

export type AccountQuestionnaire = {
  id: string
  name?: string | null
  audience: QuestionnaireAudience
  teamId?: string | null
  isEnabled?: boolean
  isDefault?: boolean
  context?: QuestionnaireContext | null
  answerableBy?: AnswerableBy | null
}
export type QuestionnairesByAudience = Record<QuestionnaireAudience, AccountQuestionnaire[]>

export const EMPTY_QUEST_BY_AUDIENCE_MAP: QuestionnairesByAudience = { all: [], coach: [], player: [] }

export const fillQuestionnairesAudienceMap = (
  questionnaires: AccountQuestionnaire[] | null | undefined,
): QuestionnairesByAudience => {
  const map: QuestionnairesByAudience = { all: [], coach: [], player: [] }
  for (const questionnaire of questionnaires ?? []) {
    map[questionnaire.audience] ??= []
    map[questionnaire.audience].push(questionnaire)
  }
  return map
}
