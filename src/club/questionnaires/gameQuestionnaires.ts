import type { AccountQuestionnaire } from '#/api/services/questionnaires'
import { GameContext, QuestionnaireContext } from '#/model/enums'

type Id = string | null | undefined
export type Questionnaires = AccountQuestionnaire[] | null | undefined

/** The choice of no questionnaire, since an option needs a value. It is never sent. */
export const EMPTY_QUESTIONNAIRE = 'NO_DATA'

export const retrieveQuestCtxMatchingGameCtx = (
  context: GameContext | null | undefined,
): QuestionnaireContext | null => {
  switch (context) {
    case GameContext.Performance:
      return QuestionnaireContext.Game
    case GameContext.Scouting:
      return QuestionnaireContext.Scouting
    case GameContext.Analysis:
      return QuestionnaireContext.Opponent_Analysis
    default:
      return null
  }
}

export const filterQuestionnairesForTeamInContext = (
  questionnaires: Questionnaires,
  context: GameContext | null | undefined,
  teamId: Id,
): AccountQuestionnaire[] => {
  switch (context) {
    case GameContext.Scouting:
      return questionnaires ?? []
    case GameContext.Performance:
    case GameContext.Analysis:
      return (questionnaires ?? []).filter((questionnaire) => questionnaire.teamId === teamId)
    default:
      return []
  }
}

/** The team that a game is for; none while both teams are the user's. */
export const findGameTargetTeamId = (
  homeTeamId: Id,
  awayTeamId: Id,
  owningTeamId: Id,
  hptTeamIds: string[] | null | undefined,
): string | null => {
  if (owningTeamId) return owningTeamId
  const ownTeamIds = [homeTeamId, awayTeamId].filter((teamId) => teamId && hptTeamIds?.includes(teamId))
  return ownTeamIds.length === 1 ? (ownTeamIds[0] ?? null) : null
}

/** The given questionnaire if it is the team's, else the team's default one. */
export const findValidQuestionnaireIdForTeam = (
  questionnaires: Questionnaires,
  teamId: Id,
  questionnaireId: Id,
): string | null => {
  if (!teamId) return null
  const ownQuestionnaires = (questionnaires ?? []).filter((questionnaire) => questionnaire.teamId === teamId)
  const found =
    ownQuestionnaires.find(({ id }) => id === questionnaireId) ?? ownQuestionnaires.find(({ isDefault }) => isDefault)
  return found?.id ?? null
}
