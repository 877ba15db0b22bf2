/*
 * Groups questionnaires by audience, keeping their order within each group; null input gives three
 * empty groups.
 */
import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import type { QuestionnaireAudience } from '#/model/enums'

export type QuestionnairesByAudience = Record<QuestionnaireAudience, AccountQuestionnaire[]>

export const EMPTY_QUEST_BY_AUDIENCE_MAP: QuestionnairesByAudience = { all: [], coach: [], player: [] }

export const fillQuestionnairesAudienceMap = (
  questionnaires: AccountQuestionnaire[] | null | undefined,
): QuestionnairesByAudience => {
  // Built anew on each call, because the pushes below would otherwise fill the shared empty map.
  const map: QuestionnairesByAudience = { all: [], coach: [], player: [] }
  for (const questionnaire of questionnaires ?? []) {
    // An audience outside the three known ones gets its own list instead of making the push fail.
    map[questionnaire.audience] ??= []
    map[questionnaire.audience].push(questionnaire)
  }
  return map
}
